import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useRef } from 'react'
import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ParamList } from '@/core/navigation'
import { links } from '@/platform/links'
import type { Access } from '@/platform/permission'
import { photoLibrary } from '@/platform/photoLibrary'
import { photoPicker } from '@/platform/photoPicker'
import { askForCamera } from '@/platform/useCameraLibrary'
import { useDialogs } from '@/ui/dialogs/dialogs'
import type { CapturingRoute } from './captureParams'

const missingNames = {
  camera: {
    android: 'txt_upload_receipt_android_camera_permission',
    ios: 'txt_upload_receipt_ios_camera_permission',
  },
  photos: {
    android: 'txt_upload_receipt_android_storage_permission',
    ios: 'txt_upload_receipt_ios_storage_permission',
  },
} as const

type Options = {
  /** The route of the form, which gets a `CaptureResult` in its parameters. */
  backToRoute?: CapturingRoute
  cameraRoute?: 'Camera' | 'CameraNew'
  onRefused?: () => void
}

export function usePickers({
  backToRoute = 'Receipt',
  cameraRoute = 'CameraNew',
  onRefused,
}: Options = {}) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList, CapturingRoute>>()
  const dialogs = useDialogs()
  const latest = useRef<object>(undefined)

  async function showPermissionError(missing: keyof typeof missingNames) {
    const module = i18n.t(missingNames[missing][Platform.OS === 'android' ? 'android' : 'ios'])
    const reason = i18n.t('txt_upload_receipt_permission_error1', { module })
    const goesToSettings = await dialogs.isConfirmed(
      `${reason}\n${i18n.t('txt_upload_receipt_permission_error2')}`,
    )
    onRefused?.()
    if (goesToSettings) void links.openAppSettings()
  }

  /** After the permission, the member may have opened the other picker already, or left the form. */
  async function openWith(
    missing: keyof typeof missingNames,
    ask: () => Promise<Access>,
    open: () => void,
  ) {
    const request = {}
    latest.current = request
    const access = await ask().catch((): Access => 'blocked')
    if (latest.current !== request || !navigation.isFocused()) return
    if (access === 'granted') open()
    // On an iPhone, the user has just refused the system's own question.
    else if (access === 'blocked' || Platform.OS !== 'ios') await showPermissionError(missing)
  }

  async function pickPhoto() {
    latest.current = undefined
    const capturedImage = await photoPicker.pick().catch(() => null)
    navigation.setParams(capturedImage ? { capturedImage } : { popUpDialogAndParams: true })
  }

  return {
    openCamera: () =>
      openWith('camera', askForCamera, () => navigation.navigate(cameraRoute, { backToRoute })),
    openGallery: () =>
      photoPicker.isOffered
        ? pickPhoto()
        : openWith('photos', photoLibrary.askForAccess, () =>
            navigation.navigate('WixPhotoGallery', { backToRoute }),
          ),
  }
}
