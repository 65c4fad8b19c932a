import type { RecordTypes } from './recordType'

/** Offers of malls and merchants and the campaign banners, as version 1 declares them. */
export const offerTypes = {
  Offer: {
    primaryKey: 'id',
    fields: {
      id: 'int',
      type: 'int',
      mall_id: 'int',
      offer_title: { link: 'MultiLangText' },
      offer_caption: { link: 'MultiLangText' },
      offer_detail: { link: 'MultiLangText' },
      offer_image: { link: 'MultiLangText' },
      offerThumbnail: { link: 'MultiLangText' },
      offer_date: 'date?',
      offer_end_date: 'date?',
      online_date: 'date?',
      offline_date: 'date?',
      /** 1 for an offer in the campaign strip of the mall's home page. */
      displayHomepage: 'int',
      offerType: 'int',
      specialOffer: { link: 'OfferSpecialOffer' },
      share_url: 'string',
      isBookmarked: { kind: 'bool?', default: false },
      isHomeOffer: 'bool',
      main_cat: 'int[]',
      sub_cat: 'int[]',
      isDeleted: 'bool',
    },
  },
  OfferSpecialOffer: {
    embedded: true,
    fields: {
      specialOfferTitle: { link: 'MultiLangText' },
      specialOfferWebview: { link: 'MultiLangText' },
      specialOfferRegisterApi: 'string?',
    },
  },
  /** The categories that a mall's offers use. */
  OfferCategories: {
    primaryKey: 'mall_id',
    fields: { mall_id: 'int', cats: 'int[]' },
  },
  CampaignBanner: {
    primaryKey: 'id',
    fields: {
      id: 'int',
      title: 'string',
      thumbnail: 'string',
      startDate: 'date?',
      endDate: 'date?',
      imagePath: 'string',
      description: 'string',
      link: 'string',
      type: 'string',
      showInEarn: 'bool',
      displayOrder: 'int',
      onlineDate: 'date?',
      offlineDate: 'date?',
      status: 'string',
      isWhatsOnBookmark: 'bool?',
      isEarnBookmark: 'bool?',
      /** The member service's code for the language of the list: "eng", "tch" or "sch". */
      vipLanguage: 'string',
      showInHome: 'bool',
      isDeleted: 'bool',
    },
  },
  MerchantOffer: {
    primaryKey: 'id',
    fields: {
      merchant_name: { link: 'MultiLangText' },
      offer_name: { link: 'MultiLangText' },
      offer_desc: { link: 'MultiLangText' },
      offer_tnc: { link: 'MultiLangText' },
      offer_hero_image: 'string',
      id: 'int',
      categories: { listOf: 'MerchantOfferCategoryID' },
      malls: { listOf: 'MerchantShop' },
      merchant_logo: 'string',
      /** 0 for an offer without malls. */
      first_mall_id: 'int',
      isBookmarked: { kind: 'bool?', default: false },
      isDeleted: 'bool',
    },
  },
  MerchantShop: {
    embedded: true,
    fields: { mall_id: 'int', mall_name: { link: 'MultiLangText' }, shops_no: 'string[]' },
  },
  MerchantOfferCategoryID: {
    primaryKey: 'id',
    fields: { id: 'int' },
  },
} as const satisfies RecordTypes
