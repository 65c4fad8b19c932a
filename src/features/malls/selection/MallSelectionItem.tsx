import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { controlLabel } from '@/ui/controlLabels'
import { Icon } from '@/ui/display/Icon'
import { ListRow } from '@/ui/display/ListRow'
import { colors } from '@/ui/theme'

type MallSelectionItemProps = {
  mall: Mall
  isFavorite: boolean
  isHeld?: boolean
  onToggle: (mall: Mall) => void
  /** The handle to move the row, if rows can be sorted. */
  handle?: ReactNode
}

/** A tap makes the mall a favourite, or ends that. `memo` keeps it from rendering the other rows. */
export const MallSelectionItem = memo(function MallSelectionItem({
  mall,
  isFavorite,
  isHeld = false,
  onToggle,
  handle,
}: MallSelectionItemProps) {
  const name = getInfoByLanguageObj(mall.mallName)
  const star = mall.isParticipatingMall ? starColors.gold : starColors.grey
  return (
    <View style={[styles.row, isFavorite && styles.favorite, isHeld && styles.held]}>
      <View style={styles.mall}>
        <ListRow
          role="checkbox"
          label={`${controlLabel('favorite')} ${name}`}
          aria-checked={isFavorite}
          onPress={() => onToggle(mall)}
          {...(handle !== undefined && heldToBeMoved)}
          title={name}
          place={getInfoByLanguageObj(mall.loc_short)}
          picture={mall.mallLogo1}
          hasGoldEdge={mall.isParticipatingMall}
          isLast
          accessory={
            <Icon
              name="star"
              size={28}
              color={isFavorite ? star.on : star.off}
              fill={isFavorite ? star.on : undefined}
            />
          }
        />
      </View>
      {handle}
    </View>
  )
})

/** In milliseconds. After this time, a row with a handle can be dragged from anywhere. */
export const LONG_PRESS = 300

// With a handler for long presses, these don't count as taps. Its delay ends before the row starts moving.
const heldToBeMoved = { onLongPress: () => undefined, delayLongPress: LONG_PRESS - 100 }

// A thin outline needs a darker gold than a filled star.
const starColors = {
  gold: { on: colors.gold, off: '#B08D55' },
  grey: { on: '#8A8A89', off: '#8A8A89' },
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  mall: { flex: 1 },
  favorite: { backgroundColor: colors.surface },
  held: { backgroundColor: colors.tint },
})
