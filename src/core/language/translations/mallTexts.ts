import type { Translations } from './translation'

/** Favourite malls, mall pages, washrooms and customer care, cinemas, search history. */
export const mallTexts = {
  txt_choose_favorite_mall: {
    en: 'Choose your favorite mall(s)',
    tc: '選擇您最愛的商場',
    sc: '选择您最爱的商场',
  },
  txt_choose_favroite_mall_desc: {
    en: 'Allow us to provide you with more \npersonalized offer.',
    tc: '讓我們為您送上更合心意的優惠。',
    sc: '让我们为您推荐更合心意的优惠。',
  },
  txt_your_favorite_malls: { en: 'My Favourite Malls', tc: '我最愛的商場', sc: '我最爱的商场' },
  txt_drag_arrange_orders: {
    en: '(Drag to arrange orders)',
    tc: '（拖曳以排列次序）',
    sc: '（拖动可调整顺序）',
  },
  txt_star: { en: '“STAR”', tc: '點按「星號」', sc: '点击“星标”' },
  txt_star_mark_favorite: {
    en: 'it to mark your favorite',
    tc: '即可標記為最愛',
    sc: '即可标记为最爱',
  },
  txt_participating_mall: { en: 'Mall participated in', tc: '參與商場', sc: '参与商场' },
  txt_the_vantor: { en: 'The Vantor', tc: '', sc: '' },

  title_info_mall: { en: 'Mall Info', tc: '商場資訊', sc: '商场信息' },
  title_info_transport: { en: 'Transportation', tc: '交通', sc: '交通' },
  title_info_facilities: { en: 'Services & Facilities', tc: '服務及設施', sc: '服务与设施' },
  title_info_floorplan: { en: 'Floor Plan', tc: '樓層平面圖', sc: '楼层平面图' },
  txt_mall_nav: { en: 'Mall Navigation', tc: '商場導航', sc: '商场导航' },
  txt_call: { en: 'Call', tc: '致電', sc: '拨打电话' },
  txt_dial_which_number: { en: 'Dial', tc: '撥號', sc: '拨号' },
  txt_direction: { en: 'Direction', tc: '路線', sc: '路线' },
  txt_website: { en: 'Website', tc: '網站', sc: '网站' },
  txt_email0: { en: 'Email', tc: '電郵', sc: '邮件' },
  txt_transport_guide: { en: 'Transportation Guide', tc: '交通指南', sc: '交通指南' },
  txt_taxi_station: { en: 'Taxi Station', tc: '的士站', sc: '出租车站' },
  txt_call_taxi: { en: 'Call Taxi', tc: '召喚的士', sc: '打车' },

  txt_easyq_dict: { en: 'Index', tc: '圖例', sc: '图例' },
  txt_facility_service_provide: { en: 'Availability', tc: '使用情況', sc: '使用情况' },
  txt_facility: { en: 'Mall Facilities', tc: '商場設施', sc: '商场设施' },
  txt_toilet: { en: 'Washroom', tc: '洗手間', sc: '洗手间' },
  txt_nursery_room: {
    en: 'Baby Care & Nursery Room',
    tc: '育嬰及換片間',
    sc: '母婴护理室',
  },
  txt_information_center: { en: 'Customer Care Centre', tc: '顧客服務中心', sc: '顾客服务中心' },
  txt_female_toilet: { en: 'Female Washroom', tc: '女洗手間', sc: '女洗手间' },
  txt_male_toilet: { en: 'Male Washroom', tc: '男洗手間', sc: '男洗手间' },
  txt_disable_toilet: { en: 'Disabled Washroom', tc: '暢通易達洗手間', sc: '无障碍洗手间' },
  txt_family_toilet: { en: 'Family Washroom', tc: '家庭洗手間', sc: '家庭洗手间' },
  txt_baby_care: { en: 'Baby Care', tc: '育嬰間', sc: '母婴室' },
  txt_diaper_room: { en: 'Nursery Room', tc: '換片間', sc: '换尿布间' },
  txt_redemption_counter: { en: 'Gift Redemption', tc: '禮品換領', sc: '礼品兑换' },
  txt_parking_counter: { en: 'Free Parking Redemption', tc: '免費泊車換領', sc: '免费停车兑换' },
  txt_general: { en: 'General Enquiry', tc: '一般查詢', sc: '一般咨询' },
  txt_available: { en: 'Available', tc: '可供使用', sc: '空闲' },
  txt_using: { en: 'In Use', tc: '使用中', sc: '使用中' },
  txt_toilet_available: { en: 'Available', tc: '可供使用', sc: '空闲' },
  txt_toilet_maintance: { en: 'Suspended', tc: '暫停使用', sc: '暂停使用' },
  txt_toilet_wait: {
    en: 'Waiting time is more than {{mins}} minutes. Please wait patiently',
    tc: '輪候時間超過{{mins}}分鐘，請耐心等候',
    sc: '等候时间超过{{mins}}分钟，请耐心等待',
  },
  txt_ccc_available: { en: 'Ready to serve you', tc: '隨時為您服務', sc: '随时为您服务' },
  txt_ccc_using: {
    en: 'Please wait for ~{{mins}} mins',
    tc: '請等候約{{mins}}分鐘',
    sc: '请等候约{{mins}}分钟',
  },
  txt_ccc_more_than_30mins: {
    en: 'Waiting time is more than 30 minutes. Please wait patiently.',
    tc: '輪候時間超過30分鐘，請耐心等候。',
    sc: '等候时间超过30分钟，请耐心等待。',
  },
  // The screen itself handles a tap on the link. The link still needs a full address, because a web view does
  // not report a tap that stays on the same page.
  txt_ccc_remark: {
    en: '<p>For the services of our Customer Care Centre, please <a href="https://facilities.example/">click here</a>.</p>',
    tc: '<p>有關顧客服務中心提供的服務，請<a href="https://facilities.example/">按此</a>。</p>',
    sc: '<p>如需了解顾客服务中心提供的服务，请<a href="https://facilities.example/">点击此处</a>。</p>',
  },
  txt_udpate_to: { en: 'Updated to', tc: '資料更新至', sc: '数据更新至' },
  txt_faility_service_last_updated_time: {
    en: 'waiting time is for reference only and is subject to actual usage.',
    tc: '輪候時間僅供參考，以實際使用情況為準。',
    sc: '等候时间仅供参考，以实际使用情况为准。',
  },
  txt_loaction: { en: 'Map', tc: '地圖', sc: '地图' },
  txt_next_shop: {
    en: 'Next to Shop {{shop_num}}',
    tc: '{{shop_num}}號舖旁',
    sc: '{{shop_num}}号铺旁',
  },

  more_movies: { en: 'Movies On Show', tc: '現正上映', sc: '正在热映' },
  txt_nearby_cinema: { en: 'View All Cinemas', tc: '查看所有戲院', sc: '查看全部影院' },
  sort_by_alphabet: { en: 'Sort By Alphabet', tc: '按字母排序', sc: '按字母排序' },
  sort_by_distance: { en: 'Sort By Distance', tc: '按距離排序', sc: '按距离排序' },
  txt_movie_details: { en: 'Movie Details', tc: '電影詳情', sc: '电影详情' },
  txt_movie_mins: { en: ' mins', tc: '分鐘', sc: '分钟' },
  txt_movie_class: { en: 'class', tc: '級', sc: '级' },
  txt_ticketing: { en: 'Ticketing', tc: '購票', sc: '购票' },
  txt_vesk_browser_title: {
    en: 'Vesk Cinema, Vesk Mall',
    tc: '維仕戲院（維仕商場）',
    sc: '维仕影院（维仕商场）',
  },

  txt_search_history: { en: 'Search History', tc: '搜尋紀錄', sc: '搜索历史' },
  txt_search_clear_all: { en: 'Clear All', tc: '全部清除', sc: '全部清除' },
} satisfies Translations
