import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { SearchBox, type SearchBoxHandle } from '@/features/malls/search/SearchBox'
import { CloseButton } from '@/ui/display/Button'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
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
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        hideLeftButton={!onBack}
        onPressLeftNav={onBack}
        customRightNavButton={<CloseButton onPress={onClose} />}
      />
      <SearchBox
        isLight
        placeholder={i18n.t('txt_search_find_a_location')}
        onSearching={onSearch}
        onRef={onSearchBox}
        containerStyle={styles.search}
      />
      <View style={styles.places}>{children}</View>
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({
  search: { height: 60 },
  places: { flex: 1, borderTopWidth: 1, borderTopColor: colors.line },
})
