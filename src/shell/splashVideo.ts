export const splashVideo = require('../assets/videos/Splash.mp4') as number

/** A phone has the file, which a browser is still loading. */
export const isSplashVideoLoading = () => false
