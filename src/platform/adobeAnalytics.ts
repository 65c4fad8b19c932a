import { reportToStandIn } from './standIn'

type ContextData = Record<string, string>

/** How the maker's kit is to be started, in its own order. */
const startOptions = {
  logLevel: 'verbose',
  extensions: ['lifecycle', 'identity', 'signal', 'analytics', 'campaign', 'userProfile'],
  places: { locationPermission: 'WHILE_USING_APP', mode: 'SIGNIFICANT_CHANGES' },
}

function report(kind: string, name: string, data: object = {}): void {
  reportToStandIn('analytics', { service: 'adobe', kind, name, data })
}

/**
 * Page views and actions for the marketing analytics.
 *
 * A release build hands these calls to the maker's own kit, here and nowhere else.
 */
export const adobeAnalytics = {
  start(environmentId: string): void {
    report('start', environmentId, startOptions)
  },
  trackState(name: string, contextData: ContextData): void {
    report('state', name, contextData)
  },
  trackAction(name: string, contextData: ContextData): void {
    report('action', name, contextData)
  },
  /** Tells who the member is, for campaigns of the programme. */
  collectPii(data: Record<string, string>): void {
    report('pii', '', data)
  },
  /** Lets campaigns reach this device by push message. */
  setPushIdentifier(token: string | null): void {
    report('pushIdentifier', token ?? '')
  },
}
