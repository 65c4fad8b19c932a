// Tests use the default settings, unless they set others.
jest.mock('./src/core/settings/buildSettings')
// The size of the phone's bars is not available in tests.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
)
// Long, because the machine may be busy. Importing only the configuration keeps most tests from loading the
// whole library.
require('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 20_000 })
