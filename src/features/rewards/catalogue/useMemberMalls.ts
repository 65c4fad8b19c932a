import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { logFailure } from '@/core/reports/reportFailure'
import { vipMallListService as malls } from '@/features/malls/records/vipMallListService'

/** Has the malls named as the member service does, unless it has told the names already. */
export async function loadMemberMalls() {
  if (malls.getVipMallList().length > 0) return
  const reply = await malls.postVIPMallList().catch(logFailure('Malls keep their own names'))
  if (reply?.status === 'S000' && reply.content) malls.setVipMallList(reply.content.mallList)
}

/** The same whenever the page comes to the front, which is drawn anew with the names. */
export function useMemberMalls() {
  const isInFront = useIsFocused()
  const [, setShown] = useState(malls.getVipMallList)
  useEffect(() => {
    if (isInFront) void loadMemberMalls().then(() => setShown(malls.getVipMallList()))
  }, [isInFront])
}
