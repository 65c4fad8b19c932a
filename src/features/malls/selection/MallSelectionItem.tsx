import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { controlLabel } from '@/ui/controlLabels'
import { Icon } from '@/ui/display/Icon'
import { ListRow } from '@/ui/display/ListRow'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'

type MallSelectionItemProps = {
  mall: Mall
  isFavorite: boolean
  /** It is being dragged. */
  isHeld?: boolean
  onToggle: (mall: Mall) => void
  /** By which the row is moved, where rows have an order. */
  handle?: ReactNode
}

/** A mall with the star that makes it a favourite. A tap on one star draws its own row alone. */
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
      <ListRow
        title={name}
        place={getInfoByLanguageObj(mall.loc_short)}
        picture={{ uri: mall.mallLogo1 }}
        hasGoldEdge={mall.isParticipatingMall}
        isLast
        accessory={
          <View style={styles.controls}>
            <Touchable
              role="checkbox"
              label={`${controlLabel('favorite')} ${name}`}
              aria-checked={isFavorite}
              onPress={() => onToggle(mall)}
              style={styles.star}
            >
              <Icon
                name="star"
                size={28}
                color={isFavorite ? star.on : star.off}
                fill={isFavorite ? star.on : undefined}
              />
            </Touchable>
            {handle}
          </View>
        }
      />
    </View>
  )
})

// A thin line needs a darker gold than a filled star to be seen.
const starColors = {
  gold: { on: colors.gold, off: '#B08D55' },
  grey: { on: '#8A8A89', off: '#8A8A89' },
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: colors.line },
  favorite: { backgroundColor: colors.surface },
  held: { backgroundColor: colors.tint },
  // The star stands nearer to the edge than its target's half width lets it.
  controls: { flexDirection: 'row', marginRight: -10 },
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
