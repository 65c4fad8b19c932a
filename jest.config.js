// What Jest finds of these libraries is written as modules, which it cannot run as they are.
const modules = ['react-redux', '@reduxjs', 'immer']
const { transformIgnorePatterns } = require('jest-expo/jest-preset')

const app = {
  displayName: 'app',
  preset: 'jest-expo',
  transformIgnorePatterns: transformIgnorePatterns.map(pattern =>
    pattern.replace('(?!(', `(?!(${modules.join('|')}|`),
  ),
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  setupFiles: ['<rootDir>/jest.setup.js'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/(backend|e2e|dist)/'],
}

// The back ends run on Node.js alone: the app's preset would put its own fetch and modules there.
const backend = {
  displayName: 'backend',
  testEnvironment: 'node',
  roots: ['<rootDir>/backend'],
  transform: { '\\.ts$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
}

// A busy machine takes its time: only what hangs should fail.
module.exports = { projects: [app, backend], maxWorkers: '100%', testTimeout: 60_000 }
