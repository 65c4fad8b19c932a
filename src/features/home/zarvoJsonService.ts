import { fileHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

export type SmartToiletEntry = { mall_id: number; group_id: number; status: number }

/** The switches that the operators publish for the whole app. Each may be missing. */
export type ZarvoJson = {
  /** The page where points are converted. */
  member_landing_url?: string
  /** What leads there from the member zone: its picture, its name, and the days on which it shows. */
  member_landing_bubble_image?: string
  member_landing_bubble_name_eng?: string
  member_landing_bubble_name_cht?: string
  member_landing_bubble_name_chs?: string
  bubble_more_ava_start?: string
  bubble_more_ava_end?: string
  /** The page of the flagship mall's club. */
  zarvo_side_menu_url?: string
  smart_toilet_available?: SmartToiletEntry[]
  /** Articles come from the older of the two feeds. */
  rollback_advertorial?: boolean
  point_dollar_disable?: boolean
  flash_deal_url?: string
}

export const zarvoJsonService = {
  async fetchZarvoJson(): Promise<ZarvoJson> {
    return request({ method: 'GET', url: urls.zarvoJsonUrl, headers: fileHeader })
  },
}
