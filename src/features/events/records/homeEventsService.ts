import {
  checkMallRefreshTime,
  checkMultipleMallsLastRefreshTime,
  saveMallRefreshTime,
  saveMultipleMallsLastRefreshTime,
} from '@/core/database/refreshTimes'
import { inOneLanguage } from '@/core/language/inOneLanguage'
import { eventDBHelper } from './eventDBHelper'
import { eventService } from './eventService'

type HomeList = { isHomeEvent: true } | { isMyMallsHomeEvent: true }

/** Loads the malls' events for the home page; false if they could not be stored. */
async function refresh(mallIds: readonly number[], mallId: number | undefined, mark: HomeList) {
  const { event: entries } = await inOneLanguage(() => eventService.fetchHomeEvents(mallIds))
  if (!entries) return false
  const ofMalls = entries.flatMap(entry => ('eventId' in entry ? [] : entry))
  const ofMembers = entries.flatMap(entry => ('eventId' in entry ? entry : []))
  const [mallList, memberList] =
    mallId === undefined
      ? [mark, mark]
      : [
          { ...mark, mall_id: mallId },
          { ...mark, mallId },
        ]
  const isStored = eventDBHelper.saveRecordsAndDiscardMissing(mallList, ofMalls)
  return eventDBHelper.saveAndDiscardMissingPremiumEvents(memberList, ofMembers) && isStored
}

async function refreshMall(mallId: number) {
  if (!checkMallRefreshTime(mallId, 'homeEventLastRefreshTime')) return
  const isStored = await refresh([mallId], mallId, { isHomeEvent: true })
  if (isStored) saveMallRefreshTime(mallId, 'homeEventLastRefreshTime')
}

async function refreshMalls(mallIds: readonly number[]) {
  if (!checkMultipleMallsLastRefreshTime('HomeEvent', mallIds)) return
  const isStored = await refresh(mallIds, undefined, { isMyMallsHomeEvent: true })
  if (isStored) saveMultipleMallsLastRefreshTime('HomeEvent', mallIds)
}

export const homeEventsService = {
  async fetchEvents(mallIds: readonly number[]) {
    const [mallId, ...others] = mallIds
    if (mallId !== undefined && others.length === 0) await refreshMall(mallId)
    else await refreshMalls(mallIds)
    return eventDBHelper.fetchHomeEvents(mallIds)
  },
}
