import { useRecords } from '@/core/database/useRecords'
import { i18n } from '@/core/language/i18n'
import { getFormattedDate } from '@/core/values/dates'
import { getAvailableMallDisplayText } from '@/features/malls/records/mallDisplay'
import { PointCashTierPanel } from '@/features/rewards/cards/PointCashTierPanel'
import { PointCashRewardService } from '@/features/rewards/catalogue/pointCashRewardService'
import { getPointCashRewardId } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import { getStockNote } from '@/features/rewards/pointCashRewardUtil/rewardStock'
import {
  BONUS_POINT_REWARD,
  POINT_AND_CASH_REWARD,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import {
  isECouponAvailableForAll,
  isRewardOutOfStock,
} from '@/features/rewards/rewardUtil/catalogueStock'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { PictureTile } from '@/ui/cards/PictureTile'
import { Price } from '@/ui/cards/Price'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'

export type CatalogueReward = Extract<CatalogueObject, { rewardId: string }>

type RewardListItemProps = {
  item: CatalogueReward
  onPressItem: (item: CatalogueReward, isFeaturedReward: boolean) => void
  onToggleBookmark: (item: CatalogueReward) => void
  isFeaturedReward: boolean
}

export function RewardListItem({
  item,
  onPressItem,
  onToggleBookmark,
  isFeaturedReward,
}: RewardListItemProps) {
  const isBookmarked = useRecords(() =>
    PointCashRewardService.checkPointCashRewardIsBookmarked(getPointCashRewardId(item)),
  )
  const { mallId, availableMallIds, availableAtNumberOfMalls, validTill } = item
  return (
    <PictureTile
      picture={item.image}
      {...getTag(item)}
      isBookmarked={isBookmarked}
      onBookmark={() => onToggleBookmark(item)}
      onPress={() => onPressItem(item, isFeaturedReward)}
      above={
        <PlaceLine
          text={getAvailableMallDisplayText(mallId, availableMallIds, availableAtNumberOfMalls)}
        />
      }
      title={item.title ?? ''}
    >
      <RewardPrice item={item} />
      {validTill && !isECouponAvailableForAll(item) && (
        <AppText look="note">{`${i18n.t('txt_valid_till')}  ${getFormattedDate(validTill)}`}</AppText>
      )}
    </PictureTile>
  )
}

function getTag({ totalInventory, unlimitedInventory }: CatalogueReward) {
  if (totalInventory == null || unlimitedInventory) return null
  const tagColor = isRewardOutOfStock(totalInventory) ? 'ink' : 'gold'
  return { tag: getStockNote(totalInventory), tagColor } as const
}

function RewardPrice({ item }: { item: CatalogueReward }) {
  const wayOfPaying = item.redeemType || item.type
  if (wayOfPaying === BONUS_POINT_REWARD) {
    return <Price text={`${item.point} ${i18n.t('txt_pts')}`.trim()} />
  }
  return wayOfPaying === POINT_AND_CASH_REWARD ? (
    <PointCashTierPanel pointCashReward={item} />
  ) : null
}
