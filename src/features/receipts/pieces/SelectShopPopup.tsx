import { useEffect, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { MemberShop } from '@/core/member/memberReplies'
import { AppText } from '@/ui/display/AppText'
import { CloseButton } from '@/ui/display/Button'
import { EmptyView } from '@/ui/display/EmptyView'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { SearchField } from '@/ui/fields/SearchField'
import { PageCover } from '@/ui/overlays/PageCover'
import { colors } from '@/ui/theme'

type Shop = Pick<MemberShop, 'shopId' | 'shopName'>

type SelectShopPopupProps<Item extends Shop> = {
  /** Only read when the pop-up opens. */
  items: readonly Item[]
  selectedItem?: Shop | null
  handleSelectItem: (shop: Item) => void
  handleCloseButtonPress: () => void
  placeholder?: string
}

const SEARCH_DELAY = 200

/** Lets the member search for a shop by its name. It covers its parent. */
export function SelectShopPopup<Item extends Shop>({
  items,
  selectedItem,
  handleSelectItem,
  handleCloseButtonPress,
  placeholder = '',
}: SelectShopPopupProps<Item>) {
  const [shops] = useState(items)
  const [text, setText] = useState('')
  const [keyword, setKeyword] = useState('')
  useEffect(() => {
    const timeout = setTimeout(() => setKeyword(text), SEARCH_DELAY)
    return () => clearTimeout(timeout)
  }, [text])

  const found = shops.filter(shop => shop.shopName.toLowerCase().includes(keyword.toLowerCase()))
  return (
    <PageCover onBack={handleCloseButtonPress} style={styles.cover}>
      <View style={styles.head}>
        <AppText look="groupLabel" role="heading" style={styles.title}>
          {i18n.t('txt_receipt_select_shop')}
        </AppText>
        <CloseButton onPress={handleCloseButtonPress} />
      </View>
      <SearchField
        isLight
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => setKeyword(text)}
        placeholder={placeholder}
        style={styles.search}
      />
      <FlatList
        data={found}
        keyExtractor={shop => String(shop.shopId)}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<EmptyView image="search" text={i18n.t('txt_no_record_found')} />}
        renderItem={({ item: shop }) => {
          const isSelected = shop.shopId === selectedItem?.shopId
          return (
            <Touchable
              onPress={() => handleSelectItem(shop)}
              aria-selected={isSelected}
              style={[styles.row, isSelected && styles.selected]}
            >
              <AppText look="rowTitle" numberOfLines={1}>
                {shop.shopName}
              </AppText>
            </Touchable>
          )
        }}
      />
    </PageCover>
  )
}

const styles = StyleSheet.create({
  cover: { backgroundColor: colors.surface },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 24,
    paddingRight: 8,
    height: 53,
  },
  title: { flex: 1 },
  search: { marginHorizontal: 24, marginBottom: 12 },
  row: { ...innerFocusRing, height: 40, justifyContent: 'center', paddingHorizontal: 24 },
  selected: { backgroundColor: colors.tint },
})
