import { Platform } from 'react-native'
import { AdobeService, FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import { toText } from '@/core/values/fileValues'
import { links } from '@/platform/links'
import { isWebAddress } from '@/platform/webView/pageAddress'
import { takeTokenPrefix } from './campaignSites'

/** A message from a page in the app: the JSON text of an object. */
export type PageEvent = {
  /** What the page asks for, or the name of an analytics event. */
  eventName?: string
  /** The flash-deal site and the articles send one text, other pages an object. */
  eventParams?: Record<string, string> | string
  /** "page" or "action": the message is an analytics event. */
  adobeAnalyticsType?: string
  /** An address to open, for the events of the hotels' pages. */
  redirectURL?: string
}

/** The object whose JSON text a page has posted, or null: pages can post anything. */
export function parseRecord(text: string): Record<string, unknown> | null {
  try {
    const value: unknown = JSON.parse(text)
    const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value)
    return isRecord ? (value as Record<string, unknown>) : null
  } catch {
    return null
  }
}

/** Fields that are not texts count as missing, because pages can post anything. */
export function parsePageEvent(text: string): PageEvent | null {
  const event = parseRecord(text)
  if (!event) return null
  const textOf = (name: string) => (typeof event[name] === 'string' ? event[name] : undefined)
  const { eventParams } = event
  return {
    eventName: textOf('eventName'),
    adobeAnalyticsType: textOf('adobeAnalyticsType'),
    redirectURL: textOf('redirectURL'),
    eventParams:
      typeof eventParams === 'object' && eventParams !== null
        ? toTexts(eventParams)
        : toText(eventParams) || undefined,
  }
}

const toTexts = (record: object) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, String(value)]))

type MessageHandlers = {
  onEvent: (event: PageEvent) => void
  /** The address of a link that would have opened a new window. */
  onLink: (address: string) => void
}

/** Handles what a page has posted: an event, or the address of a tapped link. */
export function handlePageMessage(text: string, { onEvent, onLink }: MessageHandlers) {
  const event = parsePageEvent(text)
  // Only the web view of an iPhone can show PDF files.
  const isOutside = /.pdf$/i.test(text) && Platform.OS !== 'ios'
  if (event) onEvent(event)
  else if (!isOutside && isWebAddress(takeTokenPrefix(text).address)) onLink(text)
  else links.open(text).catch(() => undefined)
}

/** Reports an analytics event of a page, with the member's id added. */
export function trackPageEvent({ adobeAnalyticsType, eventName, eventParams }: PageEvent) {
  if (!adobeAnalyticsType || !eventName || typeof eventParams !== 'object') return
  const memberId = getMemberId()
  const hit = { ...eventParams, 'digitalData.user.memberID': String(memberId ?? 'undefined') }
  if (adobeAnalyticsType === 'action') {
    AdobeService.trackAction(eventName, hit)
  } else if (adobeAnalyticsType === 'page') {
    const loginStatus = memberId ? 'logged-in' : 'not logged-in'
    const view = { ...hit, 'digitalData.user.loginStatus': loginStatus }
    AdobeService.trackPage(eventName, view)
  }
}

/** All messages of the flash-deal site are events for the other analytics service. */
export function logFlashDealEvent(text: string) {
  const { eventName, eventParams } = parsePageEvent(text) ?? {}
  const memberId = getMemberId()
  if (!eventName || !memberId) return
  const hasDetail = typeof eventParams === 'string' && eventParams !== ''
  FirebaseService.logEvent(eventName, hasDetail ? `${memberId}_${eventParams}` : memberId)
}
