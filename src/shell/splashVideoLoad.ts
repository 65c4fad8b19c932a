import { splash } from '@/core/splash'
import { isSplashVideoLoading } from './splashVideo'

/** In milliseconds, how often to check whether the video has been loaded. */
const LINE_CHECK = 250

/** For what follows the splash video: on a slow connection, loading it earlier would make the video stop. */
export function afterSplashVideoLoad(load: () => void) {
  const phase = splash.getPhase()
  if (phase === 'over' || (phase === 'playing' && !isSplashVideoLoading())) load()
  else setTimeout(() => afterSplashVideoLoad(load), LINE_CHECK)
}
