import { SharedObject } from '../expoClasses'

/** Pictures and videos: every file exists, and a video ends at once. */
export function mediaAnswers(platform: string) {
  class VideoPlayer extends SharedObject {
    play() {
      setTimeout(() => this.emit('playToEnd'), 20)
    }
    pause() {}
    async replaceAsync() {}
  }

  return {
    native: {
      ImageLoader: {
        getSize: async () => (platform === 'ios' ? [600, 400] : { width: 600, height: 400 }),
        prefetchImage: async () => true,
      },
      RNViewShot: { captureRef: async () => 'file:///data/cache/screen.jpg' },
    },
    expo: {
      ExpoAsset: {
        downloadAsync: async (url: string) => `file:///data/cache/${url.split('/').at(-1)}`,
      },
      ExpoVideo: { VideoPlayer },
    },
  }
}
