import { memo, type ReactElement } from 'react'
import {
  FlatList,
  StyleSheet,
  View,
  type ListRenderItem,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { useLanguage } from '@/core/language/useLanguage'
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
  const language = useLanguage()
  const [cards, renderCard] = usePieces(data, renderItem)
  return (
    <View style={style}>
      <FlatList
        data={cards}
        renderItem={renderCard}
        extraData={language}
        horizontal
        showsHorizontalScrollIndicator={false}
        // Or the first tap after typing in a search above would only close the keyboard.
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

/**
 * A sideways list with thin dividers, which reaches from edge to edge of the screen. It draws again
 * only when its data or their drawing change.
 */
export const HorizontalList = memo(
  HorizontalListOnce,
  (before: DrawnInputs, after: DrawnInputs) =>
    before.data === after.data && before.renderItem === after.renderItem,
) as <Item>(props: HorizontalListProps<Item>) => ReactElement

/** The strip cuts off what leaves it, and cards have their shadows there. */
const SHADOW = 24

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginVertical: -SHADOW },
  content: { paddingVertical: SHADOW, paddingHorizontal: 16 },
  divider: { width: 1, marginVertical: 16, marginHorizontal: 11, backgroundColor: colors.line },
})
