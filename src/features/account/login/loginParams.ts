import type { RouteName } from '@/core/navigation'

/** How a screen opens the login, and where the member goes afterwards: the first target that is given. */
export type LoginParams = {
  phonePrefix?: string
  phone?: string
  /** Begins with the offer to turn biometric login on. */
  biometricLogin?: boolean
  handleBiometricCancel?: () => void
  /** Closing the login leads to the home page, because the screen below has nothing to show. */
  isPopUpFromProfilePage?: boolean
  isPopUpFromUploadReceiptPage?: boolean
  /** The path of a link to a member's page of the cinema. */
  redirectUrl?: string
  /** Opens over the login. */
  nextRoute?: RouteName
  /** Replaces the login. */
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
