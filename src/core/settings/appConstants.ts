export const LANG_EN = 'en'
export const LANG_SC = 'sc'
export const LANG_TC = 'tc'

// Lists, tabs and paging
export const FIRST_TAB_INDEX = 0
export const SECOND_TAB_INDEX = 1
export const MY_EVENT_TAB_INDEX = 2
export const POINT_CASH_MY_GIFT_WALLET_TAB_INDEX = 3
export const FIRST_RESULT = 0
export const SECOND_RESULT = 1
export const START_PAGE_INDEX = 1
export const JUMP_PAGE_STEP = 1
export const ITEM_PRE_PAGE = 6
export const NEAR_BY_ITEM_PRE_PAGE = 1
export const LIST_COLUMNS = 2
export const BRAND_LIST_COLUMNS = 3
/** How far from its end, in visible lengths, a list asks for its next page. */
export const ON_END_REACT_THRESHOLD = 0.5

// Rewards
/** The mall of an object that is valid in several malls. */
export const MASTER_LEVEL_MALL_ID = 0
export const FIRST_TIER = '1'
export const INIT_QUANTITY = 1
export const MAX_QUANTITY = 99
export const DEFAULT_SLIDER_STEP = 100
export const DEFAULT_POINT_SLIDER_MIN_VALUE = 0
export const DEFAULT_POINT_SLIDER_MAX_VALUE = 100_000
/** Milliseconds between the confirming tap and the redemption request. */
export const SAVE_DELAY_TIME = 500

// Sort and filter ids
export const ORDER_BY_CLOSEST_DATE = 'ORDER_BY_CLOSEST_DATE'
export const ORDER_BY_START_DATE = 'ORDER_BY_START_DATE'
export const ORDER_BY_END_DATE = 'ORDER_BY_END_DATE'
export const ORDER_BY_REQUIRED_BONUS_POINT = 'ORDER_BY_REQUIRED_BONUS_POINT'
export const ORDER_BY_REDEMPTION_OR_PURCHASE_DATE = 'ORDER_BY_REDEMPTION_OR_PURCHASE_DATE'
export const ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC = 'ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_ASC'
export const ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC = 'ORDER_BY_REDEMPTION_OR_PURCHASE_DATE_DESC'
export const ORDER_BY_EXPIRE_DATE = 'ORDER_BY_EXPIRE_DATE'
export const ORDER_BY_EXPIRE_DATE_ASC = 'ORDER_BY_EXPIRE_DATE_ASC'
export const ORDER_BY_EXPIRE_DATE_DESC = 'ORDER_BY_EXPIRE_DATE_DESC'
export const FILTER_IS_CANCELLED = 'FILTER_IS_CANCELLED'
export const FILTER_NO_USED_OR_COLLECTED = 'FILTER_NO_USED_OR_COLLECTED'
export const FILTER_IS_EXPIRED = 'FILTER_IS_EXPIRED'
export const FILTER_IS_USED_OR_COLLECTED = 'FILTER_IS_USED_OR_COLLECTED'

// Stored flags, biometrics and the platform
export const ASYNC_STORAGE_TRUE = 'true'
export const ASYNC_STORAGE_FALSE = 'false'
export const BIOMETRY_IS_ENABLE = 'true'
export const BIOMETRY_TYPE_FACE_ID = 'FaceID'
export const BIOMETRY_NOT_AVAILABLE = 'NOT_AVAILABLE'
export const BIOMETRY_NOT_ENROLLED = 'NOT_ENROLLED'
export const DEVICE_TYPE_IOS = 'ios'

// Services and payments
export const VIP_RESPONSE_SUCCESS_STATUS_CODE = 'S000'
export const PC_OCTOPUS = 'octopus'
export const PC_WECHAT = 'wechat'
/** The storage key that tells what the WeChat payment under way is for. */
export const WECHAT_PAYMENT = 'wechat_pay'
export const WECHAT_PAYMENT_TYPE_PARKING = 'wechat_pay_parking'
export const WECHAT_PAYMENT_TYPE_POINTCASH = 'wechat_pay_pointcash'
export const WECHAT_PAYMENT_TYPE_COMMON = 'wechat_pay_common'
