import type { MemberId, PointBalance } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { getStorage, removeStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { store } from '@/core/state'

/** The member's token: from a login in this run, or otherwise the one stored by an earlier run. */
export async function getUserLogin(): Promise<string | null> {
  return store.getState().loginInfo.login?.content || getStorage(storageKeys.API_TOKEN)
}

/** The token, or null for a guest or if the phone can't read it. */
export const findLogin = () => getUserLogin().catch(() => null)

export async function isStillLoggedIn(loginToken: string | null): Promise<boolean> {
  return (await findLogin()) === loginToken
}

/** Resolves when nothing is stored any more that would log the member in at the next start. */
export async function setUserLogout() {
  const tokens = [storageKeys.API_TOKEN, storageKeys.FLASH_DEAL_NOQ_T]
  await Promise.all(tokens.map(removeStorage)).catch(logFailure('A kept login was not removed'))
}

export function getMemberId(): MemberId | undefined {
  // A refused profile has no content.
  return store.getState().memberProfile.memberProfile?.content?.memberId
}

/** Whether somebody is logged in whose profile has not been loaded yet. */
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

/** After a return of goods, the balance may be below zero, but what costs no points can still be had. */
export const getSpendablePoints = (balance = 0) => Math.max(balance, 0)

type RedeemBonusPoints = { memberLevelId: number; redeemBonusPointsBalance: number }

/** The price of a reward for members of the first level, which the service lists first. */
export function getBonusPoint(redeemBonusPoints?: RedeemBonusPoints[] | null): number {
  const first = redeemBonusPoints?.[0]
  return first?.memberLevelId === 1 ? first.redeemBonusPointsBalance : 0
}
