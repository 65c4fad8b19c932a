const { createRequire } = require('node:module')

/** Loads a package from the same copy that Expo itself uses. */
exports.requireOfExpo = createRequire(require.resolve('expo/metro-config'))
