const { createHash } = require('node:crypto')
const { getDefaultConfig } = require('expo/metro-config')
const { resolveDrawnPicture } = require('./scripts/drawnPictures')
const { readSettings } = require('./scripts/settings')
const { makeSmallLibraries, resolveSmallLibrary } = require('./scripts/smallLibraries')
require('./scripts/lateCode')

const config = getDefaultConfig(__dirname)

// The build's settings are written into the code, so a changed setting has to miss Metro's cache.
const settings = JSON.stringify([readSettings(process.env), process.env.BACKEND_PORT])
config.cacheVersion = createHash('sha256').update(settings).digest('hex')

// A module runs when it is first used, so the start does not pay for what no screen shows yet.
config.transformer.getTransformOptions = () =>
  Promise.resolve({ transform: { experimentalImportSupport: false, inlineRequires: true } })

// What reads codes in a browser's camera, and a browser's typefaces.
config.resolver.assetExts.push('wasm', 'woff2')

// Before Metro looks which files there are.
makeSmallLibraries()
config.resolver.resolveRequest = (context, moduleName, platform) => {
  // Its users ask for it as a module and as a script, and would get a copy each.
  const isESMImport = context.isESMImport || moduleName === 'immer'
  return resolveSmallLibrary(resolveDrawnPicture({ ...context, isESMImport }, moduleName, platform))
}
config.transformer.assetPlugins.push(require.resolve('./scripts/drawnPictures'))
config.transformerPath = require.resolve('./scripts/drawingsInCode')

module.exports = config
