import type { RecordTypes } from './recordType'

const langText = { embedded: true, fields: { en: 'string', sc: 'string', tc: 'string' } } as const

/** Malls and the small types that many records share, as version 1 declares them. */
export const mallTypes = {
  MultiLangText: langText,
  MultiLangUrl: langText,
  MallName: langText,
  LocationShortName: langText,
  // These fields hold the JSON text of a value of the mall file, mostly `{en, sc, tc}`: loc_long, open_hour,
  // phone, email, services_webview, mall_description, phase (the buildings), transport_webview,
  // vuvevi_parking_webview, parking_info_webview, movie_url and movie_listing_page_url.
  Mall: {
    primaryKey: 'id',
    fields: {
      id: 'int',
      mallName: { link: 'MallName' },
      mallLogo1: 'string',
      /** The region, 0 to 3, for grouping lists of malls. */
      district: 'int',
      loc_short: { link: 'LocationShortName' },
      isFavorite: 'bool',
      /** The mall takes part in the loyalty programme. */
      isParticipatingMall: 'bool',
      loc_long: 'string',
      open_hour: 'string',
      phone: 'string',
      email: 'string',
      website_url: 'string',
      facebook_url: 'string',
      instagram_url: 'string',
      weibo_url: 'string',
      twitter_url: 'string',
      services_webview: 'string',
      mall_description: 'string',
      email_for_comment_form: 'string',
      loc_latitude: 'float',
      loc_longitude: 'float',
      /** From the phone's last known position; 0 until one is known. */
      distance: 'float',
      phase: 'string',
      app_android: 'string',
      app_apple: 'string',
      transport_webview: 'string',
      vuvevi_parking_webview: 'string',
      parking_info_webview: 'string',
      ios_schemes: 'string',
      android_package_name: 'string',
      /** A mall with an English link has a cinema. */
      movie_url: 'string',
      status: 'int',
      movie_listing_page_url: 'string',
      cinema_code: 'string',
      cinemaType: 'int',
      taxiCctvUrl: 'string',
      wayFinding: 'int',
      carSearchMethod: 'int',
      wayFindingBuildId: 'string',
      wayFindingAppKey: 'string',
      mall_logo2: 'string',
      parkingLastRefreshTime: 'date?',
      diningLastRefreshTime: 'date?',
      offerLastRefreshTime: 'date?',
      eventLastRefreshTime: 'date?',
      homeOfferLastRefreshTime: 'date?',
      homeEventLastRefreshTime: 'date?',
      homeAllOfferLastRefreshTime: 'date?',
      homeAllEventLastRefreshTime: 'date?',
      premiumEventLastRefreshTime: 'date?',
    },
  },
  /** The member's favourite malls in their order. */
  FavoriteMall: {
    primaryKey: 'id',
    fields: { id: 'int', mall: { link: 'Mall' } },
  },
  /** The floor plans of the mall last shown: one record. */
  FloorPlan: {
    fields: {
      mallId: 'int',
      /** JSON text of the mall file's list of floor plans. */
      info: 'string',
    },
  },
  /** When a cached list that is not tied to one mall was last loaded. */
  LastRefreshTime: {
    fields: { feature: 'string', catalog: 'string', refreshTime: 'date' },
  },
} as const satisfies RecordTypes
