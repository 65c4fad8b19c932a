import { useSyncExternalStore } from 'react'
import { appWideState } from '@/core/appWideState'
import { useAppSelector } from '@/core/state'
import { createChannel } from '@/platform/channel'

const changes = createChannel<void>()

/** Another mall has its own notice. One that was closed is closed on every page. */
export function allowMallNotice(isAllowed: boolean) {
  appWideState.isNonParticipatingMallNameViewVisible = isAllowed
  changes.send()
}

/** Whether to say that the programme does not count in the mall: until somebody has closed the notice. */
export function useMallNotice() {
  const { headerMenuItems, menuIndex } = useAppSelector(state => state.details)
  const isAllowed = useSyncExternalStore(
    changes.subscribe,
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
