import { Platform } from 'react-native'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { links } from '@/platform/links'
import { location, type LocationPermission, type Place } from '@/platform/location'
import type { Dialogs } from '@/ui/dialogs/dialogs'
import { getGeoLocationErrMsg } from './geoLocationMessages'

const POSITION_TIMEOUT = 3000

/** In milliseconds, for browsers, where people can overlook the question. A later answer still counts. */
const LONGEST_QUESTION = 10_000

/** Replaces the usual messages, and handles a missing position. */
export type LocationHandlers = {
  onLocationRestricted?: (state: LocationPermission, showAlert: boolean) => void
  onLocationDenied?: (state: LocationPermission, showAlert: boolean) => void
  /** Called if there will be no position: lists that sort by distance then use one mall. */
  onLocationFailed?: (state: LocationPermission) => void
}

type LocationCheck = {
  showAlert: boolean
  title?: string
  message?: string
  dialogs: Pick<Dialogs, 'alert' | 'isConfirmed'>
  /** A function, because a check takes seconds and the handlers may have changed by then. */
  getHandlers: () => LocationHandlers
  onLocation: (place: Place) => void
}

export function isGranted(state: LocationPermission): boolean {
  return state !== 'notDetermined' && state !== 'restricted' && state !== 'denied'
}

/** Finds the phone's position, and asks for permission if necessary. */
export async function checkLocation(check: LocationCheck): Promise<void> {
  const isAndroid = Platform.OS === 'android'
  const state = await location.getPermission()
  if (state === 'notDetermined') {
    // Android refuses a repeated request without asking the user.
    const wasAsked = isAndroid && (await getStorage(storageKeys.ASKED_LOCATION_PERMISSION)) !== null
    return wasAsked ? tellDenied(check, 'denied') : requestPermission(check)
  }
  if (state === 'restricted') return tellRestricted(check, state)
  if (state === 'denied') return tellDenied(check, state)
  const isServiceOn = !isAndroid || (await location.areServicesEnabled())
  return isServiceOn ? findPosition(check, state) : tellDenied(check, 'denied')
}

async function requestPermission(check: LocationCheck) {
  if (Platform.OS === 'android') {
    setStorageText(storageKeys.ASKED_LOCATION_PERMISSION, 'ASKED').catch(() => undefined)
  }
  const goOn = () => fail(check, 'notDetermined')
  const silence = Platform.OS === 'web' ? setTimeout(goOn, LONGEST_QUESTION) : undefined
  const state = await location.requestPermission()
  clearTimeout(silence)
  if (isGranted(state)) await findPosition(check, state)
  else fail(check, 'denied')
}

async function findPosition(check: LocationCheck, state: LocationPermission) {
  const position = await location.getCurrentPosition({ timeout: POSITION_TIMEOUT })
  if (position) check.onLocation(position)
  else await tell(check, state, 2)
}

async function tellRestricted(check: LocationCheck, state: LocationPermission) {
  const { onLocationRestricted } = check.getHandlers()
  if (onLocationRestricted) onLocationRestricted(state, check.showAlert)
  else await tell(check, state, 4)
}

async function tell(check: LocationCheck, state: LocationPermission, code: number) {
  const { title, msg } = getGeoLocationErrMsg({ code }, check.title)
  if (check.showAlert) await check.dialogs.alert(msg, { title })
  fail(check, state)
}

async function tellDenied(check: LocationCheck, state: LocationPermission) {
  const { onLocationDenied } = check.getHandlers()
  if (onLocationDenied) return onLocationDenied(state, check.showAlert)
  if (!check.showAlert) return fail(check, state)
  const { title, msg } = getGeoLocationErrMsg({ code: 1 }, check.title, check.message)
  const goesToSettings = await check.dialogs.isConfirmed(msg, { title })
  const hasGone = goesToSettings && (await links.openAppSettings())
  if (!hasGone) fail(check, state)
}

function fail(check: LocationCheck, state: LocationPermission) {
  check.getHandlers().onLocationFailed?.(state)
}
