import type { ScreenProps } from '@/core/navigation'
import { handBack, type PickerParams } from './captureParams'
import { PhotoTaker } from './PhotoTaker'

declare module '@/core/navigation' {
  interface RouteParams {
    Camera: PickerParams
  }
}

/** The member can choose the camera and the flash. After Cancel, the form does not ask again. */
export function CameraScreen(picker: ScreenProps<'Camera'>) {
  return (
    <PhotoTaker
      isAdjustable
      onPhoto={capturedImage => handBack(picker, { capturedImage })}
      onCancel={() => handBack(picker)}
    />
  )
}
