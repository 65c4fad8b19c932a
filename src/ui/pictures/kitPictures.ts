import type { ImageSourcePropType } from 'react-native'

/** Pictures that only one component of the kit uses; the others are in the image tables. */
export const kitPictures = {
  bookmark: require('@/assets/images/img_bookmark.png') as ImageSourcePropType,
  error: require('@/assets/images/icon_error.png') as ImageSourcePropType,
  inbox: require('@/assets/images/more_message_icon.png') as ImageSourcePropType,
  pointDollar: require('@/assets/images/icon_cash_dollar.png') as ImageSourcePropType,
  profile: require('@/assets/images/icon_profile.png') as ImageSourcePropType,
  qrCode: require('@/assets/images/icon_qrcode.png') as ImageSourcePropType,
  success: require('@/assets/images/icon_success.png') as ImageSourcePropType,
  share: require('@/assets/images/icon_share.png') as ImageSourcePropType,
}
