import type { ScreenProps } from '@/core/navigation'
import { handBack, type PickerParams } from './captureParams'
import { PhotoTaker } from './PhotoTaker'

declare module '@/core/navigation' {
  interface RouteParams {
    CameraNew: PickerParams
  }
}

export function CameraNewScreen(picker: ScreenProps<'CameraNew'>) {
  return (
    <PhotoTaker
      onPhoto={capturedImage => handBack(picker, { capturedImage })}
      onCancel={() => handBack(picker, { popUpDialogAndParams: true })}
    />
  )
}
