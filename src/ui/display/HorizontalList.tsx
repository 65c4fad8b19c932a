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
import { colors } from '@/ui/theme'

type HorizontalListProps<Item> = {
  data: readonly Item[]
  renderItem: ListRenderItem<Item>
  keyExtractor?: (item: Item, index: number) => string
  style?: StyleProp<ViewStyle>
}

const idAsText = (item: unknown) => String((item as { id?: unknown }).id)

function HorizontalListOnce<Item>({ keyExtractor, ...rest }: HorizontalListProps<Item>) {
  const language = useLanguage()
  return (
    <FlatList
      {...rest}
      extraData={language}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyExtractor={keyExtractor ?? idAsText}
      ItemSeparatorComponent={Divider}
    />
  )
}

function Divider() {
  return <View style={styles.divider} />
}

type DrawnInputs = { data: unknown; renderItem: unknown }

/** A sideways list with thin dividers. It draws again only when its data or their drawing change. */
export const HorizontalList = memo(
  HorizontalListOnce,
  (before: DrawnInputs, after: DrawnInputs) =>
    before.data === after.data && before.renderItem === after.renderItem,
) as <Item>(props: HorizontalListProps<Item>) => ReactElement

const styles = StyleSheet.create({
  divider: { width: 1, marginVertical: 16, marginHorizontal: 11, backgroundColor: colors.line },
})
