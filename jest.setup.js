// There is no build behind a test. The settings have their defaults there, unless a test names others.
jest.mock('./src/core/settings/buildSettings')
// The phone, which would tell how much room its bars take, is not there either.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
)
// A busy machine takes its time. Its configuration alone spares most tests the whole library.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 20_000 })
