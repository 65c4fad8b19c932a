import dayjs from 'dayjs'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses, FLASH_DEAL_PATH } from '../../addresses'
import type { Context } from '../../core/context'
import { toServiceDate } from '../../world/dates'
import { FLASH_DEAL_DAYS } from '../../world/rewards'
import { inEachLanguage } from '../../world/texts'
import { washroomGroups } from '../../world/washrooms'
import { pathOfVideo } from '../pictures/videos'

const MAINTENANCE_CHECK = '/status/check'

/** The files with which the operators control the app. */
export function addSteeringFiles(app: FastifyInstance, context: Context): void {
  // There is no maintenance. The check answers, which means that the services are running.
  app.get(addresses.MAINTENANCE_JSON_URL, request => {
    const origin = context.origin(request)
    return {
      maintenance: false,
      start: '',
      end: '',
      image: `${origin}/pictures/notices/maintenance.jpg?w=780`,
      check_endpoint: origin + MAINTENANCE_CHECK,
    }
  })

  app.get(MAINTENANCE_CHECK, () => ({ up: true }))

  app.get(addresses.ZARVO_JSON_URL, request => buildSwitches(request, context.origin(request)))

  app.get(addresses.ABOUT_US_JSON_URL, request => {
    const origin = context.origin(request)
    const partnerTerms = inEachLanguage(`${origin}/pages/restaurant-booking-terms.html`)
    const forms = inEachLanguage(`${origin}/pages/comment-form.html`)
    return {
      comment_form_webview: [{ comment_form_webview: forms }],
      vittly_tnc: [{ vittly: partnerTerms }],
      mensori_tnc: [{ mensori: partnerTerms }],
    }
  })

  app.get(addresses.REFERRAL_URL, request => ({
    link: `${context.origin(request)}/pages/refer-a-friend.html`,
    onlineDate: toServiceDate(dayjs().subtract(1, 'month').startOf('month')),
    offlineDate: '',
  }))
}

/** The remote switches, with everything on. */
function buildSwitches(request: FastifyRequest, origin: string) {
  const day = (offset: number) => dayjs().add(offset, 'day')
  return {
    realtime_banner_vacancy: true,
    realtime_banner_contactless: true,
    realtime_banner_vittly: true,
    realtime_banner_food_ordering: true,
    home_cover_img: `${origin}/pictures/malls/solane-place-cover.jpg?w=1200`,
    home_cover_video: origin + pathOfVideo('home-cover', request),
    rollback_advertorial: false,
    point_dollar_disable: false,
    smart_toilet_available: washroomGroups,
    member_landing_url: `${origin}/pages/points-conversion.html`,
    member_landing_bubble_image: `${origin}/pictures/rewards/parking-weekend.jpg?w=400`,
    member_landing_bubble_name_eng: 'Points Conversion',
    member_landing_bubble_name_cht: '積分轉換',
    member_landing_bubble_name_chs: '积分转换',
    zarvo_side_menu_url: `${origin}/pages/quilo-account.html`,
    bubble_more_ava_start: day(-30).format('YYYY-MM-DD'),
    bubble_more_ava_end: day(60).format('YYYY-MM-DD'),
    bubble_ava_in_reward_page_start: day(-30).format('YYYY-MM-DD'),
    bubble_ava_in_reward_page_end: day(60).format('YYYY-MM-DD'),
    zarvo_coupon_url: `${origin}/pages/zarvo-credit.html`,
    zarvo_coupon_image: `${origin}/pictures/malls/zarvo-cover.jpg?w=780`,
    zarvo_coupon_name_eng: 'HK$100 to Spend at Zarvo',
    zarvo_coupon_name_cht: '澤孚 HK$100 購物額',
    zarvo_coupon_name_chs: '泽孚 HK$100 购物额',
    zarvo_coupon_points_required: 1000,
    flash_deal_url: origin + FLASH_DEAL_PATH,
    flash_deal_start: toServiceDate(day(FLASH_DEAL_DAYS[0])),
    flash_deal_end: toServiceDate(day(FLASH_DEAL_DAYS[1])),
    flash_deal_banner_image: `${origin}/pictures/rewards/headphones.jpg?w=780`,
    flash_deal_reward_image: `${origin}/pictures/rewards/gift-card.jpg?w=780`,
  }
}
