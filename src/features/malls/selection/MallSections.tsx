import { useDeferredValue } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { MallSelectionItem } from './MallSelectionItem'

const sections = [
  { district: 0, title: 'txt_hongkong_island' },
  { district: 1, title: 'txt_kowloon' },
  { district: 2, title: 'txt_new_territories' },
] as const

type MallSectionsProps = {
  malls: readonly Mall[]
  favorites: readonly Mall[]
  onToggle: (mall: Mall) => void
}

export function MallSections({ malls, favorites, onToggle }: MallSectionsProps) {
  // The last region is outside of the visible part at first, so it is rendered later.
  const isWhole = useDeferredValue(true, false)
  return sections.slice(0, isWhole ? undefined : -1).map(({ district, title }) => (
    <View key={district}>
      <AppText look="body" weight="bold" role="heading" style={styles.title}>
        {i18n.t(title).toUpperCase()}
      </AppText>
      {malls
        .filter(mall => mall.district === district)
        .map(mall => (
          <MallSelectionItem
            key={mall.id}
            mall={mall}
            isFavorite={favorites.some(({ id }) => id === mall.id)}
            onToggle={onToggle}
          />
        ))}
    </View>
  ))
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: 20,
    paddingTop: 20,
    paddingBottom: 8,
    letterSpacing: 0.8,
    color: colors.brown,
    borderBottomWidth: 1,
    borderBottomColor: '#CFC3B0',
  },
})
