import { i18n } from '@/core/language/i18n'
import type { CatalogueReward } from '@/features/rewards/featured/RewardListItem'
import { getStockLabelForMallPicker } from '@/features/rewards/rewardUtil/catalogueStock'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'
import { FieldGroup } from '@/ui/fields/FieldGroup'

export const NO_MALL = -1

type RewardMallPickerProps = {
  reward: CatalogueReward
  selectedMall: number
  onChange: (mallId: number) => void
}

export function RewardMallPicker({ reward, selectedMall, onChange }: RewardMallPickerProps) {
  const title = i18n.t('txt_select_mall_picker')
  const noChoice = i18n.t('txt_upload_receipt_please_select_mall')
  return (
    <FieldGroup label={title}>
      <ActionSheetPicker
        prompt={title}
        // The app's selected mall may not offer the reward.
        placeHolder={noChoice}
        icon="place"
        selectedValue={selectedMall}
        onValueChange={onChange}
      >
        {[NO_MALL, ...reward.availableMallIds].map(mallId => (
          <ActionSheetPicker.Item
            key={mallId}
            value={mallId}
            label={
              mallId === NO_MALL
                ? noChoice
                : getStockLabelForMallPicker(mallId, reward.inventory, reward.unlimitedInventory)
            }
          />
        ))}
      </ActionSheetPicker>
    </FieldGroup>
  )
}
