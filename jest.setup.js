// There is no build behind a test. The settings have their defaults there, unless a test names others.
jest.mock('@/core/buildSettings')
// The phone, which would tell how much room its bars take, is not there either.
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
)
