import { memo, type ReactElement } from 'react'
import {
  FlatList,
  StyleSheet,
  View,
  type ListRenderItem,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { sideways } from '@/ui/display/sideways'
import { usePieces } from '@/ui/pieces'
import { colors } from '@/ui/theme'
import './rowDragging'

type HorizontalListProps<Item> = {
  data: readonly Item[]
  renderItem: ListRenderItem<Item>
  keyExtractor?: (item: Item, index: number) => string
  style?: StyleProp<ViewStyle>
}

const idAsText = (item: unknown) => String((item as { id?: unknown }).id)

function HorizontalListOnce<Item>({
  data,
  renderItem,
  keyExtractor,
  style,
}: HorizontalListProps<Item>) {
  const [cards, renderCard] = usePieces(data, renderItem)
  return (
    <View style={style}>
      <FlatList
        data={cards}
        renderItem={renderCard}
        {...sideways}
        // Otherwise the first tap after typing in a search field would only close the keyboard.
        keyboardShouldPersistTaps="handled"
        keyExtractor={keyExtractor ?? idAsText}
        ItemSeparatorComponent={Divider}
        style={styles.strip}
        contentContainerStyle={styles.content}
      />
    </View>
  )
}

function Divider() {
  return <View style={styles.divider} />
}

type DrawnInputs = { data: unknown; renderItem: unknown }

/** With thin dividers, from edge to edge. Renders again only when its data or `renderItem` change. */
export const HorizontalList = memo(
  HorizontalListOnce,
  (before: DrawnInputs, after: DrawnInputs) =>
    before.data === after.data && before.renderItem === after.renderItem,
) as <Item>(props: HorizontalListProps<Item>) => ReactElement

/** Room for the shadows of the cards, which the list would cut off. */
const SHADOW = 24

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginVertical: -SHADOW },
  content: { paddingVertical: SHADOW, paddingHorizontal: 16 },
  divider: { width: 1, marginVertical: 16, marginHorizontal: 11, backgroundColor: colors.line },
})
