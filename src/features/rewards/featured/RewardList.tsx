import { type ReactElement, useCallback, useMemo } from 'react'
import { type ListRenderItem, StyleSheet } from 'react-native'
import { NavigationService } from '@/core/navigation'
import { trackClick } from '@/core/reports/tracking'
import { getBookmarkId } from '@/features/rewards/catalogue/rewardBookmarkDBHelper'
import { getPointCashRewardTypeByPointCashRewardIdForLog as getTypeForLog } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import type { CatalogueObject } from '@/features/rewards/rewardUtil/createRewardObjs'
import { LoadedList } from '@/ui/lists/LoadedList'
import { ITEM_PRE_PAGE, JUMP_PAGE_STEP, LIST_COLUMNS } from '@/ui/lists/paging'
import { type CatalogueEvent, PremiumEventListItem } from './PremiumEventListItem'
import { type CatalogueReward, RewardListItem } from './RewardListItem'

type RewardListProps = {
  rewards: readonly CatalogueObject[]
  isLoading: boolean
  error: unknown
  /** The number of pages to show, with six rewards each. */
  pageIndex: number
  handleUpdatePageAction: (page: number) => void
  refreshRewards: () => void
  toggleBookmark: (reward: CatalogueReward) => void
  toggleEventBookmark: (event: CatalogueEvent) => void
  isFeaturedReward?: boolean
  /** Shown where there are none. */
  children: ReactElement
}

const isEvent = (item: CatalogueObject): item is CatalogueEvent => !('rewardId' in item)

/** Rewards and events of the older catalogue in two columns. */
export function RewardList({
  rewards,
  isLoading,
  error,
  pageIndex,
  handleUpdatePageAction,
  refreshRewards,
  toggleBookmark,
  toggleEventBookmark,
  isFeaturedReward = false,
  children,
}: RewardListProps) {
  const shownCount = pageIndex * ITEM_PRE_PAGE
  const shown = useMemo(() => rewards.slice(0, shownCount), [rewards, shownCount])

  const onToggleBookmark = useCallback(
    (item: CatalogueObject) => {
      reportBookmark(item, isFeaturedReward)
      if (isEvent(item)) toggleEventBookmark(item)
      else toggleBookmark(item)
    },
    [toggleBookmark, toggleEventBookmark, isFeaturedReward],
  )
  const renderItem: ListRenderItem<CatalogueObject> = ({ item }) =>
    isEvent(item) ? (
      <PremiumEventListItem
        event={item}
        onPressEvent={openEvent}
        onToggleBookmark={onToggleBookmark}
      />
    ) : (
      <RewardListItem
        item={item}
        onPressItem={openReward}
        onToggleBookmark={onToggleBookmark}
        isFeaturedReward={isFeaturedReward}
      />
    )

  return (
    <LoadedList
      headRoom={12}
      data={shown}
      renderItem={renderItem}
      keyExtractor={({ id }) => id}
      numColumns={LIST_COLUMNS}
      columnWrapperStyle={styles.row}
      isLoading={isLoading}
      error={error}
      onRefresh={refreshRewards}
      onLoadMore={
        shownCount < rewards.length
          ? () => handleUpdatePageAction(pageIndex + JUMP_PAGE_STEP)
          : undefined
      }
      ListEmptyComponent={children}
    />
  )
}

function openReward(item: CatalogueReward, isFeaturedReward: boolean) {
  NavigationService.open('PointCashRewardDetail', {
    pointCashReward: item,
    rewardType: item.rewardType,
    listed: { picture: item.image, name: item.title ?? '', hasBrand: Boolean(item.brandId) },
    handlePointCashRewardDetailLeftButtonOnPress: NavigationService.goBack,
    isFeaturedReward,
  })
}

const openEvent = (event: CatalogueEvent) =>
  NavigationService.navigate('PremiumEventDetail', { event })

/** Reported when a bookmark is set, and also when it is removed. */
function reportBookmark(item: CatalogueObject, isFeaturedReward: boolean) {
  const id = getBookmarkId(item)
  const reward = isEvent(item) ? { title: item.name } : item
  const { title, categoryId, giftCategoryName } = reward as Partial<CatalogueReward>
  trackClick('reward_bookmark_click', {
    'action.event': 'add_bookmark',
    'rewards.rewardType': getTypeForLog(id),
    'rewards.rewardID': id,
    'rewards.rewardName': title,
    featureCategoryID: categoryId,
    featureCategory: giftCategoryName,
    'rewards.featuredReward': isFeaturedReward ? 'Y' : 'N',
  })
}

const styles = StyleSheet.create({ row: { gap: 13, marginBottom: 28, paddingHorizontal: 7 } })
