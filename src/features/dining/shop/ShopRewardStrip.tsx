import { useState } from 'react'
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { SMALL_CARD_WIDTH } from '@/ui/cards/PictureCard'
import { sideways } from '@/ui/display/sideways'
import { mapPieces } from '@/ui/pieces'
import type { ShopRewardRow } from '../records/shopRewardRows'
import { ShopRewardItem, type ShopRewardItemProps } from './ShopRewardItem'

type ShopRewardStripProps = Omit<ShopRewardItemProps, 'item'> & {
  rewards: readonly ShopRewardRow[] | null | undefined
  style?: StyleProp<ViewStyle>
}

export function ShopRewardStrip({ rewards, style, ...place }: ShopRewardStripProps) {
  // Until the strip is scrolled, only the visible rewards are rendered, as long lists would scroll slowly.
  const [isMoved, setIsMoved] = useState(false)
  const countInView = Math.ceil(useScreenWidth() / SMALL_CARD_WIDTH)
  if (!rewards?.length) return null
  const shown = isMoved ? rewards : rewards.slice(0, countInView)
  return (
    <ScrollView
      {...sideways}
      onScroll={isMoved ? undefined : () => setIsMoved(true)}
      scrollEventThrottle={16}
      style={[styles.strip, style]}
      contentContainerStyle={styles.content}
    >
      {mapPieces(shown, reward => (
        <ShopRewardItem key={reward.id} item={reward} {...place} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Otherwise browsers would draw each strip as a separate layer, which makes long lists slow.
  strip: { flexGrow: 0, transform: [{ translateX: 0 }] },
  content: { gap: 8, paddingHorizontal: 16 },
})
