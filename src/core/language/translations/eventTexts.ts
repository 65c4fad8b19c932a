import type { Translations } from './translation'

export const eventTexts = {
  txt_event_tab_mall_events: { en: 'Mall Events', tc: '商場活動', sc: '商场活动' },
  txt_event_tab_member_premiums: { en: 'Member Exclusive', tc: '會員專享', sc: '会员专享' },
  txt_event_tab_my_events: { en: 'My Events', tc: '我的活動', sc: '我的活动' },
  txt_event_tab_bookmarks: { en: 'My Bookmarks', tc: '我的收藏', sc: '我的收藏' },
  txt_event_tag_mall_event: { en: 'Mall', tc: '商場', sc: '商场' },
  txt_event_tag_premium_event: { en: 'Member', tc: '會員', sc: '会员' },
  txt_event_mall_detail: { en: 'Mall event details', tc: '商場活動詳情', sc: '商场活动详情' },
  txt_event_premium_detail: { en: 'Member event details', tc: '會員活動詳情', sc: '会员活动详情' },
  txt_event_order_latest_added: { en: 'Latest', tc: '最新', sc: '最新' },
  txt_event_order_event_date: { en: 'Session Date', tc: '場次日期', sc: '场次日期' },
  txt_event_order_nearby: { en: 'Nearby', tc: '附近', sc: '附近' },
  txt_event_no_record_found: { en: 'No Record Found.', tc: '暫無紀錄。', sc: '暂无记录。' },
  txt_event_bookmark_empty_message: {
    en: 'You can bookmark any events, try it now!',
    tc: '遇到喜歡的活動，立即收藏！',
    sc: '遇到喜欢的活动，马上收藏吧！',
  },

  txt_events_date: {
    en: '{{start}} to {{end}}',
    tc: '{{start}}至{{end}}',
    sc: '{{start}}至{{end}}',
  },
  txt_event_more_available_slot: {
    en: 'and {{value}} more available time slot',
    tc: '及其他{{value}}個可選時段',
    sc: '及其他{{value}}个可选时段',
  },
  txt_event_more_available_slots: {
    en: 'and {{value}} more available time slots',
    tc: '及其他{{value}}個可選時段',
    sc: '及其他{{value}}个可选时段',
  },
  txt_event_slot_available: {
    en: '{{available}} left ({{total}})',
    tc: '尚餘{{available}}個名額（共{{total}}個）',
    sc: '剩余{{available}}个名额（共{{total}}个）',
  },
  txt_event_timeslot_label: {
    en: '{{start}} - {{end}} (Quota {{remainQuota}}/{{quota}})',
    tc: '{{start}} - {{end}}（名額 {{remainQuota}}/{{quota}}）',
    sc: '{{start}} - {{end}}（名额 {{remainQuota}}/{{quota}}）',
  },
  txt_event_venue: { en: 'Venue', tc: '地點', sc: '地点' },
  txt_events_free_to_join: { en: 'Free to join', tc: '免費參加', sc: '免费参加' },
  txt_event_coming_soon: { en: 'Coming Soon', tc: '敬請期待', sc: '敬请期待' },
  txt_event_quota_full: { en: 'Quota Full', tc: '名額已滿', sc: '名额已满' },

  txt_enroll: { en: 'Enroll', tc: '報名', sc: '报名' },
  txt_event_select_date: { en: 'Select Date', tc: '選擇日期', sc: '选择日期' },
  txt_event_select_timeslot: { en: 'Select Time', tc: '選擇時間', sc: '选择时间' },
  txt_event_enrolling_events: { en: 'Events', tc: '活動', sc: '活动' },
  txt_event_enrolling_persons: { en: 'No. of Quota', tc: '報名人數', sc: '报名人数' },
  txt_event_enroll_not_enough_points: {
    en: 'You do not have enough points for this redemption.',
    tc: '您的積分不足，未能報名參加此活動。',
    sc: '您的积分不足，无法报名参加该活动。',
  },
  txt_event_no_change_can_made: {
    en: 'Note: Once the enrollment is confirmed,\nit cannot be changed or cancelled',
    tc: '注意：報名一經確認，不可更改或取消',
    sc: '注意：报名一经确认，不可更改或取消',
  },

  txt_my_event_please_login: {
    en: 'Please login to view your redemption record.',
    tc: '請登入以查看您的換領紀錄。',
    sc: '请登录以查看您的兑换记录。',
  },
  txt_my_event_no_record_found: {
    en: 'No events record.',
    tc: '暫無活動紀錄。',
    sc: '暂无活动记录。',
  },
  txt_bought_event: {
    en: 'Enrolled. Your place is reserved.',
    tc: '報名成功，名額已為您保留。',
    sc: '报名成功，名额已为您保留。',
  },
  txt_bought_event_earlier: {
    en: 'Your earlier try went through: your place is reserved.',
    tc: '您早前的報名已成功，名額已為您保留。',
    sc: '您之前的报名已成功，名额已为您保留。',
  },
  txt_event_my_event_detail: { en: 'MY EVENT DETAILS', tc: '我的活動詳情', sc: '我的活动详情' },
  txt_event_attended: { en: 'ATTENDED', tc: '已出席', sc: '已参加' },
  txt_event_absent: { en: 'EXPIRED', tc: '已過期', sc: '已过期' },
  txt_event_reference_code: { en: 'Event QR Code', tc: '活動二維碼', sc: '活动二维码' },
  txt_event_please_present_qrcode: {
    en: 'Please scan the QR code at the event venue',
    tc: '請於活動場地掃描二維碼',
    sc: '请在活动现场扫描二维码',
  },
  txt_event_qr_code_scan_message: {
    en: 'Please scan the QR code at the event venue',
    tc: '請於活動場地掃描二維碼',
    sc: '请在活动现场扫描二维码',
  },
  txt_event_qr_code_error: {
    en: 'The QR code is unable to read.\nPlease try again.',
    tc: '未能讀取二維碼。\n請再試一次。',
    sc: '无法读取二维码。\n请重试。',
  },
  txt_event_check_in_unknown: {
    en: 'We can’t tell yet whether you are checked in.\nPlease scan the QR code once more.',
    tc: '暫時未能確認您是否已登記出席。\n請再次掃描二維碼。',
    sc: '暂时无法确认您是否已签到。\n请再次扫描二维码。',
  },
  txt_event_phase_2_title: {
    en: 'Please present the QR code to staff upon event',
    tc: '請於活動當日向職員出示二維碼',
    sc: '请在活动当天向工作人员出示二维码',
  },
  txt_event_phase_2_ticket_no: {
    en: 'Ticket {{no}}',
    tc: '第{{no}}張門票',
    sc: '第{{no}}张门票',
  },
  txt_event_phase_2_share_qr: { en: 'SHARE THIS QR CODE', tc: '分享此二維碼', sc: '分享此二维码' },
  txt_event_for_mall_staff_only: {
    en: 'For Mall Staff Only',
    tc: '只供商場職員使用',
    sc: '仅供商场工作人员使用',
  },
  txt_event_complete_staff_only: { en: 'COMPLETE?', tc: '完成？', sc: '完成？' },
  txt_event_confirm_to_complete: {
    en: 'Confirm to complete?',
    tc: '確認完成？',
    sc: '确定已完成吗？',
  },
  txt_event_thank_you: { en: 'THANK YOU', tc: '多謝', sc: '感谢' },
  txt_event_thank_you_for_your_participation: {
    en: 'for your participation.',
    tc: '您的參與。',
    sc: '您的参与。',
  },
} satisfies Translations
