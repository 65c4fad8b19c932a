import type { Translations } from './translation'

export const homeTexts = {
  txt_hello: { en: 'Hello', tc: '您好', sc: '您好' },
  txt_good_mornings: { en: 'Good Morning', tc: '早晨', sc: '早上好' },
  txt_good_afternoon: { en: 'Good Afternoon', tc: '午安', sc: '下午好' },
  txt_good_evening: { en: 'Good Evening', tc: '晚安', sc: '晚上好' },

  more_queue: { en: 'Queue', tc: '餐廳取票', sc: '餐厅取号' },
  more_booking: { en: 'Booking', tc: '餐廳訂座', sc: '餐厅订座' },
  more_pickup: { en: 'Food Self Pick-Up', tc: '美食自取', sc: '美食自取' },
  more_parking: { en: 'Parking', tc: '泊車', sc: '停车' },
  more_directory: { en: 'Shop Directory', tc: '商店指南', sc: '店铺指南' },
  more_hotel: { en: 'Hotel', tc: '酒店', sc: '酒店' },
  more_offers: { en: 'Offers', tc: '優惠', sc: '优惠' },
  more_events: { en: 'Experience', tc: '體驗', sc: '体验' },
  txt_quick_link_flash_deal: { en: 'Flash Deals', tc: 'Flash Deals', sc: 'Flash Deals' },
  txt_toilet_nursery_room: {
    en: 'Washroom/\nBaby Care',
    tc: '洗手間／\n育嬰間',
    sc: '洗手间/\n母婴室',
  },
  txt_information_center_bubble: {
    en: 'Customer Care\nCentre',
    tc: '顧客服務\n中心',
    sc: '顾客服务\n中心',
  },

  // The card puts the entry time and the length of the stay in place of the words with "%".
  txt_contactless_real_time_banner: {
    en: 'Entry Time: %time \nDuration: %hour hour(s) %min min(s)',
    tc: '入場時間：%time\n泊車時間：%hour小時%min分鐘',
    sc: '入场时间：%time\n停车时长：%hour小时%min分钟',
  },
  txt_food_ordering_status_processing: { en: 'Processing', tc: '準備中', sc: '准备中' },
  txt_food_ordering_status_ready: { en: 'Ready for pickup', tc: '可供取餐', sc: '可以取餐' },

  txt_offer: { en: 'Offer', tc: '優惠', sc: '优惠' },
  txt_shops: { en: 'Shops', tc: '商店', sc: '店铺' },
  txt_feature_stories_title: { en: 'WHAT’S HOT', tc: '城中熱話', sc: '城中热点' },
  txt_home_feature_reward_title: { en: 'Featured Rewards', tc: '精選獎賞', sc: '精选奖励' },
  txt_redeem_until: {
    en: 'Offer period till  {{date}}',
    tc: '優惠期至 {{date}}',
    sc: '优惠截至 {{date}}',
  },
  txt_new_shops: { en: 'NEW SHOPS', tc: '全新商店', sc: '新店速递' },
  txt_new_eat_drink: { en: 'New Restaurants', tc: '全新餐廳', sc: '新开餐厅' },
  txt_home_highlight_label: { en: 'Highlights from', tc: '精選推介', sc: '精选推荐' },
  txt_home_highlight_content: {
    en: 'MY FAVOURITE MALLS',
    tc: '我最愛的商場',
    sc: '我最爱的商场',
  },
  txt_empty_status_content: {
    en: 'We have some exciting updates coming soon. Stay tuned!',
    tc: '精彩內容即將推出，敬請期待！',
    sc: '精彩内容即将上线，敬请期待！',
  },
  txt_redirect_to_other_shop: { en: 'Visit Other Malls', tc: '瀏覽其他商場', sc: '看看其他商场' },

  txt_article_which_interested: {
    en: 'Which topic(s) are you interested in?',
    tc: '您對哪些主題感興趣？',
    sc: '您对哪些话题感兴趣？',
  },
  txt_article_which_interested_option: {
    en: '(You can choose more than one)',
    tc: '（可選多項）',
    sc: '（可多选）',
  },
  txt_article_thank_you: {
    en: 'Thank you! Your preferences have been saved.',
    tc: '多謝！已儲存您的喜好。',
    sc: '谢谢！您的偏好已保存。',
  },
} satisfies Translations
