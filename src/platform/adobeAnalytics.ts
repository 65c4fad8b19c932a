import { reportToStandIn } from './standIn'

type ContextData = Record<string, string>

/** The calls that start the maker's kit, in the required order. */
const startOptions = {
  logLevel: 'verbose',
  extensions: ['lifecycle', 'identity', 'signal', 'analytics', 'campaign', 'userProfile'],
  places: { locationPermission: 'WHILE_USING_APP', mode: 'SIGNIFICANT_CHANGES' },
}

function report(kind: string, name: string, data: object = {}): void {
  reportToStandIn('analytics', { service: 'adobe', kind, name, data })
}

/** A release build hands these calls to the maker's own kit, here and nowhere else. */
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
  /** Sends data of the member, for the programme's campaigns. */
  collectPii(data: Record<string, string>): void {
    report('pii', '', data)
  },
  /** Lets campaigns send push messages to this device. */
  setPushIdentifier(token: string | null): void {
    report('pushIdentifier', token ?? '')
  },
}
