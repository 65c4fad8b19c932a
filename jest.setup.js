// There is no build behind a test. The settings have their defaults there, unless a test names others.
jest.mock('@/core/buildSettings')
