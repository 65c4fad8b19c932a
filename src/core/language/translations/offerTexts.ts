import type { Translations } from './translation'

/** Offers of the malls and merchants, ways to earn points, and bookmarks of both. */
export const offerTexts = {
  txt_offers_upcase: { en: 'OFFERS', tc: '優惠', sc: '优惠' },
  txt_offer_category: { en: 'Offer Category', tc: '優惠類別', sc: '优惠类别' },
  txt_offer_no_record_found: { en: 'No Record Found.', tc: '暫無紀錄。', sc: '暂无记录。' },
  txt_offer_period: { en: 'Offer period', tc: '優惠期', sc: '优惠时间' },
  txt_offer_period_content: {
    en: 'From {{start}} till {{end}}',
    tc: '由 {{start}} 至 {{end}}',
    sc: '{{start}} 至 {{end}}',
  },
  txt_until: { en: 'Until', tc: '優惠期至', sc: '优惠截至' },
  txt_what_is_on: { en: "WHAT'S ON ", tc: '最新動向', sc: '最新动态' },
  txt_promotion_period: { en: 'Promotion Period', tc: '推廣期', sc: '活动时间' },
  txt_whatson_promotion_period_detail: {
    en: 'From now till {{endDate}}',
    tc: '由即日起至 {{endDate}}',
    sc: '即日起至 {{endDate}}',
  },

  txt_bookmark: { en: 'Bookmark', tc: '收藏', sc: '收藏' },
  txt_no_bookmarks_yet: { en: 'No bookmarks yet', tc: '暫無收藏', sc: '暂无收藏' },
  txt_no_bookmark_msg: {
    en: 'Go check out the latest offers now!',
    tc: '立即瀏覽最新優惠！',
    sc: '快去看看最新优惠吧！',
  },
  txt_check_out_offer: {
    en: 'Go check out the latest offers now!',
    tc: '立即瀏覽最新優惠！',
    sc: '快去看看最新优惠吧！',
  },
  txt_no_earn_bookmark_msg: {
    en: 'Go check out the latest ways to earn points now!',
    tc: '立即瀏覽最新賺分方法！',
    sc: '快去看看最新的赚积分方式吧！',
  },

  txt_merchant_offer: { en: 'MERCHANT OFFER', tc: '商戶優惠', sc: '商户优惠' },
  txt_merchant_offer_lower: { en: 'Merchant Offer', tc: '商戶優惠', sc: '商户优惠' },
  txt_merchant_offer_wlb: { en: 'MERCHANT\nOFFER', tc: '商戶\n優惠', sc: '商户\n优惠' },
  txt_shop_name_a_z: { en: 'Shop name (A-Z)', tc: '商店名稱（A-Z）', sc: '店铺名称（A-Z）' },
  txt_shop_name_z_a: { en: 'Shop name (Z-A)', tc: '商店名稱（Z-A）', sc: '店铺名称（Z-A）' },

  txt_year_round_offers: { en: 'Year Round\nOffers', tc: '全年\n優惠', sc: '全年\n优惠' },
  txt_year_round_offers_title: { en: 'YEAR-ROUND OFFERS', tc: '全年優惠', sc: '全年优惠' },
  txt_birthday_offer: { en: 'BIRTHDAY OFFER', tc: '生日優惠', sc: '生日优惠' },
  txt_birthday_offer_wlb: { en: 'BIRTHDAY\nOFFER', tc: '生日\n優惠', sc: '生日\n优惠' },
  txt_welcome_offer: { en: 'WELCOME OFFER', tc: '迎新優惠', sc: '迎新优惠' },
  txt_welcome_gift_title: { en: 'A Welcome Offer', tc: '迎新優惠', sc: '迎新优惠' },
  txt_welcome_gift_message: {
    en: 'of 200 points just for signing up',
    tc: '成功登記即享200積分',
    sc: '注册即送200积分',
  },

  txt_earn: { en: 'EARN', tc: '賺取積分', sc: '赚积分' },
  txt_earn_points: { en: 'Earn Points', tc: '賺取積分', sc: '赚积分' },
  txt_how_you_can_earn: {
    en: 'How you can earn points',
    tc: '如何賺取積分',
    sc: '如何赚积分',
  },
  txt_earn_welcome_offer: { en: 'Welcome Offer', tc: '迎新優惠', sc: '迎新优惠' },
  txt_earn_birthday_offer: { en: 'Birthday Offer', tc: '生日優惠', sc: '生日优惠' },
  txt_double_points_message_note2: {
    en: 'Double points apply to eligible spending at participating malls only.',
    tc: '雙倍積分只適用於參與商場的合資格消費。',
    sc: '双倍积分仅适用于参与商场的有效消费。',
  },
  txt_double_points_message_note3: {
    en: 'Extra points will be credited to your account after the spending is verified.',
    tc: '額外積分會於消費核實後存入您的帳戶。',
    sc: '额外积分将在消费核实后存入您的账户。',
  },
  txt_double_points_message_note4: {
    en: 'Terms and conditions apply.',
    tc: '優惠受條款及細則約束。',
    sc: '优惠受相关条款与条件约束。',
  },
} satisfies Translations
