import { useMemo } from 'react'
import { type ListRenderItem, StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { getFiveItems } from '@/features/home/tabs/FeedSection'
import { HorizontalList } from '@/ui/display/HorizontalList'
import { Spinner } from '@/ui/display/Spinner'

type CardStripProps<Item> = {
  /** Null while they are being loaded. */
  items: readonly Item[] | null
  renderItem: ListRenderItem<Item>
  /** The height of the pictures, as a fraction of the screen's width. */
  pictureHeight: number
  /** The usual height of the texts below the pictures. */
  textHeight: number
}

/** The space is there before the cards; otherwise everything below would move under the finger. */
export function CardStrip<Item>({
  items,
  renderItem,
  pictureHeight,
  textHeight,
}: CardStripProps<Item>) {
  const height = useScreenWidth() * pictureHeight + textHeight
  const shown = useMemo(() => items && getFiveItems(items), [items])
  if (shown) {
    return (
      <HorizontalList
        data={shown}
        renderItem={renderItem}
        keyExtractor={(_item, index) => String(index)}
      />
    )
  }
  return (
    <View style={[styles.place, { height }]}>
      <Spinner />
    </View>
  )
}

const styles = StyleSheet.create({ place: { alignItems: 'center', justifyContent: 'center' } })
