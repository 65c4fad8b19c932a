import { fileHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

export type SmartToiletEntry = { mall_id: number; group_id: number; status: number }

/** The switches that the operators publish for the whole app. Each may be missing. */
export type ZarvoJson = {
  // The home page asks for what these banners tell unless they are false.
  realtime_banner_vacancy?: boolean
  realtime_banner_contactless?: boolean
  realtime_banner_vittly?: boolean
  realtime_banner_food_ordering?: boolean
  /** The head of the home page while all malls are chosen; the video plays over the picture. */
  home_cover_img?: string
  home_cover_video?: string
  /** Articles come from the older of the two feeds. */
  rollback_advertorial?: boolean
  point_dollar_disable?: boolean
  smart_toilet_available?: SmartToiletEntry[]

  /** The page where points are converted. */
  member_landing_url?: string
  /** What leads there from the member zone: its picture and its name. */
  member_landing_bubble_image?: string
  member_landing_bubble_name_eng?: string
  member_landing_bubble_name_cht?: string
  member_landing_bubble_name_chs?: string
  /** The page of the flagship mall's club. */
  zarvo_side_menu_url?: string

  /** The flagship mall's tile among the rewards. */
  zarvo_coupon_name_eng?: string
  zarvo_coupon_name_cht?: string
  zarvo_coupon_name_chs?: string
  zarvo_coupon_image?: string
  zarvo_coupon_points_required?: number | string
  zarvo_coupon_url?: string

  // The first and the last day, "YYYY-MM-DD", on which something shows.
  bubble_more_ava_start?: string
  bubble_more_ava_end?: string
  bubble_home_ava_start?: string
  bubble_home_ava_end?: string
  bubble_earn_ava_start?: string
  bubble_earn_ava_end?: string
  bubble_member_ava_start?: string
  bubble_member_ava_end?: string
  bubble_ava_start?: string
  bubble_ava_end?: string
  bubble_ava_in_reward_page_start?: string
  bubble_ava_in_reward_page_end?: string

  // "YYYY-MM-DD HH:mm:ss". The campaign is over at its end, the flash deal right after it.
  bubble_dove_summer_ava_start?: string
  bubble_dove_summer_ava_end?: string
  flash_deal_start?: string
  flash_deal_end?: string
  flash_deal_url?: string
  flash_deal_banner_image?: string
  flash_deal_reward_image?: string
}

export const zarvoJsonService = {
  async fetchZarvoJson(): Promise<ZarvoJson> {
    return request({ method: 'GET', url: urls.zarvoJsonUrl, headers: fileHeader })
  },
}
