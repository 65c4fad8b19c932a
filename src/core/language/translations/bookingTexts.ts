import type { Translations } from './translation'

/** Queue tickets, table bookings and pick-up orders. */
export const bookingTexts = {
  txt_ticket_now_detail_screen_title: { en: 'QUEUE', tc: '餐廳取票', sc: '餐厅取号' },
  txt_book_table_detail_screen_title: { en: 'BOOK TABLE', tc: '餐廳訂座', sc: '餐厅订座' },
  txt_dining_pax: { en: 'PAX', tc: '人數', sc: '人数' },
  txt_dining_current_call: { en: 'CURRENT CALL', tc: '現正叫號', sc: '当前叫号' },
  txt_dining_next_call: { en: 'NEXT CALL', tc: '下一票號', sc: '下个号码' },
  txt_dining_current_call_remark_text: {
    en: '* Your Ticket No. is for reference only, it will be confirmed upon completion of ticketing process.',
    tc: '* 您的票號僅供參考，完成取票後方可作實。',
    sc: '* 您的号码仅供参考，以完成取号后的号码为准。',
  },

  txt_dining_no_of_person: { en: 'No. of Person(s)', tc: '人數', sc: '人数' },
  txt_dining_surname: { en: 'Surname', tc: '姓氏', sc: '姓氏' },
  txt_dining_surname_required: {
    en: 'Please enter your surname.',
    tc: '請輸入您的姓氏。',
    sc: '请输入您的姓氏。',
  },
  txt_dining_tel_no: { en: 'Tel No.', tc: '電話號碼', sc: '电话号码' },
  txt_dining_tel_required: {
    en: 'Please enter your tel no.',
    tc: '請輸入您的電話號碼。',
    sc: '请输入您的电话号码。',
  },
  txt_dining_table_preference_label: { en: 'Preference', tc: '座位喜好', sc: '座位偏好' },
  txt_dining_table_purpose_label: {
    en: 'Purpose (Optional)',
    tc: '用餐目的（選填）',
    sc: '用餐目的（选填）',
  },
  txt_dining_submit: { en: 'Submit', tc: '提交', sc: '提交' },
  txt_dining_confirm: { en: 'Confirm', tc: '確認', sc: '确认' },
  txt_ticket_now_tnc: {
    en: 'I have read and agreed with the Personal Data\nCollection Statement and related Terms &\nConditions',
    tc: '本人已閱讀並同意個人資料收集聲明\n以及相關條款及細則',
    sc: '我已阅读并同意个人信息收集声明\n及相关条款与条件',
  },
  txt_dining_submit_failed: {
    en: 'Something went wrong. Please try again',
    tc: '發生錯誤，請再試一次',
    sc: '出了点问题，请重试',
  },
  txt_dining_ticket_unknown: {
    en: 'We don’t know whether you got a ticket. The restaurant can tell you.',
    tc: '未能確認是否已成功取票，請向餐廳查詢。',
    sc: '无法确认是否已成功取号，请向餐厅咨询。',
  },
  txt_dining_booking_unknown: {
    en: 'We don’t know whether your table was booked. The restaurant can tell you.',
    tc: '未能確認是否已成功訂座，請向餐廳查詢。',
    sc: '无法确认是否已成功订座，请向餐厅咨询。',
  },
  txt_dining_cancel_unknown: {
    en: 'We don’t know whether your booking was cancelled. The restaurant can tell you.',
    tc: '未能確認訂座是否已取消，請向餐廳查詢。',
    sc: '无法确认订座是否已取消，请向餐厅咨询。',
  },
  txt_dining_duplicate_ticket_notice: {
    en: 'You have already queued up at this restaurant. Delete the previous ticket and get a new one?',
    tc: '您已在此餐廳取票。要取消舊票並重新取票嗎？',
    sc: '您已在该餐厅取号。要取消之前的号码并重新取号吗？',
  },
  txt_dining_book_again: { en: 'Get a new ticket', tc: '重新取票', sc: '重新取号' },
  txt_dining_view_ticket: { en: 'View ', tc: '查看', sc: '查看' },
  txt_dining_close_popup: { en: 'Close', tc: '關閉', sc: '关闭' },
  txt_dining_duplicate_booking_notice: {
    en: 'Duplicate reservation is made in the same time slot. Please delete your original booking before making the new reservation.',
    tc: '您在同一時段已有訂座。請先取消原有訂座，再重新訂座。',
    sc: '您在同一时段已有订座。请先取消原有订座，再重新订座。',
  },
  txt_dining_book_table_no_available_time_slot: {
    en: 'No available time slot',
    tc: '暫無可選時段',
    sc: '暂无可选时段',
  },
  txt_dining_book_table_remark_text: {
    en: '* Only accept one reservation at the same time slot in the same restaurant each day.',
    tc: '* 每日同一餐廳的同一時段只接受一個訂座。',
    sc: '* 每天同一餐厅的同一时段只接受一次订座。',
  },

  txt_dining_push_notification_label: { en: 'Push Message', tc: '推送通知', sc: '推送通知' },
  txt_dining_push_notification_notice: {
    en: 'Push notification is off now, do you need to turn on  to remind you in advance?',
    tc: '推送通知現已關閉，需要開啟以便預先提醒您嗎？',
    sc: '推送通知目前已关闭，需要开启以便提前提醒您吗？',
  },
  txt_dining_push_notification_remind_me: { en: 'Remind Me', tc: '提醒我', sc: '提醒我' },
  txt_dining_push_notification_skip: { en: 'Skip', tc: '略過', sc: '跳过' },
  txt_dining_remind_me_in_advance: {
    en: 'Remind me 1 day in advance',
    tc: '提前1天提醒我',
    sc: '提前1天提醒我',
  },
  txt_dining_remind_me_ticket_in_advance: {
    en: 'Remind me {{number}} tickets in advance ',
    tc: '前面尚餘{{number}}張票時提醒我',
    sc: '前面还有{{number}}个号时提醒我',
  },
  txt_single_open_bracket: { en: '(', tc: '（', sc: '（' },
  txt_single_close_bracket: { en: ')', tc: '）', sc: '）' },
  txt_dining_ticket_now_tickets_in_advance: {
    en: '{{number}} tickets',
    tc: '{{number}}張票',
    sc: '{{number}}个号',
  },

  txt_dining_select_your_favorite: {
    en: 'Select your Favorite',
    tc: '選擇您喜愛的菜式',
    sc: '选择您喜欢的菜品',
  },
  txt_dining_dishes_pre_order: { en: 'DISHES PRE-ORDER', tc: '預訂菜式', sc: '预点菜品' },
  txt_dining_dishes_pre_order_done: {
    en: 'Done ({{count}})',
    tc: '完成（{{count}}）',
    sc: '完成（{{count}}）',
  },
  txt_dining_special_item_name_and_quantity: {
    en: '{{name}} x {{quantity}}',
    tc: '{{name}} x {{quantity}}',
    sc: '{{name}} x {{quantity}}',
  },
  txt_dining_special_item_price: { en: '${{price}}', tc: '${{price}}', sc: '${{price}}' },

  txt_dining_my_record_current_call: { en: 'Current Call', tc: '現正叫號', sc: '当前叫号' },
  txt_dining_my_record_my_ticket_no: { en: 'Your No.', tc: '您的票號', sc: '您的号码' },
  txt_dining_my_record_current_call_updating: {
    en: 'Please check with the shop.',
    tc: '請向餐廳查詢。',
    sc: '请向餐厅咨询。',
  },
  txt_dining_my_record_current_call_updating_remark: {
    en: 'The server is busy. Please check with the shop staff for the latest ticket number.',
    tc: '伺服器繁忙，請向餐廳職員查詢最新票號。',
    sc: '服务器繁忙，请向餐厅工作人员咨询最新叫号。',
  },
  txt_dining_booking_date: { en: 'Booking Date', tc: '訂座日期', sc: '订座日期' },
  txt_dining_reservation_cancelled_msg: {
    en: 'Restaurant will reply to you very soon and please check the reservation status in your mobile accordingly',
    tc: '餐廳將盡快回覆，請留意手機上的訂座狀態',
    sc: '餐厅会尽快回复，请留意手机上的订座状态',
  },
  txt_dining_confirm_to_cancel: {
    en: 'Confirm to Cancel?',
    tc: '確認取消？',
    sc: '确定要取消吗？',
  },
  txt_dining_cancelled: { en: '* Cancelled', tc: '* 已取消', sc: '* 已取消' },
  txt_cancel_booking: { en: 'Cancel Booking', tc: '取消訂座', sc: '取消订座' },
  txt_myrecord_detail_title: { en: 'BOOKING DETAILS', tc: '訂座詳情', sc: '订座详情' },
  txt_myrecord_field_label_1: { en: 'Booking Time', tc: '訂座時間', sc: '订座时间' },
  txt_myrecord_field_label_2: { en: 'No. of Person(s)', tc: '人數', sc: '人数' },
  txt_myrecord_field_label_3: {
    en: 'Reservation Under The Name',
    tc: '訂座人姓名',
    sc: '订座人姓名',
  },
  txt_myrecord_field_label_4: { en: 'Mobile no.', tc: '手機號碼', sc: '手机号码' },
  txt_myrecord_dishes_pre_order: { en: 'Dishes Pre-order', tc: '預訂菜式', sc: '预点菜品' },

  txt_order_btn: { en: 'Order', tc: '落單', sc: '点餐' },
  txt_my_order_title: { en: 'My Orders', tc: '我的訂單', sc: '我的订单' },
  txt_my_order_today: { en: 'Today', tc: '今日', sc: '今天' },
  txt_my_order_histories: { en: 'Order Histories', tc: '過往訂單', sc: '历史订单' },
  txt_order_no: { en: 'Order No.', tc: '訂單編號', sc: '订单编号' },
  txt_order_status: { en: 'Status', tc: '狀態', sc: '状态' },
  txt_order_deliveryTime: { en: 'Delivery Time', tc: '取餐時間', sc: '取餐时间' },
  txt_order_original_price: { en: 'Before Price', tc: '原價', sc: '原价' },
  txt_order_discount: { en: 'Discount', tc: '折扣', sc: '优惠' },
  txt_order_total_price: { en: 'Total', tc: '總額', sc: '总计' },
} satisfies Translations
