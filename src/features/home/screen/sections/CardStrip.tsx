import { useMemo } from 'react'
import { type ListRenderItem, StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { getFiveItems } from '@/features/home/tabs/FeedSection'
import { HorizontalList } from '@/ui/display/HorizontalList'
import { Spinner } from '@/ui/display/Spinner'

type CardStripProps<Item> = {
  /** Null while they are on their way. */
  items: readonly Item[] | null
  renderItem: ListRenderItem<Item>
  /** Of the cards, in parts of the screen's width. */
  pictureHeight: number
  /** Of what usually stands under the pictures. */
  textHeight: number
}

/**
 * The first cards of a section. Their place is kept free until they have come: what is below would else
 * move under the finger.
 */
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
