export const splashVideo = require('../assets/videos/Splash.mp4') as number
