import { useState } from 'react'
import { appWideState } from '@/core/appWideState'
import { useAppSelector } from '@/core/state'

/** Whether to say that the programme does not count in the mall: until somebody has closed the notice. */
export function useMallNotice() {
  const { headerMenuItems, menuIndex } = useAppSelector(state => state.details)
  const [isAllowed, setIsAllowed] = useState(appWideState.isNonParticipatingMallNameViewVisible)
  const mall = menuIndex > 0 ? headerMenuItems[menuIndex] : undefined
  const isOutsideProgramme =
    mall !== undefined && 'isParticipatingMall' in mall && !mall.isParticipatingMall
  return {
    isAllowed,
    isShown: isOutsideProgramme && isAllowed,
    close() {
      appWideState.isNonParticipatingMallNameViewVisible = false
      setIsAllowed(false)
    },
  }
}
