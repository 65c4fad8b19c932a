/*
 * Answers what the app asks about the chosen mall, the introduction and the enumerations. The
 * initial check reads the stored id and dispatches a request for the mall, which a second worker
 * then looks up. The helpers throw when they find nothing usable, and this ends as the request's
 * failed action.
 */
import { requestWorker } from '@/core/requestWorker'
import { getStorage } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { worker } from '@/core/workers'
import { actionCreators, mallInfo, vipIntroStatus } from '@/features/home/homeActions'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { mallService } from '@/features/malls/records/mallService'
import { enumValues } from '@/features/settings/settingsActions'

/**
 * Throws for a missing choice and for unreadable JSON. The id is returned unchecked, as findMall
 * tests its type.
 */
const readSelectedMallId = async (): Promise<unknown> => {
  const text = await mallService.initialLoad()
  if (text === null) throw new Error('No mall has been chosen yet.')
  return (JSON.parse(text) as { id?: unknown }).id
}

function findMall(mallId: unknown) {
  // The payload may be the failure from reading the id, which is kept as the cause.
  if (typeof mallId !== 'number') throw new Error('This is no mall.', { cause: mallId })
  return mallDBHelper.getMallObjById(mallId)
}

async function readVIPIntroStatus() {
  const text = await getStorage(storageKeys.SHOW_VIP_INTRO)
  return text === null ? null : (JSON.parse(text) as boolean)
}

export const mallInfoWorkers = [
  worker(actionCreators.doInitialCheck, async (_action, { dispatch }) => {
    // A failure becomes the payload, so the request for the mall is made either way and ends as
    // failed.
    const found = await readSelectedMallId().catch((failure: unknown) => failure)
    dispatch(actionCreators.fetchMallInfo(found))
  }),
  requestWorker('question', mallInfo, ({ payload }) => findMall(payload)),
  requestWorker('question', vipIntroStatus, readVIPIntroStatus),
  requestWorker('question', enumValues, async ({ meta }) => {
    const { homeService } = await import('@/features/home/feed/homeService')
    return homeService.fetchEnumValues(meta)
  }),
]
