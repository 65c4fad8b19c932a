// Release bundles for the three targets, in dist/.
import { installPackages, run, stop } from './workshop.mjs'

await installPackages()
for (const platform of ['android', 'ios', 'web']) {
  const options = ['--platform', platform, '--output-dir', `dist/${platform}`]
  if ((await run('expo', ['export', ...options])) !== 0) stop(`The ${platform} build failed.`)
}
console.log('\nThe bundles are in dist/android, dist/ios and dist/web.')
