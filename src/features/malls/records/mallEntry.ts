import type { LangText } from '@/core/database/records'
import { toJsonText, toNumber, toText, toWholeNumber } from '@/core/values/fileValues'

/** A mall as `mall.json` describes it. Its numbers may come as texts, and any field may be missing. */
export type MallEntry = Readonly<Record<string, unknown>>

function toLangText(value: unknown): LangText {
  const { en, sc, tc } = (value ?? {}) as Partial<LangText>
  return { en: toText(en), sc: toText(sc), tc: toText(tc) }
}

/** What a stored mall takes from the file. The rest of its record belongs to the shopper and the app. */
export function readMallEntry(entry: MallEntry, position: number) {
  return {
    id: toWholeNumber(entry.id),
    sort: position,
    distance: 0,
    mallName: toLangText(entry.mall_name),
    loc_short: toLangText(entry.loc_short),
    district: toWholeNumber(entry.district) || 0,
    status: toWholeNumber(entry.status) || 0,
    cinemaType: toWholeNumber(entry.cinemaType) || 0,
    wayFinding: toWholeNumber(entry.wayFinding) || 0,
    carSearchMethod: toWholeNumber(entry.carSearchMethod) || 0,
    loc_latitude: toNumber(entry.loc_latitude),
    loc_longitude: toNumber(entry.loc_longitude),

    mallLogo1: toText(entry.mall_logo1),
    mall_logo2: toText(entry.mall_logo2),
    website_url: toText(entry.website_url),
    facebook_url: toText(entry.facebook_url),
    instagram_url: toText(entry.instagram_url),
    weibo_url: toText(entry.weibo_url),
    twitter_url: toText(entry.twitter_url),
    email_for_comment_form: toText(entry.email_for_comment_form),
    app_android: toText(entry.app_android),
    app_apple: toText(entry.app_apple),
    ios_schemes: toText(entry.ios_schemes),
    android_package_name: toText(entry.android_package_name),
    cinema_code: toText(entry.cinema_code),
    taxiCctvUrl: toText(entry.taxiCctvUrl),
    wayFindingBuildId: toText(entry.wayFindingBuildId),
    wayFindingAppKey: toText(entry.wayFindingAppKey),

    loc_long: toJsonText(entry.loc_long),
    open_hour: toJsonText(entry.open_hour),
    phone: toJsonText(entry.phone),
    email: toJsonText(entry.email),
    mall_description: toJsonText(entry.mall_description),
    phase: toJsonText(entry.phase),
    services_webview: toJsonText(entry.services_webview),
    transport_webview: toJsonText(entry.transport_webview),
    vuvevi_parking_webview: toJsonText(entry.vuvevi_parking_webview),
    parking_info_webview: toJsonText(entry.parking_info_webview),
    movie_url: toJsonText(entry.movie_url),
    movie_listing_page_url: toJsonText(entry.movie_listing_page_url),
  }
}
