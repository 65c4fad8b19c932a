import { Platform } from 'react-native'
import { AdobeService, FirebaseService, type ContextData } from '@/core/analytics'
import { getMemberId } from '@/core/session'
import { links } from '@/platform/links'
import { isWebAddress } from '@/platform/webView/pageAddress'
import { takeTokenPrefix } from './campaignSites'

/** What a page shown in the app tells it, as the JSON text of a record. */
export type PageEvent = {
  /** What the page asks for, or the name of an analytics hit. */
  eventName?: string
  eventParams?: Record<string, string>
  /** "page" or "action": the event is an analytics hit. */
  adobeAnalyticsType?: string
  /** An address to open, for the events of the hotels' pages. */
  redirectURL?: string
}

export function parsePageEvent(text: string): PageEvent | null {
  try {
    const event: unknown = JSON.parse(text)
    return typeof event === 'object' && event !== null && !Array.isArray(event) ? event : null
  } catch {
    return null
  }
}

type MessageHandlers = {
  onEvent: (event: PageEvent) => void
  /** The address of a link that would have opened a new window. */
  onLink: (address: string) => void
}

/** Sorts out what a page posted: an event, or the address of a tapped link. */
export function handlePageMessage(text: string, { onEvent, onLink }: MessageHandlers) {
  const event = parsePageEvent(text)
  // Of the three, only the web view of an iPhone shows PDF files.
  const isOutside = /.pdf$/i.test(text) && Platform.OS !== 'ios'
  if (event) onEvent(event)
  else if (!isOutside && isWebAddress(takeTokenPrefix(text).address)) onLink(text)
  else links.open(text).catch(() => undefined)
}

/** Passes an analytics hit of a page on, with the member's id added. */
export function trackPageEvent({ adobeAnalyticsType, eventName, eventParams }: PageEvent) {
  if (!adobeAnalyticsType || !eventName || !eventParams) return
  const memberId = getMemberId()
  const hit = { ...eventParams, 'digitalData.user.memberID': String(memberId ?? 'undefined') }
  if (adobeAnalyticsType === 'action') {
    AdobeService.trackAction(eventName, hit as ContextData)
  } else if (adobeAnalyticsType === 'page') {
    const loginStatus = memberId ? 'logged-in' : 'not logged-in'
    const view = { ...hit, 'digitalData.user.loginStatus': loginStatus }
    AdobeService.trackPage(eventName, view as ContextData)
  }
}

/** The flash-deal site's messages are all events for the other analytics service. */
export function logFlashDealEvent(text: string) {
  const { eventName, eventParams } = parsePageEvent(text) ?? {}
  const memberId = getMemberId()
  if (!eventName || !memberId) return
  // This site sends one text where others send a record.
  const detail = eventParams as unknown
  const value = typeof detail === 'string' && detail !== '' ? `${memberId}_${detail}` : memberId
  FirebaseService.logEvent(eventName, value)
}
