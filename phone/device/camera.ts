import { SharedObject } from '../expoClasses'
import { askPermission, permission, readPermission } from './permission'

export const createCamera = () => ({
  permission: permission(),
  /** The content of the QR code in front of the camera. */
  code: null as string | null,
  /** The address of each photo that is taken or picked. */
  photo: 'file:///data/cache/photo.jpg',
})

export function cameraAnswers(camera: ReturnType<typeof createCamera>) {
  const takePhoto = async () => ({ uri: camera.photo, width: 600, height: 800 })

  /** A picture that is being edited, and the result. */
  class Picture extends SharedObject {
    async renderAsync() {
      return this
    }
    saveAsync() {
      return takePhoto()
    }
  }

  return {
    expo: {
      ExpoCamera: {
        getCameraPermissionsAsync: () => readPermission(camera.permission),
        requestCameraPermissionsAsync: () => askPermission(camera.permission),
        isModernBarcodeScannerAvailable: true,
        ViewPrototypes: { ExpoCamera: { takePicture: takePhoto } },
        Picture: class extends SharedObject {},
      },
      ExponentImagePicker: {
        launchImageLibraryAsync: async () => ({ canceled: false, assets: [await takePhoto()] }),
      },
      ExpoImageManipulator: { manipulate: () => new Picture() },
    },
  }
}
