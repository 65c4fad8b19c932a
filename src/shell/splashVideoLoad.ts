import { splash } from '@/core/splash'
import { isSplashVideoLoading } from './splashVideo'

/** How often to look whether the line is free. */
const LINE_CHECK = 250

/** For what a shopper needs after the splash video: on a slow line it would make that stand still. */
export function afterSplashVideoLoad(load: () => void) {
  const phase = splash.getPhase()
  if (phase === 'over' || (phase === 'playing' && !isSplashVideoLoading())) load()
  else setTimeout(() => afterSplashVideoLoad(load), LINE_CHECK)
}
