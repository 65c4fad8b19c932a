import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { SearchBox, type SearchBoxHandle } from '@/features/malls/search/SearchBox'
import { CloseButton } from '@/ui/display/Button'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { colors } from '@/ui/theme'

type PlacePageProps = {
  title: string
  onBack?: () => void
  onClose: () => void
  onSearch: (keyword: string) => void
  onSearchBox: (box: SearchBoxHandle) => void
  children: ReactNode
}

export function PlacePage({
  title,
  onBack,
  onClose,
  onSearch,
  onSearchBox,
  children,
}: PlacePageProps) {
  return (
    <TitledScreen
      title={title}
      keepsCase
      onBack={onBack ?? null}
      corner={<CloseButton onPress={onClose} />}
    >
      <SearchBox
        isLight
        placeholder={i18n.t('txt_search_find_a_location')}
        onSearching={onSearch}
        onRef={onSearchBox}
        containerStyle={styles.search}
      />
      <View style={styles.places}>{children}</View>
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  search: { height: 60 },
  places: { flex: 1, borderTopWidth: 1, borderTopColor: colors.line },
})
