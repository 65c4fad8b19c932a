import type * as Phone from './splashVideo'

/** The WebM file is a third as large, but older iPhones cannot play it. */
const playsWebM = document.createElement('video').canPlayType('video/webm; codecs="vp09.00.40.08"')

export const splashVideo = (
  playsWebM === 'probably'
    ? require('../assets/videos/Splash.webm')
    : require('../assets/videos/Splash.mp4')
) as number

export const isSplashVideoLoading: typeof Phone.isSplashVideoLoading = () =>
  document.querySelector('video')?.networkState === HTMLMediaElement.NETWORK_LOADING
