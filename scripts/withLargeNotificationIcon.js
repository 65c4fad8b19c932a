const { copyFileSync, mkdirSync } = require('node:fs')
const { join } = require('node:path')
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins')

const NAME = 'qelo_mall_big_icon_red'

/**
 * Adds the coloured picture beside a message on Android, which the notification library's plugin cannot do.
 */
module.exports = config => {
  const withPicture = withDangerousMod(config, [
    'android',
    mod => {
      const { projectRoot, platformProjectRoot } = mod.modRequest
      const folder = join(platformProjectRoot, 'app/src/main/res/drawable-xxhdpi')
      mkdirSync(folder, { recursive: true })
      const picture = join(projectRoot, 'src/assets/images', `${NAME}@3x.png`)
      copyFileSync(picture, join(folder, `${NAME}.png`))
      return mod
    },
  ])
  return withAndroidManifest(withPicture, mod => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults)
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'expo.modules.notifications.large_notification_icon',
      `@drawable/${NAME}`,
      'resource',
    )
    return mod
  })
}
