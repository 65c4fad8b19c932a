import { buildSettings } from '@/core/settings/buildSettings'
import type { Translations } from './translation'

// The address has two slashes before "upload": the site's base already ends with one.
const termsPage = `${buildSettings.BASE_URL}/upload/vipAppTerms/tnc_`

/** The member zone: inbox, settings, points history and the pages behind its rows. */
export const memberZoneTexts = {
  txt_member_zone: { en: 'Member Zone', tc: '會員專區', sc: '会员专区' },
  txt_memberId: { en: 'ID: ', tc: '會員編號：', sc: '会员编号：' },
  txt_my_qr_code: { en: 'MY QR CODE', tc: '我的二維碼', sc: '我的二维码' },
  txt_profile: { en: 'Profile', tc: '個人資料', sc: '个人信息' },
  txt_referral: { en: 'Refer a Friend', tc: '推薦朋友', sc: '邀请好友' },
  txt_club_quilo_program: { en: 'Quilo Account', tc: 'Quilo 帳戶', sc: 'Quilo 账户' },
  txt_dove_summer_program: {
    en: 'Dove Summer Programme',
    tc: 'Dove 夏日計劃',
    sc: 'Dove 夏日计划',
  },
  txt_all_member_malls: {
    en: 'Participating Malls List',
    tc: '參與商場名單',
    sc: '参与商场列表',
  },
  txt_participating_malls: { en: 'Participating Malls', tc: '參與商場', sc: '参与商场' },
  txt_FAQ: { en: 'FAQ', tc: '常見問題', sc: '常见问题' },
  more_logout: { en: 'Logout', tc: '登出', sc: '退出登录' },
  txt_confirm_logout: { en: 'Confirm to logout?', tc: '確認登出？', sc: '确定要退出登录吗？' },

  txt_inbox_tab_general: { en: 'General', tc: '一般訊息', sc: '普通消息' },
  txt_inbox_tab_the_vantor: { en: 'The Vantor', tc: 'The Vantor', sc: 'The Vantor' },
  txt_inbox_general_detail: { en: 'GENERAL', tc: '一般訊息', sc: '普通消息' },
  txt_inbox_vip_detail: { en: 'THE VANTOR', tc: 'THE VANTOR', sc: 'THE VANTOR' },
  txt_inbox_please_login: {
    en: 'Please login to The Vantor to get the latest promotions and offers.',
    tc: '請登入 The Vantor，以獲取最新推廣及優惠。',
    sc: '请登录 The Vantor，获取最新活动和优惠。',
  },
  txt_login_to_the_vantor: {
    en: 'Login to the vantor',
    tc: '登入 The Vantor',
    sc: '登录 The Vantor',
  },

  txt_settings: { en: 'App Settings', tc: '應用程式設定', sc: '应用设置' },
  appSettings_lang: { en: 'Language', tc: '語言', sc: '语言' },
  appSettings_notification: { en: 'Allow Notification', tc: '允許通知', sc: '允许通知' },
  appSettings_editMallPref: {
    en: 'Edit My Mall Preferences',
    tc: '更改商場喜好',
    sc: '修改商场偏好',
  },
  appSettings_editArticlePref: {
    en: 'Edit Your Article Preferences',
    tc: '更改文章喜好',
    sc: '修改文章偏好',
  },
  appSettings_version: { en: 'App Version', tc: '應用程式版本', sc: '应用版本' },
  txt_setting_page_promotional_message: {
    en: 'Receive Promotional Message',
    tc: '接收推廣訊息',
    sc: '接收推广信息',
  },
  txt_setting_page_promotional_message_content: {
    en: 'I agree to receive direct marketing information (including promotion activities, services and products) through email, telephone, SMS and push notification.',
    tc: '本人同意透過電郵、電話、短訊及推送通知接收直接促銷資訊（包括推廣活動、服務及產品）。',
    sc: '我同意通过邮件、电话、短信和推送通知接收营销信息（包括推广活动、服务和产品）。',
  },

  txt_point_balance: { en: 'POINTS BALANCE', tc: '積分結餘', sc: '积分余额' },
  txt_point_activities_history: {
    en: 'POINT ACTIVITIES HISTORY',
    tc: '積分紀錄',
    sc: '积分明细',
  },
  txt_point_balance_added_on: {
    en: 'Added on {{value}}',
    tc: '於 {{value}} 存入',
    sc: '{{value}} 入账',
  },
  txt_point_balance_redeemed_on: {
    en: 'Deducted on {{value}}',
    tc: '於 {{value}} 扣除',
    sc: '{{value}} 扣除',
  },
  txt_point_balance_expired_on: {
    en: 'Expired on {{value}}',
    tc: '於 {{value}} 到期',
    sc: '{{value}} 过期',
  },
  txt_point_balance_filter_activities: { en: 'Activities', tc: '積分變動', sc: '积分变动' },
  txt_point_balance_filter_earned_points: { en: 'Points Earned', tc: '已賺取積分', sc: '获得积分' },
  txt_point_balance_filter_burnt_points: { en: 'Points Used', tc: '已使用積分', sc: '使用积分' },
  txt_point_balance_participating_malls: {
    en: 'Participating Malls',
    tc: '參與商場',
    sc: '参与商场',
  },
  txt_point_balance_faq: { en: 'FAQ', tc: '常見問題', sc: '常见问题' },
  txt_point_balance_tnc: { en: 'Terms and Conditions', tc: '條款及細則', sc: '条款与条件' },
  url_terms_and_condition: {
    en: `${termsPage}eng.html`,
    tc: `${termsPage}tch.html`,
    sc: `${termsPage}sch.html`,
  },
  url_terms_and_condition_birthday_offer: {
    en: `${termsPage}eng.html`,
    tc: `${termsPage}tch.html`,
    sc: `${termsPage}sch.html`,
  },
} satisfies Translations
