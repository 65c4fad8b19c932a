import { Platform } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NotificationService } from '@/core/push/notificationService'

type PageParameter = { paramName: string; paramValue: string }

const TOKEN_WAIT = 500

/** Tells a web page in the app the device, the language and the platform. */
export async function getWebViewURLPostfix(url: string): Promise<string> {
  const token = await getTokenInTime()
  return getUrlWithSearchParams(url, [
    ...(token ? [{ paramName: 'did', paramValue: token }] : []),
    { paramName: 'lang', paramValue: i18n.locale.toUpperCase() },
    { paramName: 'platform', paramValue: Platform.OS === 'ios' ? 'iOS' : 'Android' },
  ])
}

/** The push service may never answer, so a page waits only briefly for the token. */
function getTokenInTime(): Promise<string | null> {
  return new Promise(resolve => {
    const timer = setTimeout(() => resolve(null), TOKEN_WAIT)
    const answer = (token: string | null) => {
      clearTimeout(timer)
      resolve(token)
    }
    NotificationService.getDeviceToken().then(answer, () => answer(null))
  })
}

/** Sets or appends query parameters of an address. Throws if the address is not valid. */
export function getUrlWithSearchParams(url: string, parameters: readonly PageParameter[]): string {
  const address = parse(url)
  parameters.forEach(({ paramName, paramValue }) => address.searchParams.set(paramName, paramValue))
  return address.toString()
}

export function getParamFromUrl(url: string, name: string): string | null {
  return parse(url).searchParams.get(name)
}

// Deep links and services pass addresses that are encoded as a whole.
const parse = (url: string) => new URL(decodeURIComponent(url))
