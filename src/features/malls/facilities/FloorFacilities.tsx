import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { Picture } from '@/ui/pictures/Picture'
import { mapPieces } from '@/ui/pieces'
import { colors, radii } from '@/ui/theme'
import type { FacilityRow, FloorGroup } from './floorGroups'

type FloorFacilitiesProps = {
  floor: FloorGroup
  isForCounters: boolean
  /** Without it there are no links to plans. */
  onOpenMap?: (floorPlanName: string) => void
}

export function FloorFacilities({ floor, isForCounters, onOpenMap }: FloorFacilitiesProps) {
  return (
    <View style={styles.floor}>
      {mapPieces(floor.rows, (row, index) => (
        <View key={index} style={styles.row}>
          <View style={[styles.square, index === 0 && styles.badge]}>
            {index === 0 && (
              <AppText look="groupLabel" style={styles.floorName}>
                {floor.floorName}
              </AppText>
            )}
          </View>
          <Picture source={row.kind.picture} alt={i18n.t(row.kind.name)} style={styles.square} />
          <FacilityTexts row={row} isForCounters={isForCounters} />
          {onOpenMap && (
            <MapLink shop={row.shopNumber} onPress={() => onOpenMap(row.floorPlanName)} />
          )}
        </View>
      ))}
    </View>
  )
}

function FacilityTexts({ row, isForCounters }: { row: FacilityRow; isForCounters: boolean }) {
  const { kind, status, shopNumber } = row
  return (
    <View style={styles.texts}>
      {isForCounters && <AppText look="groupLabel">{i18n.t(kind.name)}</AppText>}
      {status && (
        <AppText look="field" style={status.isFree ? styles.free : styles.busy}>
          {status.text}
        </AppText>
      )}
      <AppText look="note">{i18n.t('txt_next_shop', { shop_num: shopNumber })}</AppText>
    </View>
  )
}

function MapLink({ shop, onPress }: { shop: string; onPress: () => void }) {
  const label = `${i18n.t('txt_loaction')} ${i18n.t('txt_next_shop', { shop_num: shop })}`
  return (
    <Touchable label={label} onPress={onPress} style={styles.map}>
      <Image source={require('@/assets/images/locator-s.png') as ImageSourcePropType} />
      <View style={styles.underline}>
        <AppText look="body" style={styles.link}>
          {i18n.t('txt_loaction')}
        </AppText>
      </View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  floor: {
    marginHorizontal: 16,
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 11 },
  square: { width: 40, height: 40 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.field,
    backgroundColor: colors.brown,
  },
  floorName: { color: colors.surface },
  texts: { flex: 1 },
  free: { color: colors.success },
  busy: { color: colors.warning },
  map: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: radii.tickBox,
  },
  underline: { borderBottomWidth: 1, borderBottomColor: colors.gold },
  // The line height sets the distance between the text and its underline.
  link: { lineHeight: 19, color: colors.goldText },
})
