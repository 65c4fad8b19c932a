import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { MemberId } from '@/core/member/memberReplies'
import { store, useAppSelector } from '@/core/state'
import { getAutopayLockLevel } from '@/features/parking/member/autopayLockLevel'
import { memberParkingActions } from '@/features/parking/member/memberParkingActions'
import { payOutstandingFee } from '@/features/parking/member/payOutstandingFee'

/** From here on a member can do nothing else before paying. */
const FULL_LOCK = 3

/** Asks whether a parking fee is left to pay: once in each visit, as soon as the member is known. */
function useAutopayStatus(
  isFocused: boolean,
  memberId: MemberId | undefined,
  verifyToken: string | null,
) {
  const isAsked = useRef(false)
  const isMemberKnown = Boolean(memberId && verifyToken)
  const ask = useEffectEvent(() => {
    if (!memberId || !verifyToken) return
    const member = { memberId, verifyToken }
    store.dispatch(memberParkingActions.getAutopayStatus(member, { isSilent: true }))
  })
  useEffect(() => {
    if (!isFocused) isAsked.current = false
    if (!isFocused || !isMemberKnown || isAsked.current) return
    isAsked.current = true
    ask()
  }, [isFocused, isMemberKnown])
}

/** The parking fee that a member has to pay before anything else; nothing for everybody else. */
export function useOutstandingFee(memberId: MemberId | undefined) {
  const { verifyToken } = useAppSelector(state => state.verifyToken)
  const status = useAppSelector(state => state.memberParking.autopayStatus)
  const [isPressed, setIsPressed] = useState(false)
  const isFocused = useIsFocused()
  useAutopayStatus(isFocused, memberId, verifyToken)

  const { FA, FC, FM, PS, outstandingAmt, outstandingRecords } = status
  const isLocked = !status.isLoading && getAutopayLockLevel(FA, FC, FM, PS) >= FULL_LOCK
  if (!isFocused || !isLocked || isPressed) return undefined
  if (!memberId || outstandingRecords.length === 0) return undefined

  async function pay() {
    setIsPressed(true)
    setIsPressed(await payOutstandingFee(status, true))
  }
  return { outstandingAmt, outstandingRecords, pay }
}
