import { backendAddress, writtenSettings } from './buildExtra'

function findStandIn(): string | null {
  // A build whose member service is a real one belongs to real members: nothing of theirs leaves here.
  const isStandIn = writtenSettings.MEMBER_API_BASE_URL?.includes('{backend}')
  return isStandIn ? backendAddress : null
}

/** The address of the stand-in back ends, or null in a build that talks to the real ones. */
export const standInAddress = findStandIn()

let lastReport: Promise<unknown> = Promise.resolve()

/**
 * Shows the stand-in what a maker's kit would have sent; its list of calls keeps it. Reports arrive
 * in the order in which they were made, and one that gets lost is not missed.
 */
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
