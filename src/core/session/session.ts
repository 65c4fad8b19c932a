import type { MemberId, PointBalance } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { getStorage, removeStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'

/** The member's token: that of this run's login, else the one kept from an earlier run. */
export async function getUserLogin(): Promise<string | null> {
  return store.getState().loginInfo.login?.content || getStorage(storageKeys.API_TOKEN)
}

/** The token, or null: for a guest, and where the phone can't tell. */
export const findLogin = () => getUserLogin().catch(() => null)

/** Whether a login is still the one of the moment, and not over or followed by another. */
export async function isStillLoggedIn(loginToken: string | null): Promise<boolean> {
  return (await findLogin()) === loginToken
}

/** Has ended when the phone keeps nothing any more that would log the member in at the next start. */
export async function setUserLogout() {
  const tokens = [storageKeys.API_TOKEN, storageKeys.FLASH_DEAL_NOQ_T]
  await Promise.all(tokens.map(removeStorage)).catch(logFailure('A kept login was not removed'))
}

export function getMemberId(): MemberId | undefined {
  // A refused profile has no content.
  return store.getState().memberProfile.memberProfile?.content?.memberId
}

/** Whether somebody is logged in whose profile is still on its way. */
export async function isProfileMissing(): Promise<boolean> {
  return Boolean(await getUserLogin()) && store.getState().memberProfile.memberProfile === null
}

export function requireLogin(token?: string | null, memberId?: MemberId | null): boolean {
  return !token || requireLoginForMemberId(memberId)
}

export function requireLoginForMemberId(memberId?: MemberId | null): boolean {
  return !memberId
}

export function getTotalPointBalance(balances?: Pick<PointBalance, 'balance'>[] | null): number {
  return (balances ?? []).reduce((total, { balance }) => total + balance, 0)
}

type RedeemBonusPoints = { memberLevelId: number; redeemBonusPointsBalance: number }

/** What a reward costs members of the first level; the service lists that level first. */
export function getBonusPoint(redeemBonusPoints?: RedeemBonusPoints[] | null): number {
  const first = redeemBonusPoints?.[0]
  return first?.memberLevelId === 1 ? first.redeemBonusPointsBalance : 0
}
