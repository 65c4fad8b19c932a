const { createRequire } = require('node:module')

/** A part of Expo, in the very copy that Expo itself uses. */
exports.requireOfExpo = createRequire(require.resolve('expo/metro-config'))
