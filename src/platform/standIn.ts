import { backendAddress, writtenSettings } from './buildExtra'

function findStandIn(): string | null {
  // A build with a real member service is for real members, whose data must not be sent to the stand-in.
  const isStandIn = writtenSettings.MEMBER_API_BASE_URL?.includes('{backend}')
  return isStandIn ? backendAddress : null
}

/** The address of the stand-in back ends, or null in a build that uses the real ones. */
export const standInAddress = findStandIn()

let lastReport: Promise<unknown> = Promise.resolve()

/** Sends what a maker's kit would have sent, in the order of the calls. A lost report does not matter. */
export function reportToStandIn(kit: 'analytics' | 'crash' | 'wechat', report: object): void {
  if (standInAddress === null) return
  const request = {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(report),
  }
  const send = () => fetch(`${standInAddress}/_device/${kit}`, request)
  lastReport = lastReport.then(send).catch(() => undefined)
}
