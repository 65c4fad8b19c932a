import { StyleSheet } from 'react-native'
import { Card } from '@/ui/display/Card'
import { openFlashDealPage } from '../flashDealUtil/flashDealPage'
import { RewardSectionHeader } from './RewardSectionHeader'

/** A link to the flash deals, on a card of its own, as the rewards below are others. */
export const FlashDealStrip = () => (
  <Card style={styles.card}>
    <RewardSectionHeader
      headerTitle="txt_flash_deal"
      gaType="flash_deal"
      onViewMore={() => void openFlashDealPage()}
    />
  </Card>
)

const styles = StyleSheet.create({ card: { marginHorizontal: 7, marginBottom: 20 } })
