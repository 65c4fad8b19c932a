import type { Translations } from './translation'

/** The rewards catalogue: rewards, brands, flash deals, their sorting and filters. */
export const rewardTexts = {
  txt_rewards_button: { en: 'Rewards', tc: '獎賞', sc: '奖励' },
  txt_brands_tab: { en: 'Brands', tc: '品牌', sc: '品牌' },
  txt_tab_bookmarks: { en: 'Bookmarks', tc: '收藏', sc: '收藏' },
  txt_my_rewards: { en: 'My Rewards', tc: '我的獎賞', sc: '我的奖励' },
  feature_rewards: { en: 'Featured Rewards', tc: '精選獎賞', sc: '精选奖励' },
  txt_reward_filter_recommended: { en: 'Recommended', tc: '為您推介', sc: '为您推荐' },
  txt_reward_filter_events: { en: 'Events', tc: '活動', sc: '活动' },
  txt_flash_deal: { en: 'Flash Deals', tc: '限時搶購', sc: '限时抢购' },
  txt_flash_deal_button: { en: 'Flash Deals', tc: '限時搶購', sc: '限时抢购' },
  txt_flash_deal_tab: { en: 'Flash Deals', tc: 'Flash Deals', sc: 'Flash Deals' },

  txt_point_cash_search_box_placeholder: {
    en: 'Search for rewards / Brand',
    tc: '搜尋獎賞／品牌',
    sc: '搜索奖励/品牌',
  },
  txt_brand_search_box_placeholder: { en: 'Search for Brand', tc: '搜尋品牌', sc: '搜索品牌' },
  txt_have_inventory_filter_button_label: { en: 'Stock', tc: '有貨', sc: '有货' },
  txt_have_inventory_filter_selection_label: { en: 'Stock', tc: '有貨', sc: '有货' },
  txt_points_high_to_low: {
    en: 'Required Points: High - Low',
    tc: '所需積分：由高至低',
    sc: '所需积分：从高到低',
  },
  txt_points_low_to_high: {
    en: 'Required Points: Low - High',
    tc: '所需積分：由低至高',
    sc: '所需积分：从低到高',
  },
  txt_expiry_date_sorting_label: { en: 'Expiry Date', tc: '到期日', sc: '到期日' },
  txt_latest_redemption_or_purchase_date_sorting_label: {
    en: 'Latest Redemption / Purchase Date',
    tc: '最近換領／購買日期',
    sc: '最近兑换/购买日期',
  },
  txt_brand_category_title: { en: 'Category', tc: '類別', sc: '类别' },

  txt_tire_type_point_cash: { en: 'Point + Cash', tc: '積分 + 現金', sc: '积分 + 现金' },
  txt_tire_type_cash_only: { en: 'Cash', tc: '現金', sc: '现金' },
  txt_tire_type_point_only: { en: 'Point', tc: '積分', sc: '积分' },
  txt_point_cash_reward_free_label: { en: 'Free', tc: '免費', sc: '免费' },
  txt_or: { en: ' or ', tc: ' 或 ', sc: ' 或 ' },
  txt_label_discount_rate_unit: { en: '%OFF', tc: '%OFF', sc: '%OFF' },
  txt_left: { en: '{{value}} Left', tc: '尚餘{{value}}份', sc: '剩余{{value}}份' },
  txt_out_of_stock: { en: 'Out of Stock', tc: '已換罄', sc: '已兑完' },

  txt_no_brand_bookmark_msg: {
    en: 'Go check out the latest brand now!',
    tc: '立即瀏覽最新品牌！',
    sc: '快去看看最新品牌吧！',
  },
  txt_non_participated_mall_brand_empty_list: {
    en: 'Brands are not available\nin non The Vantor by QELO’s \nparticipating malls.',
    tc: '此商場並非 The Vantor 參與商場，\n暫無品牌獎賞。',
    sc: '该商场未加入 The Vantor，\n暂无品牌奖励。',
  },
  txt_non_participated_mall_rewards_empty_list: {
    en: 'Rewards are not available\nin non The Vantor by QELO’s \nparticipating malls.',
    tc: '此商場並非 The Vantor 參與商場，\n暫不設獎賞換領。',
    sc: '该商场未加入 The Vantor，\n暂不支持兑换奖励。',
  },
  txt_reward_api_exception: {
    en: 'Service currently unavailable. Please try again later.',
    tc: '服務暫時未能提供，請稍後再試。',
    sc: '服务暂时无法使用，请稍后再试。',
  },
  txt_shop_not_found: { en: 'Shop Not Found', tc: '找不到商店', sc: '找不到该店铺' },
} satisfies Translations
