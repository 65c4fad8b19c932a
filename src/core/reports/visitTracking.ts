import { getMemberId } from '@/core/session/session'
import { store } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { device } from '@/platform/device'
import { trackClick } from './tracking'

type Details = Parameters<typeof trackClick>[1]

/** Whether somebody is logged in, and on which phone. */
export async function describeVisit() {
  const loginStatus = getMemberId() ? 'logged-in' : 'not logged-in'
  const deviceID = await device.uniqueId().catch(() => '')
  return { 'user.loginStatus': loginStatus, 'user.deviceID': deviceID } as const
}

/** Reports a tap on the home page, with the mall and the details of the visit. */
export async function trackVisitClick(name: string, details: Details = {}) {
  const mallId = store.getState().details.selectedMall
  trackClick(name, { mallId, ...(await describeVisit()), ...details })
}

/** The member and the mall, which begin an event's value; 0 stands for all malls. */
export function getVisitParts(): [memberId: string, mallId: number] {
  const { selectedMall } = store.getState().details
  return [String(getMemberId()), selectedMall === ALL_MALL ? 0 : selectedMall]
}
