import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useRecords } from '@/core/database/useRecords'
import { i18n } from '@/core/language/i18n'
import { openLink } from '@/core/links/openLink'
import type { RouteParams, ScreenProps } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { urls } from '@/core/requests/urls'
import { findLogin, getMemberId } from '@/core/session/session'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { getFormattedDate } from '@/core/values/dates'
import { ALL_MALL } from '@/core/values/mallIds'
import { whenInFront } from '@/core/whenInFront'
import { openRoute } from '@/features/cards/gateway/paymentFinishRedirect'
import { getAvailableMallDisplayText } from '@/features/malls/records/mallDisplay'
import { INIT_QUANTITY, MAX_QUANTITY } from '@/features/redemption/detail/rewardChoice'
import { RewardPicture } from '@/features/redemption/detail/RewardPicture'
import { RewardTerms } from '@/features/redemption/detail/RewardTerms'
import { PointCashRewardService } from '@/features/rewards/catalogue/pointCashRewardService'
import { rewardBookmarkDBHelper } from '@/features/rewards/catalogue/rewardBookmarkDBHelper'
import { rewardsActions } from '@/features/rewards/catalogue/rewardsActions'
import type { CatalogueReward } from '@/features/rewards/featured/RewardListItem'
import { getPointCashRewardId } from '@/features/rewards/pointCashRewardUtil/rewardKinds'
import {
  getGiftStockCountForAllMall,
  getIndividualMallGiftStockCount,
  getRewardRedemptionMallId,
  isECouponAvailableForAll,
  isMallPickerVisible,
  isRewardOutOfStock,
} from '@/features/rewards/rewardUtil/catalogueStock'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { Price } from '@/ui/cards/Price'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { AppText } from '@/ui/display/AppText'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { Button, TextButton } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { PlaceLine } from '@/ui/display/ListRow'
import { ShareButton } from '@/ui/display/ShareButton'
import { QuantityStepper } from '@/ui/fields/QuantityStepper'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { colors } from '@/ui/theme'
import { NO_MALL, RewardMallPicker } from './RewardMallPicker'

declare module '@/core/navigation' {
  interface RouteParams {
    RewardDetail: {
      reward: CatalogueReward
      /** The stock of all malls; calculated if it is not given. */
      currentAllStock?: number
      isFlashDeal?: boolean
      /** The page to open after this one is closed, and after a redemption. */
      backTo?: RouteName
    }
  }
}

/** The initial mall: the app's selected one, if possible. */
function getFirstMall(reward: CatalogueReward, headerMall: number): number {
  const { availableAtNumberOfMalls, availableMallIds, unlimitedInventory } = reward
  // A mall without the reward is shown as sold out, which is not possible for an unlimited reward.
  const isOffered = !unlimitedInventory || availableMallIds.includes(headerMall)
  const isChosen = headerMall !== ALL_MALL && isOffered
  if (isMallPickerVisible(availableAtNumberOfMalls) && !isChosen) return NO_MALL
  return getRewardRedemptionMallId(reward, headerMall)
}

/** A reward of the older catalogue, which links still open. */
export function RewardDetailScreen({ navigation, route }: ScreenProps<'RewardDetail'>) {
  const { reward, isFlashDeal = false, backTo } = route.params
  const { currentAllStock = getGiftStockCountForAllMall(reward, ALL_MALL) } = route.params
  const { rewardId, title = '', desc, tnc, inventory } = reward
  const dialogs = useDialogs()
  const dispatch = useAppDispatch()
  const headerMall = useAppSelector(state => state.details.selectedMall)
  const [selectedMall, setSelectedMall] = useState(() => getFirstMall(reward, headerMall))
  const [quantity, setQuantity] = useState(INIT_QUANTITY)
  const isBookmarked = useRecords(() =>
    PointCashRewardService.checkPointCashRewardIsBookmarked(getPointCashRewardId(reward)),
  )
  useEffect(() => FirebaseService.logEvent('HOME_feature_rewardmore', getMemberId()), [])

  const stock =
    selectedMall === NO_MALL
      ? currentAllStock
      : getIndividualMallGiftStockCount(inventory, selectedMall)
  const isOutOfStock = isRewardOutOfStock(stock, reward.unlimitedInventory)

  function leave() {
    navigation.goBack()
    if (backTo) openRoute(backTo)
  }

  const [startRedeem] = useSingleRun(async () => {
    if (selectedMall === NO_MALL) return void dialogs.alert(i18n.t('txt_select_mall'))
    const redeemParams: RouteParams['RedeemConfirm'] = {
      reward,
      quantity,
      selectedMall,
      pointsDeducted: Number(reward.point) * quantity,
      mallName: rewardBookmarkDBHelper.getMallName(selectedMall),
      backTo,
    }
    const loginToken = await findLogin()
    await whenInFront(navigation)
    if (loginToken) return navigation.navigate('RedeemConfirm', redeemParams)
    navigation.navigate('Login', {
      nextRouteToReplace: 'RedeemConfirm',
      nextRouteParams: redeemParams,
    })
  })

  return (
    <TitledScreen
      title={i18n.t('txt_tab_rewards')}
      keepsCase
      onBack={leave}
      corner={
        !isFlashDeal && (
          <ShareButton message={`${title}\n${urls.shareUrl}rewards/${reward.mallId}/${rewardId}`} />
        )
      }
      foot={
        <FootBar>
          <Button
            label={i18n.t(isOutOfStock ? 'txt_out_of_stock' : 'txt_redeem')}
            isDisabled={isOutOfStock}
            onPress={() => void startRedeem()}
          />
        </FootBar>
      }
    >
      <ScrollView>
        <View>
          <RewardPicture image={reward.image} label={title} />
          <BookmarkButton
            name={title}
            isBookmarked={isBookmarked}
            onPress={() => dispatch(rewardsActions.toggleBookmark(reward))}
            style={styles.bookmark}
          />
        </View>
        <View style={styles.page}>
          <View style={styles.price}>
            <View style={styles.column}>
              <Price text={`${reward.point} ${i18n.t('txt_pts')}`} isHeadline />
              <PlaceLine
                text={getAvailableMallDisplayText(
                  reward.mallId,
                  reward.availableMallIds,
                  reward.availableAtNumberOfMalls,
                )}
              />
            </View>
            {isOutOfStock ? (
              <AppText look="button" style={[styles.column, styles.outOfStock]}>
                {i18n.t('txt_out_of_stock').toUpperCase()}
              </AppText>
            ) : (
              <QuantityStepper
                value={quantity}
                min={INIT_QUANTITY}
                max={MAX_QUANTITY}
                onIncrease={setQuantity}
                onDecrease={setQuantity}
                style={styles.column}
              />
            )}
          </View>
          {isMallPickerVisible(reward.availableAtNumberOfMalls) && (
            <RewardMallPicker
              reward={reward}
              selectedMall={selectedMall}
              onChange={setSelectedMall}
            />
          )}
          <View style={styles.line} />
          <View style={styles.head}>
            <AppText look="itemHeading" role="heading">
              {title}
            </AppText>
            {!isECouponAvailableForAll(reward) && (
              <View style={styles.facts}>
                {Boolean(reward.validTill) && (
                  <AppText look="note">
                    {`${i18n.t('txt_valid_till')}  ${getFormattedDate(reward.validTill)}`}
                  </AppText>
                )}
                {currentAllStock > 0 && (
                  <AppText look="note">
                    {i18n.t('txt_current_all_stock', { value: currentAllStock })}
                  </AppText>
                )}
              </View>
            )}
          </View>
          {Boolean(desc) && <HtmlContentView content={desc} zoomable={false} />}
          <RewardTerms terms={tnc}>
            {isECouponAvailableForAll(reward) && (
              <TextButton
                label={i18n.t('txt_merchant_acceptance_cta')}
                onPress={() => void openLink(i18n.t('txt_merchant_acceptance_link'))}
              />
            )}
          </RewardTerms>
        </View>
      </ScrollView>
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  bookmark: { right: 16, bottom: 12, width: 44, height: 44 },
  page: { gap: 20, padding: 16, paddingBottom: 30 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  column: { flex: 1 },
  outOfStock: { textAlign: 'center', color: colors.warning },
  line: { height: 1, backgroundColor: colors.line },
  head: { gap: 4 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 16 },
})
