import { filmsOf } from '../../world/films'
import { malls, type Mall } from '../../world/malls'
import { isOfKind } from '../../world/restaurants'
import { storesOf } from '../../world/stores'
import { inEachLanguage, type LangText } from '../../world/texts'
import { DINING_PARTNER_PATH, SECOND_PARTNER_PATH } from '../diningPartner/diningPartner'

const noLinks: LangText = { en: '', tc: '', sc: '' }

/** The mall file with all malls. Its addresses lead to this stand-in. */
export function buildMallFile(origin: string) {
  return { mall: malls.map(mall => toEntry(mall, origin)) }
}

function toEntry(mall: Mall, origin: string) {
  const page = (topic: string) => `${origin}/pages/malls/${mall.key}/${topic}.html`
  const pages = (topic: string) => inEachLanguage(page(topic))
  const hasCinema = filmsOf(mall.id).length > 0
  const hasSecondPartner = storesOf(mall.id).some(store => isOfKind(store, 'atSecondService'))
  return {
    id: String(mall.id),
    mall_name: mall.name,
    mall_logo1: `${origin}/pictures/malls/${mall.key}-logo.png?w=200`,
    mall_logo2: `${origin}/pictures/malls/${mall.key}-cover.jpg?w=780`,
    district: mall.district,
    loc_short: mall.place,
    loc_long: mall.address,
    open_hour: mall.hours,
    mall_description: mall.description,
    phone: mall.phones,
    email: mall.email ? [mall.email] : [],
    website_url: page('home'),
    facebook_url: '',
    instagram_url: mall.participates ? page('pictures') : '',
    weibo_url: '',
    twitter_url: '',
    email_for_comment_form: mall.email,
    services_webview: pages('services'),
    transport_webview: pages('transport'),
    vuvevi_parking_webview: noLinks,
    parking_info_webview: pages('parking'),
    movie_url: hasCinema ? filmLists(mall, origin) : noLinks,
    movie_listing_page_url: noLinks,
    loc_latitude: String(mall.latitude),
    loc_longitude: String(mall.longitude),
    phase: mall.phases.map(({ id, name, phone }) => ({
      phase_id: id,
      phase_name: name,
      phone,
      ticket_api: origin + DINING_PARTNER_PATH,
      Mensori_api: hasSecondPartner ? origin + SECOND_PARTNER_PATH : '',
    })),
    app_android: '',
    app_apple: '',
    ios_schemes: '',
    android_package_name: '',
    status: 1,
    cinema_code: hasCinema ? mall.key : '',
    cinemaType: hasCinema ? 1 : 0,
    taxiCctvUrl: mall.hasTaxiCamera ? `${origin}/pictures/malls/taxi-station.jpg?w=780` : '',
    wayFinding: 0,
    carSearchMethod: 0,
    wayFindingBuildId: '',
    wayFindingAppKey: '',
  }
}

function filmLists({ id }: Mall, origin: string): LangText {
  const list = (language: string) => `${origin}/film-lists/${id}/${language}.json`
  return { en: list('en'), tc: list('tc'), sc: list('sc') }
}
