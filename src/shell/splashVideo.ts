export const splashVideo = require('../assets/videos/Splash.mp4') as number

/** On a phone the file is part of the app; a browser may still be loading it. */
export const isSplashVideoLoading = () => false
