const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

const ATTRIBUTE = 'android:usesCleartextTraffic'

/** Lets Android's release builds use unencrypted back ends, as debug builds always can. */
module.exports = (config, isAllowed) =>
  withAndroidManifest(config, mod => {
    const { $: attributes } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    if (isAllowed) attributes[ATTRIBUTE] = 'true'
    else delete attributes[ATTRIBUTE]
    return mod
  })
