import { ScrollView, StyleSheet } from 'react-native'
import type { ShopRewardRow } from '../records/shopRewardRows'
import { ShopRewardItem, type ShopRewardItemProps } from './ShopRewardItem'

type ShopRewardStripProps = Omit<ShopRewardItemProps, 'item'> & {
  rewards: readonly ShopRewardRow[] | null | undefined
}

/** The rewards of a shop side by side; nothing where it has none. */
export function ShopRewardStrip({ rewards, ...place }: ShopRewardStripProps) {
  if (!rewards?.length) return null
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {rewards.map(reward => (
        <ShopRewardItem key={reward.id} item={reward} {...place} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Browsers would else draw each strip as a layer of its own, and lists with many of them drop frames.
  strip: { flexGrow: 0, transform: [{ translateX: 0 }] },
  content: { gap: 8, paddingHorizontal: 16 },
})
