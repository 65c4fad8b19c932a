import { fileHeader } from '@/core/requests/headers'
import {
  anything,
  id,
  list,
  number,
  optional,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { request, unasked } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

const smartToilet = shape({ mall_id: number, group_id: number, status: number })
export type SmartToiletEntry = ValueOf<typeof smartToilet>

/** The operators' switches for the whole app. Each may be missing. */
const switches = shape({
  // These switch requests of the home page off if they are `false`; a text does not count.
  realtime_banner_vacancy: anything,
  realtime_banner_contactless: anything,
  realtime_banner_vittly: anything,
  realtime_banner_food_ordering: anything,
  /** The cover of the home page for all malls; the video plays over the picture. */
  home_cover_img: optional(text),
  home_cover_video: optional(text),
  /** Whether articles come from the older of the two feeds. */
  rollback_advertorial: anything,
  point_dollar_disable: anything,
  smart_toilet_available: optional(list(smartToilet)),

  /** The page where points are converted. */
  member_landing_url: optional(text),
  /** The picture and the name of the link to it in the member zone. */
  member_landing_bubble_image: optional(text),
  member_landing_bubble_name_eng: optional(text),
  member_landing_bubble_name_cht: optional(text),
  member_landing_bubble_name_chs: optional(text),
  /** The page of the flagship mall's club. */
  zarvo_side_menu_url: optional(text),

  /** The flagship mall's tile among the rewards. */
  zarvo_coupon_name_eng: optional(text),
  zarvo_coupon_name_cht: optional(text),
  zarvo_coupon_name_chs: optional(text),
  zarvo_coupon_image: optional(text),
  zarvo_coupon_points_required: optional(id),
  zarvo_coupon_url: optional(text),

  // The first and the last day, "YYYY-MM-DD", on which something is shown.
  bubble_more_ava_start: optional(text),
  bubble_more_ava_end: optional(text),
  bubble_home_ava_start: optional(text),
  bubble_home_ava_end: optional(text),
  bubble_earn_ava_start: optional(text),
  bubble_earn_ava_end: optional(text),
  bubble_member_ava_start: optional(text),
  bubble_member_ava_end: optional(text),
  bubble_ava_start: optional(text),
  bubble_ava_end: optional(text),
  bubble_ava_in_reward_page_start: optional(text),
  bubble_ava_in_reward_page_end: optional(text),

  // "YYYY-MM-DD HH:mm:ss". The campaign excludes its end, the flash deals include it.
  bubble_dove_summer_ava_start: optional(text),
  bubble_dove_summer_ava_end: optional(text),
  flash_deal_start: optional(text),
  flash_deal_end: optional(text),
  flash_deal_url: optional(text),
  flash_deal_banner_image: optional(text),
  flash_deal_reward_image: optional(text),
})
export type ZarvoJson = ValueOf<typeof switches>

export const zarvoJsonService = {
  /** Silent, because only links wait for the switches, and they show a failure themselves. */
  async fetchZarvoJson(): Promise<ZarvoJson> {
    const headers = fileHeader
    const record = { method: 'GET', url: urls.zarvoJsonUrl, headers } as const
    return request(record, switches, unasked)
  },
}
