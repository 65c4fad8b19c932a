import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import type { SearchBoxHandle } from '@/features/malls/search/SearchBox'
import { LoadedList } from '@/ui/lists/LoadedList'
import { colors } from '@/ui/theme'
import type { PlaceChoice } from './CitySelectionScreen'
import { PlacePage } from './PlacePage'
import { PlaceRow } from './PlaceRow'
import { searchDistricts } from './placeSearch'
import type { RegionNode } from './regionTree'

declare module '@/core/navigation' {
  interface RouteParams {
    DistrictSelection: PlaceChoice & {
      districts: RegionNode[]
      /** The search box of the page with the cities. Both pages share the keyword. */
      searchBox: SearchBoxHandle
      /** Searches the cities. */
      onSearch: (keyword: string) => void
    }
  }
}

export function DistrictSelectionScreen({ navigation, route }: ScreenProps<'DistrictSelection'>) {
  const { districts, selectedCallback, selectedDataIds, searchBox, onSearch } = route.params
  const [keyword, setKeyword] = useState(searchBox.searchKeyword)
  /** Districts that were folded or unfolded by a tap since the keyword changed. */
  const [tapped, setTapped] = useState<number[]>([])
  const isUnfolded = ({ masterDataId }: RegionNode) =>
    tapped.includes(masterDataId) !== (keyword !== '')

  function search(sought: string) {
    setKeyword(sought)
    setTapped([])
    searchBox.setSearchKeyword(sought)
    onSearch(sought)
  }

  /** Also closes the page with the cities. */
  const close = () => navigation.pop(2)

  function choose(district: RegionNode, subDistrict?: RegionNode) {
    // The city of a district is its parent.
    selectedCallback(district.parentId!, district.masterDataId, subDistrict?.masterDataId ?? '')
    close()
  }

  function press(district: RegionNode) {
    const { masterDataId, children } = district
    if (!children?.length) return choose(district)
    setTapped(
      tapped.includes(masterDataId)
        ? tapped.filter(id => id !== masterDataId)
        : [...tapped, masterDataId],
    )
  }

  return (
    <PlacePage
      title={i18n.t('txt_select_district_title')}
      onBack={() => navigation.goBack()}
      onClose={close}
      onSearch={search}
      onSearchBox={box => {
        box.setSearchKeyword(keyword)
        onSearch(keyword)
      }}
    >
      <LoadedList
        data={searchDistricts(districts, keyword)}
        keyExtractor={district => String(district.masterDataId)}
        renderItem={({ item: district }) => (
          <>
            <PlaceRow
              place={district}
              isChosen={district.masterDataId === selectedDataIds.district}
              isUnfolded={isUnfolded(district)}
              onPress={() => press(district)}
            />
            {isUnfolded(district) && (
              <View style={styles.parts}>
                {district.children?.map(part => (
                  <PlaceRow
                    key={part.masterDataId}
                    place={part}
                    isChosen={part.masterDataId === selectedDataIds.subDistrict}
                    onPress={() => choose(district, part)}
                  />
                ))}
              </View>
            )}
          </>
        )}
        emptyPicture="search"
      />
    </PlacePage>
  )
}

const styles = StyleSheet.create({
  parts: { paddingLeft: 20, backgroundColor: colors.ground },
})
