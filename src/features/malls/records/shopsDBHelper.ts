import type { Shop } from '@/core/database/records'
import { logFailure } from '@/core/reports/reportFailure'
import { DiningDBHelper } from './diningDBHelper'
import { findNewShops, shopDirectory } from './shopDirectory'
import { shopStore } from './shopStore'

/** As many new shops as the home tab shows. */
const HOME_SHOPS = 8

async function loadNewShops(mallId: number): Promise<Shop[]> {
  if (DiningDBHelper.checkToCallDiningServer(mallId)) {
    // Without a connection, the shops that are stored are better than none.
    const loading = DiningDBHelper.fetchDiningData(mallId, { isSilent: true })
    await loading.catch(logFailure('A mall keeps its old shops'))
  }
  return findNewShops(mallId)
}

/** The shops and restaurants of the malls with their categories, bookmarks and rewards. */
export const ShopsDBHelper = {
  ...shopStore,
  ...shopDirectory,
  /** What is new in these malls, in their order. Malls that were not looked at for a while load first. */
  async fetchHomeShops(mallIds: readonly number[]): Promise<Shop[]> {
    const shops = await Promise.all(mallIds.map(loadNewShops))
    return shops.flat().slice(0, HOME_SHOPS)
  },
}
