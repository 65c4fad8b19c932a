import type { ScreenProps } from '@/core/navigation'
import { handBack, type PickerParams } from './captureParams'
import { PhotoTaker } from './PhotoTaker'

declare module '@/core/navigation' {
  interface RouteParams {
    Camera: PickerParams
  }
}

/** Takes a photo with the lens and the flash that the member chooses. Cancel asks for nothing more. */
export function CameraScreen(picker: ScreenProps<'Camera'>) {
  return (
    <PhotoTaker
      isAdjustable
      onPhoto={capturedImage => handBack(picker, { capturedImage })}
      onCancel={() => handBack(picker)}
    />
  )
}
