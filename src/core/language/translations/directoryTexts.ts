import type { Translations } from './translation'

/** The shop and dining directory, and the tabs and cards around dining. */
export const directoryTexts = {
  txt_directory_tab_dining: { en: 'Dining', tc: '美食', sc: '美食' },
  txt_directory_tab_shopping: { en: 'Shopping', tc: '購物', sc: '购物' },
  txt_directory_tab_bookmarks: { en: 'My Bookmarks', tc: '我的收藏', sc: '我的收藏' },
  txt_tab_pickup: { en: 'Food Self Pick-up', tc: '美食自取', sc: '美食自取' },
  txt_tab_ticket_now: { en: 'Queue', tc: '取票', sc: '取号' },
  txt_tab_book_table: { en: 'Booking', tc: '訂座', sc: '订座' },
  txt_tab_dining: { en: 'Directory', tc: '餐廳指南', sc: '餐厅指南' },
  txt_tab_my_record: { en: 'My Record', tc: '我的紀錄', sc: '我的记录' },
  txt_tab_my_bookmark: { en: 'My Bookmarks', tc: '我的收藏', sc: '我的收藏' },

  txt_search_find_a_restaurant: { en: 'Find a restaurant?', tc: '搜尋餐廳', sc: '搜索餐厅' },
  txt_search_find_a_shop: { en: 'Find a shop?', tc: '搜尋商店', sc: '搜索店铺' },
  txt_sort_rewards_available: { en: 'Rewards-available', tc: '提供獎賞', sc: '可兑换奖励' },
  txt_sort_category: { en: 'Category', tc: '類別', sc: '类别' },
  txt_sort_a_z: { en: 'A-Z', tc: 'A-Z', sc: 'A-Z' },
  txt_sort_floor: { en: 'Floor', tc: '樓層', sc: '楼层' },
  txt_dining_filter_category: { en: 'Dining Services', tc: '餐飲服務', sc: '餐饮服务' },
  txt_restaurant_filter_category: { en: 'Restaurant Category', tc: '餐廳類別', sc: '餐厅类别' },
  txt_shopping_filter_category: { en: 'Shop Category', tc: '商店類別', sc: '店铺类别' },
  txt_dining_eticket: { en: 'E-Ticket', tc: '網上取票', sc: '在线取号' },
  txt_dining_ebooking: { en: 'E-Booking', tc: '網上訂座', sc: '在线订座' },
  txt_dining_no_record_found: {
    en: 'No result is found',
    tc: '找不到相關結果',
    sc: '没有找到相关结果',
  },
  txt_directory_no_record_found: {
    en: 'No result is found',
    tc: '找不到相關結果',
    sc: '没有找到相关结果',
  },
  txt_shopping_bookmark_empty_message: {
    en: 'No Bookmarks yet\n\nBookmark any restaurant and shop you want to visit for quick access',
    tc: '暫無收藏\n\n收藏您想光顧的餐廳及商店，方便隨時查看',
    sc: '暂无收藏\n\n收藏想去的餐厅和店铺，方便随时查看',
  },

  txt_my_recent_tickets: { en: 'My Recent Activities', tc: '最近紀錄', sc: '最近记录' },
  txt_my_recent_bookings: { en: 'My Recent Activities', tc: '最近紀錄', sc: '最近记录' },
  txt_my_recent_dining: { en: 'Explore New Dining', tc: '探索\n全新餐廳', sc: '发现\n新餐厅' },
  txt_my_recent_dining_explore: {
    en: 'New Restaurant is coming soon!',
    tc: '全新餐廳即將開業！',
    sc: '新餐厅即将开业！',
  },
  txt_my_recent_shopping: { en: 'Explore New Shops', tc: '探索\n全新商店', sc: '发现\n新店铺' },
  txt_my_recent_shopping_explore: {
    en: 'New Shopping is coming soon',
    tc: '全新商店即將開業',
    sc: '新店铺即将开业',
  },
  txt_nearby_most_nearest_mall_header: {
    en: 'The nearest mall is',
    tc: '離您最近的商場是',
    sc: '离您最近的商场是',
  },
  txt_nearby_second_nearest_mall_header: {
    en: 'Now the second nearest mall to you is',
    tc: '離您第二近的商場是',
    sc: '离您第二近的商场是',
  },
  txt_nearby_third_nearest_mall_header: {
    en: 'Now the third nearest mall to you is',
    tc: '離您第三近的商場是',
    sc: '离您第三近的商场是',
  },

  txt_dining_queue_now: { en: 'QUEUE NOW', tc: '立即取票', sc: '立即取号' },
  txt_dining_queue_available: { en: 'QUEUE AVAILABLE', tc: '可取票', sc: '可取号' },
  txt_dining_suspended_now: { en: 'SUSPENDED', tc: '暫停取票', sc: '暂停取号' },
  txt_queue_func_not_available: {
    en: 'Queue function is\nnot available in this mall yet.',
    tc: '此商場暫未提供\n網上取票服務。',
    sc: '该商场暂未提供\n在线取号服务。',
  },
  txt_dining_book_now: { en: 'BOOK NOW', tc: '立即訂座', sc: '立即订座' },
  txt_dining_booking_available: { en: 'BOOKING AVAILABLE', tc: '可訂座', sc: '可订座' },
  txt_dining_booking_suspended: {
    en: 'BOOKING\nSUSPENDED',
    tc: '暫停訂座',
    sc: '暂停订座',
  },
  txt_dining_show_in_location_map: {
    en: 'Show in Location Map',
    tc: '在樓層平面圖上顯示',
    sc: '在楼层平面图中查看',
  },
  txt_dining_detail_remark: { en: 'Remarks', tc: '備註', sc: '备注' },
  txt_dining_last_updated_time: {
    en: 'Last updated time -',
    tc: '最後更新時間',
    sc: '最后更新时间',
  },

  txt_dining_book_table_status_new: {
    en: 'Pending to confirm\n\nRestaurant will reply you very soon and please check the reservation status in your mobile accordingly',
    tc: '等待確認\n\n餐廳將盡快回覆，請留意手機上的訂座狀態',
    sc: '等待确认\n\n餐厅会尽快回复，请留意手机上的订座状态',
  },
  txt_dining_book_table_status_confirmed_by_restaurant: {
    en: 'Confirmed',
    tc: '已確認',
    sc: '已确认',
  },
  txt_dining_book_table_status_rejected_by_restaurant: {
    en: 'Unsuccessful',
    tc: '訂座不成功',
    sc: '订座未成功',
  },
  txt_dining_book_table_status_deleted_by_restaurant: {
    en: 'Unsuccessful',
    tc: '訂座不成功',
    sc: '订座未成功',
  },
  txt_dining_book_table_status_pending_cancel_by_user: {
    en: 'Cancelled',
    tc: '已取消',
    sc: '已取消',
  },
  txt_dining_book_table_status_cancelled_by_user: { en: 'Cancelled', tc: '已取消', sc: '已取消' },
} satisfies Translations
