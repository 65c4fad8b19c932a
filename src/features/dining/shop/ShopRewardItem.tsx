import { useNavigation } from '@react-navigation/native'
import { NavigationService } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { getMemberId } from '@/core/session/session'
import { RewardPrice } from '@/features/rewards/cards/RewardPrice'
import {
  E_COUPON_REWARD,
  FLASH_DEAL,
  GIFT_REWARD,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { PictureCard } from '@/ui/cards/PictureCard'
import { DINING_BOOK_TABLE, DINING_DIRECTORY, type DiningType } from '../diningTypes'
import type { ShopRewardRow } from '../records/shopRewardRows'
import { openFlashDeal } from './openFlashDeal'

const eventsByPlace = {
  MyRecordBookTableItem: 'myrecord_booking_reward',
  MyRecordTicketItem: 'myrecord_queue_reward',
  DirectoryDetail: 'directory_details_reward',
  BookmarkList: 'mybookmark_reward',
}

const eventsByList: { [List in DiningType]?: string } = {
  [DINING_BOOK_TABLE]: 'booking_reward',
  [DINING_DIRECTORY]: 'directory_reward',
}

export type ShopRewardItemProps = {
  item: ShopRewardRow
  diningType: DiningType
  /** The page or row where the card stands, for the reports. */
  routeComponentName: keyof typeof eventsByPlace | 'VittlyItem'
  /** An additional report of the page. */
  logAdobeTrack?: (memberId: string, reward: ShopRewardRow) => void
}

export function ShopRewardItem({
  item,
  diningType,
  routeComponentName,
  logAdobeTrack,
}: ShopRewardItemProps) {
  const navigation = useNavigation()
  function open() {
    const memberId = String(getMemberId())
    logAdobeTrack?.(memberId, item)
    const event =
      routeComponentName === 'VittlyItem'
        ? (eventsByList[diningType] ?? 'queue_reward')
        : eventsByPlace[routeComponentName]
    FirebaseService.logEvent(event, `${memberId}_${item.id}_${item.couponType}`)
    if (item.couponType !== FLASH_DEAL) return openReward(item)
    // Another page may have opened since the tap.
    openFlashDeal(() => navigation.isFocused() && openReward(item))
  }
  return (
    <PictureCard isSmall picture={item.image} title={item.name} onPress={open}>
      <RewardPrice reward={{ ...item, type: item.couponType }} isSmall />
    </PictureCard>
  )
}

function openReward(item: ShopRewardRow) {
  const rewardType = item.couponId ? E_COUPON_REWARD : GIFT_REWARD
  NavigationService.open('PointCashRewardDetail', {
    pointCashReward: { ...item, rewardId: item.id, rewardType },
    rewardType,
    listed: { picture: item.image, name: item.name, hasBrand: Boolean(item.brandId) },
    handlePointCashRewardDetailLeftButtonOnPress: NavigationService.goBack,
  })
}
