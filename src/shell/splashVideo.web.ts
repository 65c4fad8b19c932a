/** Free builds of browsers come without the usual codec. */
const playsMp4 = document.createElement('video').canPlayType('video/mp4; codecs="avc1.42E028"')

export const splashVideo = (
  playsMp4 ? require('../assets/videos/Splash.mp4') : require('../assets/videos/Splash.webm')
) as number
