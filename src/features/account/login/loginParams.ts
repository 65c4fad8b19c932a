import type { RouteName } from '@/core/navigation'

/** How a screen asks for a login, and where the member goes afterwards: the first that is given. */
export type LoginParams = {
  phonePrefix?: string
  phone?: string
  /** Begins with the offer to turn biometric login on. */
  biometricLogin?: boolean
  /** Called when the member turns that offer down. */
  handleBiometricCancel?: () => void
  /** Closing the login leads to the home page: the screen below has nothing to show. */
  isPopUpFromProfilePage?: boolean
  isPopUpFromUploadReceiptPage?: boolean
  /** The path of a link to a member's page of the cinema. */
  redirectUrl?: string
  /** Opens over the login. */
  nextRoute?: RouteName
  /** Takes the place of the login. */
  nextRouteToReplace?: RouteName
  nextRouteParams?: object
  /** Called after the login, for parameters that need its token. */
  nextRouteParamsCallback?: () => Promise<object | undefined>
}

declare module '@/core/navigation' {
  interface RouteParams {
    Login: LoginParams | undefined
  }
}
