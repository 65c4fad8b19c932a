import { CommonActions, type NavigationAction } from '@react-navigation/native'

/** The result of a picker, as parameters of the route that has opened it. */
export type CaptureResult = {
  capturedImage?: string | null
  /** Set if nothing was chosen: the receipt form asks again if it has no receipt yet. */
  popUpDialogAndParams?: boolean
}

/** The forms with pictures. Their routes accept a `CaptureResult`. */
export type CapturingRoute = 'Receipt' | 'ParkingReceiptUpload'

export type PickerParams = { backToRoute?: CapturingRoute } | undefined

type Picker = {
  navigation: { dispatch: (action: NavigationAction) => void }
  route: { params?: PickerParams }
}

/** Closes a picker, and passes the result to the form in its parameters. */
export function handBack({ navigation, route }: Picker, result?: CaptureResult) {
  navigation.dispatch(CommonActions.navigate(route.params?.backToRoute ?? 'Receipt', result))
}
