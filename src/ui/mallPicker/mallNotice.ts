import { useSyncExternalStore } from 'react'
import { appWideState } from '@/core/appWideState'
import { useAppSelector } from '@/core/state'

const listeners = new Set<() => void>()

function follow(onChange: () => void) {
  listeners.add(onChange)
  return () => void listeners.delete(onChange)
}

/** Another mall has its own notice. One that was closed is closed on every page. */
export function allowMallNotice(isAllowed: boolean) {
  appWideState.isNonParticipatingMallNameViewVisible = isAllowed
  listeners.forEach(listener => listener())
}

/** Whether to say that the programme does not count in the mall: until somebody has closed the notice. */
export function useMallNotice() {
  const { headerMenuItems, menuIndex } = useAppSelector(state => state.details)
  const isAllowed = useSyncExternalStore(
    follow,
    () => appWideState.isNonParticipatingMallNameViewVisible,
  )
  const mall = menuIndex > 0 ? headerMenuItems[menuIndex] : undefined
  const isOutsideProgramme =
    mall !== undefined && 'isParticipatingMall' in mall && !mall.isParticipatingMall
  return {
    isAllowed,
    isShown: isOutsideProgramme && isAllowed,
    close: () => allowMallNotice(false),
  }
}
