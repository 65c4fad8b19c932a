import { Image, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { Touchable } from '@/ui/display/Touchable'
import { rewardImages } from '@/ui/rewardImages'
import { radii } from '@/ui/theme'
import type { SortFilterRequest } from './sortFilterForm'

export const FILTER_BUTTON_POSITION_TOP = 13
export const FILTER_BUTTON_HEIGHT = 44
/** The space that the rows below it leave free. */
export const FILTER_BUTTON_ROOM = FILTER_BUTTON_HEIGHT + 2 * FILTER_BUTTON_POSITION_TOP

type FilterButtonProps = { label: string; onPress: () => void; style?: StyleProp<ViewStyle> }

/** Floats over the top right corner of a list. */
export function FilterButton({ label, onPress, style }: FilterButtonProps) {
  return (
    <Touchable label={label} onPress={onPress} style={[styles.button, style]}>
      <Image source={rewardImages.IMG_FILTER_SORT_BTN} style={styles.picture} />
    </Touchable>
  )
}

type SortFilterButtonProps = SortFilterRequest & { style?: StyleProp<ViewStyle> }

/** Opens the sort-and-filter screen with the list's current settings. */
export function SortFilterButton({ style, ...filter }: SortFilterButtonProps) {
  return (
    <FilterButton
      label={i18n.t('txt_sort_and_filter')}
      onPress={() => NavigationService.navigate('SimpleSortFilter', { filter })}
      style={style}
    />
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    zIndex: 1,
    top: FILTER_BUTTON_POSITION_TOP,
    right: 15,
    width: 44,
    height: FILTER_BUTTON_HEIGHT,
    borderRadius: radii.round,
  },
  picture: { width: '100%', height: '100%' },
})
