import { CommonActions, type NavigationAction } from '@react-navigation/native'

/** What a picker hands back, as parameters of the route that has asked for a picture. */
export type CaptureResult = {
  /** The chosen picture; null where there is none. */
  capturedImage?: string | null
  /** Nothing was chosen: the receipt form asks again, as long as it has no receipt. */
  popUpDialogAndParams?: boolean
}

/** The forms that take pictures. Their routes have the parameters of a `CaptureResult`. */
export type CapturingRoute = 'Receipt' | 'ParkingReceiptUpload'

export type PickerParams = { backToRoute?: CapturingRoute } | undefined

type Picker = {
  navigation: { dispatch: (action: NavigationAction) => void }
  route: { params?: PickerParams }
}

/** Closes a picker: the form is in front again, and finds the result among its parameters. */
export function handBack({ navigation, route }: Picker, result?: CaptureResult) {
  navigation.dispatch(CommonActions.navigate(route.params?.backToRoute ?? 'Receipt', result))
}
