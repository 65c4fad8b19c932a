import type { ImageSourcePropType as Picture } from 'react-native'
import type { TextKey } from '@/core/language/i18n'

type Bubble = {
  label: TextKey
  picture: Picture
  /** The prop that hides the bubble. */
  flag: string
  /** Limits the bubble to all malls or to a single one. */
  only?: 'allMalls' | 'oneMall'
  /** Needs the mall's live status. */
  isLive?: boolean
}

/** The app's own bubbles, in their order. */
export const quickLinkBubbles = [
  {
    label: 'more_queue',
    picture: require('@/assets/images/icon_shortcuts_Queue.png') as Picture,
    flag: 'showQueue',
  },
  {
    label: 'more_parking',
    picture: require('@/assets/images/icon_shortcuts_Parking.png') as Picture,
    flag: 'showParking',
    only: 'allMalls',
  },
  {
    label: 'more_pickup',
    picture: require('@/assets/images/icon_shortcuts_pickup.png') as Picture,
    flag: 'showPickup',
    only: 'oneMall',
  },
  {
    label: 'more_booking',
    picture: require('@/assets/images/icon_shortcuts_Booking.png') as Picture,
    flag: 'showBooking',
    only: 'oneMall',
  },
  {
    label: 'more_directory',
    picture: require('@/assets/images/icon_shortcuts_Shop_Directory.png') as Picture,
    flag: 'showShopDir',
    only: 'oneMall',
  },
  {
    label: 'txt_toilet_nursery_room',
    picture: require('@/assets/images/icon_shortcuts_washroom.png') as Picture,
    flag: 'showToiletNR',
    isLive: true,
  },
  {
    label: 'txt_information_center_bubble',
    picture: require('@/assets/images/icon_shortcuts_ccc.png') as Picture,
    flag: 'showIC',
    isLive: true,
  },
] as const satisfies Bubble[]

export type QuickLinkName = (typeof quickLinkBubbles)[number]['label']
export type QuickLinkFlags = { [Flag in (typeof quickLinkBubbles)[number]['flag']]?: boolean }
