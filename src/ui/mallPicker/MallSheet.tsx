import { StyleSheet, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { PickerMenuItem } from '@/core/pickerState'
import { ALL_MALL } from '@/core/values/mallIds'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { ListRow } from '@/ui/display/ListRow'
import { WordTabs } from '@/ui/display/Tabs'
import { Touchable } from '@/ui/display/Touchable'
import { Sheet } from '@/ui/overlays/Sheet'
import { colors, radii } from '@/ui/theme'

type MallSheetProps = {
  isOpen: boolean
  onClose: () => void
  /** The menu, whose first entry stands for all malls. */
  values: PickerMenuItem[]
  selectedMallId: number
  onChoose: (mallId: number) => void
  hasNearByRow: boolean
  district: number
  onDistrictChange: (district: number) => void
}

const isMall = (entry: PickerMenuItem): entry is Mall => !('useCustomMallName' in entry)

const getName = ({ mallName }: Mall) => getInfoByLanguageObj(mallName) || (mallName?.en ?? '')

/** Near-by malls, the favourites, and every mall of a region. */
export function MallSheet({
  isOpen,
  onClose,
  values,
  selectedMallId,
  onChoose,
  hasNearByRow,
  district,
  onDistrictChange,
}: MallSheetProps) {
  const malls = values.filter(isMall)
  const favourites = malls.filter(mall => mall.isFavorite)
  const mallsOfDistrict = malls.filter(mall => mall.district === district)
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      title={i18n.t('txt_want_to_go')}
      isTall
      stickyHeaderIndices={[1]}
    >
      <View role="radiogroup">
        {hasNearByRow && (
          <NearByRow isChosen={selectedMallId <= ALL_MALL} onPress={() => onChoose(ALL_MALL)} />
        )}
        {favourites.length > 0 && (
          <View style={[styles.favourites, hasNearByRow && styles.underNearBy]}>
            {favourites.map(mall => (
              <FavouritePill
                key={mall.id}
                name={getName(mall)}
                isChosen={mall.id === selectedMallId}
                onPress={() => onChoose(mall.id)}
              />
            ))}
          </View>
        )}
      </View>
      <WordTabs
        labels={[
          i18n.t('txt_hongkong_island'),
          i18n.t('txt_kowloon'),
          i18n.t('txt_new_territories'),
        ]}
        selectedIndex={district}
        onChange={onDistrictChange}
        style={styles.districts}
      />
      <View role="radiogroup">
        {mallsOfDistrict.map(mall => (
          <ListRow
            key={mall.id}
            title={getName(mall)}
            place={getInfoByLanguageObj(mall.loc_short)}
            picture={mall.mallLogo1}
            isChosen={mall.id === selectedMallId}
            onPress={() => onChoose(mall.id)}
          />
        ))}
      </View>
    </Sheet>
  )
}

type ChoiceProps = { isChosen: boolean; onPress: () => void }

function NearByRow({ isChosen, onPress }: ChoiceProps) {
  return (
    <Touchable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.nearBy}>
      <Icon name="place" size={20} color={colors.goldText} />
      <AppText look={isChosen ? 'groupLabel' : 'rowTitle'} style={styles.nearByText}>
        {i18n.t('txt_nearBy')}
      </AppText>
      {isChosen && <Icon name="tick" size={22} color={colors.brown} lineWidth={2} />}
    </Touchable>
  )
}

function FavouritePill({ name, isChosen, onPress }: ChoiceProps & { name: string }) {
  return (
    <Touchable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.pillTarget}>
      <View style={[styles.pill, isChosen && styles.chosenPill]}>
        <StarMark color={isChosen ? colors.gold : colors.surface} />
        <AppText
          look={isChosen ? 'groupLabel' : 'rowTitle'}
          numberOfLines={1}
          style={[styles.pillText, isChosen && styles.chosenText]}
        >
          {name}
        </AppText>
        {isChosen && <Icon name="tick" size={20} color={colors.deepGold} lineWidth={2} />}
      </View>
    </Touchable>
  )
}

function StarMark({ color }: { color: string }) {
  return <Icon name="star" size={18} color={color} fill={color} />
}

const styles = StyleSheet.create({
  nearBy: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 20,
  },
  nearByText: { flex: 1 },
  favourites: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 8,
    marginHorizontal: 20,
    paddingTop: 4,
    paddingBottom: 10,
  },
  underNearBy: { borderTopWidth: 1, borderTopColor: colors.line },
  pillTarget: { maxWidth: '100%', minHeight: 48, justifyContent: 'center' },
  pill: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 13,
    borderWidth: 1.5,
    borderColor: colors.gold,
    borderRadius: radii.round,
    backgroundColor: colors.gold,
  },
  chosenPill: { backgroundColor: colors.surface },
  pillText: { flexShrink: 1, color: colors.brown },
  chosenText: { color: colors.goldText },
  districts: {
    paddingHorizontal: 20,
    paddingTop: 6,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.surface,
  },
})
