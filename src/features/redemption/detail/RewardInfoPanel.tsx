import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getFormattedDate } from '@/core/values/dates'
import { ALL_MALL } from '@/core/values/mallIds'
import { FlashDealCashPanel } from '@/features/rewards/cards/FlashDealCashPanel'
import { checkHaveEndDate } from '@/features/rewards/pointCashRewardUtil/rewardDates'
import { getPointCashRewardUtilMallPickerDisplayMallIdList } from '@/features/rewards/pointCashRewardUtil/rewardMalls'
import { getDisplayBonusPointsAmount } from '@/features/rewards/pointCashRewardUtil/rewardPrices'
import type {
  PointCashRewardRecord,
  PriceTier,
} from '@/features/rewards/pointCashRewardUtil/rewardRecord'
import { getPointCashRewardMallStockDisplayText } from '@/features/rewards/pointCashRewardUtil/rewardStock'
import {
  POINT_CASH_NAME_FIELD,
  retrieveTextByFieldTagAndType,
} from '@/features/rewards/pointCashRewardUtil/rewardTexts'
import {
  BONUS_POINT_REWARD,
  FLASH_DEAL,
  POINT_AND_CASH_REWARD,
  type RewardType,
} from '@/features/rewards/pointCashRewardUtil/rewardTypes'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { colors } from '@/ui/theme'
import { OnlyPrice } from './PriceOption'
import { RedeemTierPicker } from './RedeemTierPicker'
import { getOwnMallId } from './rewardChoice'

type RewardInfoPanelProps = {
  pointCashReward: PointCashRewardRecord
  rewardType: RewardType
  /** 1 if none is selected. */
  selectedMallId: number
  handleMallPickerOnChange: (mallId: number) => void
  selectedRedeemBonusPointWithCashTier: string
  redeemBonusPointWithCashTierPickerOnChange: (tier: PriceTier) => void
  /** 0 for a guest. */
  memberPointsBalance: number
  isHideBookmarkBtn: boolean
  isItemBookmarked: boolean
  handleBookmarkButtonOnClick: () => void
}

export function RewardInfoPanel({ pointCashReward: reward, ...props }: RewardInfoPanelProps) {
  const name = retrieveTextByFieldTagAndType(reward, POINT_CASH_NAME_FIELD, props.rewardType)
  return (
    <>
      <View style={styles.head}>
        <View style={styles.texts}>
          <AppText look="itemHeading" role="heading">
            {name}
          </AppText>
          {checkHaveEndDate(reward) && (
            <AppText look="note">
              {`${i18n.t('txt_valid_till')} ${getFormattedDate(reward.endDate || reward.eventEnrollEndDate)}`}
            </AppText>
          )}
        </View>
        {!props.isHideBookmarkBtn && (
          <BookmarkButton
            name={name}
            isBookmarked={props.isItemBookmarked}
            onPress={props.handleBookmarkButtonOnClick}
            style={styles.bookmark}
          />
        )}
      </View>
      <View style={styles.line} />
      <Price reward={reward} {...props} />
      {reward.type !== FLASH_DEAL && getOwnMallId(reward) === null && (
        <MallPicker
          reward={reward}
          selectedMallId={props.selectedMallId}
          onChange={props.handleMallPickerOnChange}
        />
      )}
      {Boolean(reward.description) && (
        <HtmlContentView content={reward.description} zoomable={false} />
      )}
    </>
  )
}

type PriceProps = { reward: PointCashRewardRecord } & Pick<
  RewardInfoPanelProps,
  | 'selectedRedeemBonusPointWithCashTier'
  | 'redeemBonusPointWithCashTierPickerOnChange'
  | 'memberPointsBalance'
>

function Price({ reward, memberPointsBalance, ...choice }: PriceProps) {
  switch (reward.type) {
    case POINT_AND_CASH_REWARD:
      return (
        <FieldGroup label={i18n.t('txt_reward_redeem_option')}>
          <RedeemTierPicker
            {...choice}
            redeemBonusPointsWithCash={reward.redeemBonusPointsWithCash ?? []}
            memberPointsBalance={memberPointsBalance}
          />
        </FieldGroup>
      )
    case BONUS_POINT_REWARD:
      return (
        <OnlyPrice
          points={getDisplayBonusPointsAmount(reward) ?? 0}
          balance={memberPointsBalance}
        />
      )
    case FLASH_DEAL:
      return <FlashDealCashPanel redeemWithCash={reward.redeemWithCash} />
    default:
      return null
  }
}

type MallPickerProps = {
  reward: PointCashRewardRecord
  selectedMallId: number
  onChange: (mallId: number) => void
}

function MallPicker({ reward, selectedMallId, onChange }: MallPickerProps) {
  const noChoice = i18n.t('txt_upload_receipt_please_select_mall')
  return (
    <FieldGroup label={i18n.t('txt_pickup_venue')}>
      <ActionSheetPicker
        prompt={i18n.t('txt_pickup_venue')}
        // The app's selected mall may not offer the reward.
        placeHolder={noChoice}
        icon="place"
        selectedValue={selectedMallId}
        onValueChange={onChange}
      >
        {getPointCashRewardUtilMallPickerDisplayMallIdList(reward).map(mallId => (
          <ActionSheetPicker.Item
            key={mallId}
            value={mallId}
            label={
              mallId === ALL_MALL
                ? noChoice
                : getPointCashRewardMallStockDisplayText(reward, mallId)
            }
          />
        ))}
      </ActionSheetPicker>
    </FieldGroup>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  texts: { flex: 1, gap: 4 },
  bookmark: { position: 'relative', right: 0, bottom: 0, width: 40, height: 40 },
  line: { height: 1, backgroundColor: colors.line },
})
