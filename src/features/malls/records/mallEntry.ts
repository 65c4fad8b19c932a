import type { LangText } from '@/core/database/records'
import {
  degrees,
  id,
  jsonText,
  langText,
  list,
  optional,
  or,
  read,
  shape,
  text,
  wholeNumber,
  withPartnerField,
} from '@/core/requests/readers'

/** A mall in `mall.json`. Every field except the id may be missing. */
export type MallEntry = Readonly<Record<string, unknown>>

const noTexts: LangText = { en: '', sc: '', tc: '' }

/** A building. Floors and shops refer to it by this id. */
const phase = withPartnerField(
  'Mensori_api',
  /[A-Z].*_api$/,
  shape({
    phase_id: optional(id),
    phase_name: or(langText, noTexts),
    phone: or(text, ''),
    /** The addresses of the two restaurant partners. Only the second one's field has a capital letter. */
    ticket_api: optional(text),
    Mensori_api: optional(text),
  }),
)

const mall = shape({
  id: wholeNumber,
  mall_name: or(langText, noTexts),
  loc_short: or(langText, noTexts),
  district: or(wholeNumber, 0),
  status: or(wholeNumber, 0),
  cinemaType: or(wholeNumber, 0),
  wayFinding: or(wholeNumber, 0),
  carSearchMethod: or(wholeNumber, 0),
  loc_latitude: degrees,
  loc_longitude: degrees,
  mall_logo1: or(text, ''),
  mall_logo2: or(text, ''),
  website_url: or(text, ''),
  facebook_url: or(text, ''),
  instagram_url: or(text, ''),
  weibo_url: or(text, ''),
  twitter_url: or(text, ''),
  email_for_comment_form: or(text, ''),
  app_android: or(text, ''),
  app_apple: or(text, ''),
  ios_schemes: or(text, ''),
  android_package_name: or(text, ''),
  cinema_code: or(text, ''),
  taxiCctvUrl: or(text, ''),
  wayFindingBuildId: or(text, ''),
  wayFindingAppKey: or(text, ''),
  loc_long: jsonText(langText),
  open_hour: jsonText(langText),
  phone: jsonText(list(text)),
  email: jsonText(list(text)),
  mall_description: jsonText(langText),
  phase: jsonText(list(phase)),
  services_webview: jsonText(langText),
  transport_webview: jsonText(langText),
  vuvevi_parking_webview: jsonText(langText),
  parking_info_webview: jsonText(langText),
  movie_url: jsonText(langText),
  movie_listing_page_url: jsonText(langText),
})

/** The part of a mall's record that comes from the file. The rest belongs to the shopper and the app. */
export function readMallEntry(entry: MallEntry, position: number) {
  const { mall_name: mallName, mall_logo1: mallLogo1, ...values } = read(mall, entry)
  return { ...values, mallName, mallLogo1, sort: position, distance: 0 }
}
