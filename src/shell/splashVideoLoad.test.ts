import { splash } from '@/core/splash'
import { afterSplashVideoLoad } from './splashVideoLoad'

jest.mock('./splashVideo', () => ({ isSplashVideoLoading: () => true }))

test('no other video that loads keeps anything back once the splash video is over', () => {
  jest.useFakeTimers()
  const load = jest.fn()
  splash.await()
  afterSplashVideoLoad(load)
  splash.play()
  jest.advanceTimersByTime(1000)
  expect(load).not.toHaveBeenCalled()
  splash.end()
  jest.advanceTimersByTime(1000)
  expect(load).toHaveBeenCalledTimes(1)
})
