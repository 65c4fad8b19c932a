import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { store, useAppDispatch, useAppSelector } from '@/core/state'
import { isFloorListOf } from '@/features/malls/records/floorPlanDBHelper'
import { fetchFloorPlan } from './floorPlanActions'

/** Loads them again when the page becomes visible after another tab has replaced them with another mall's. */
export function useFloors(mallId: number) {
  const dispatch = useAppDispatch()
  const { floorPlans, error } = useAppSelector(state => state.floorPlan)
  const load = useCallback(() => void dispatch(fetchFloorPlan(mallId)), [dispatch, mallId])

  const isOpen = useRef(false)
  useFocusEffect(
    useCallback(() => {
      const isHeld = isFloorListOf(mallId, store.getState().floorPlan.floorPlans)
      if (!isOpen.current || !isHeld) load()
      isOpen.current = true
    }, [mallId, load]),
  )
  return { floors: isFloorListOf(mallId, floorPlans) ? floorPlans : undefined, error, load }
}
