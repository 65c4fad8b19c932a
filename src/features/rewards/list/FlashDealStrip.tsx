import { StyleSheet, View } from 'react-native'
import { Path, Svg } from '@/ui/display/svg'
import { colors } from '@/ui/theme'
import { openFlashDealPage } from '../flashDealUtil/flashDealPage'
import { RewardSectionHeader } from './RewardSectionHeader'

/** A link to the flash deals, shown while they are running. */
export function FlashDealStrip() {
  return (
    <View style={styles.strip}>
      <Svg width={200} height={HEIGHT} aria-hidden style={styles.light}>
        <Path d="M82 0h43l29 60h-43z" fill={colors.surface} fillOpacity={0.55} />
        <Path d="M143 0h24l28 60h-24z" fill={colors.surface} fillOpacity={0.42} />
      </Svg>
      <RewardSectionHeader
        headerTitle="txt_flash_deal"
        gaType="flash_deal"
        onViewMore={() => void openFlashDealPage()}
      />
    </View>
  )
}

const HEIGHT = 60

const styles = StyleSheet.create({
  strip: { minHeight: HEIGHT, marginBottom: 16, backgroundColor: colors.tint },
  light: { position: 'absolute' },
})
