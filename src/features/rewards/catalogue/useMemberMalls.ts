import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { logFailure } from '@/core/reports/reportFailure'
import { vipMallListService as malls } from '@/features/malls/records/vipMallListService'

/** Loads the member service's names of the malls, unless they are loaded already. */
export async function loadMemberMalls() {
  if (malls.getVipMallList().length > 0) return
  const reply = await malls.postVIPMallList().catch(logFailure('Malls keep their own names'))
  if (reply?.status === 'S000' && reply.content) malls.setVipMallList(reply.content.mallList)
}

/** Does this whenever the page becomes visible, and renders it again with the names. */
export function useMemberMalls() {
  const isInFront = useIsFocused()
  const [, setShown] = useState(malls.getVipMallList)
  useEffect(() => {
    if (isInFront) void loadMemberMalls().then(() => setShown(malls.getVipMallList()))
  }, [isInFront])
}
