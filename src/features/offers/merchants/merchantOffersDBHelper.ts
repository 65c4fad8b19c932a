import type { decodeHTML } from 'entities/decode'
import { storeLoadedList } from '@/core/database/loadedLists'
import { localDatabase } from '@/core/database/localDatabase'
import type { Records } from '@/core/database/records'
import { saveLastRefreshTime } from '@/core/database/refreshTimes'
import { createLanguageObjectLongTag } from '@/core/language/langObjects'
import { toWholeNumber } from '@/core/values/fileValues'
import { type MerchantOfferEntry, merchantOffersService } from './merchantOffersService'

export type MerchantOffer = Records['MerchantOffer']

type Decode = typeof decodeHTML

/** Gathers a mall's shops, which the file lists one by one. */
function readMalls(entries: MerchantOfferEntry['malls'], decode: Decode) {
  const shopsByMall = new Map<number, string[]>()
  for (const { id, shop_no = '' } of entries) {
    const mallId = toWholeNumber(id)
    shopsByMall.set(mallId, [...(shopsByMall.get(mallId) ?? []), decode(shop_no)])
  }
  return Array.from(shopsByMall, ([mall_id, shops_no]) => ({
    mall_id,
    mall_name: localDatabase.current().objectForPrimaryKey('Mall', mall_id)?.mallName ?? null,
    shops_no,
  }))
}

/** The record of an offer without its bookmark. */
function readMerchantOffer(entry: MerchantOfferEntry, decode: Decode) {
  const malls = readMalls(entry.malls, decode)
  return {
    id: toWholeNumber(entry.id),
    merchant_name: createLanguageObjectLongTag(entry.merchant_name),
    offer_name: createLanguageObjectLongTag(entry.offer_name),
    offer_desc: createLanguageObjectLongTag(entry.offer_desc),
    offer_tnc: createLanguageObjectLongTag(entry.offer_tnc),
    offer_hero_image: entry.offer_hero_image,
    merchant_logo: entry.merchant_logo,
    categories: entry.categories.map(id => ({ id: toWholeNumber(id) })),
    malls,
    first_mall_id: malls[0]?.mall_id ?? 0,
    isDeleted: false,
  }
}

export const merchantOffersDBHelper = {
  fetchMerchantOffer(id: number): MerchantOffer | null {
    return localDatabase.current().objectForPrimaryKey('MerchantOffer', id)
  },
  /** Replaces the offers of all malls. */
  async fetchMerchantOffersFromService() {
    const [entries, { decodeHTML }] = await Promise.all([
      merchantOffersService.merchantOffers(),
      import('entities/decode'),
    ])
    const read = (entry: MerchantOfferEntry) => readMerchantOffer(entry, decodeHTML)
    if (!storeLoadedList('MerchantOffer', {}, entries, read)) return
    saveLastRefreshTime('MerchantOffer', 'All')
  },
}
