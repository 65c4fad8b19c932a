import { useRef, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import type { SearchBoxHandle } from '@/features/malls/search/SearchBox'
import { LoadedList } from '@/ui/lists/LoadedList'
import { PlacePage } from './PlacePage'
import { PlaceRow } from './PlaceRow'
import { searchCities } from './placeSearch'
import type { RegionIds, RegionNode } from './regionTree'

export type PlaceChoice = {
  /** Called with the `masterDataId` of each level; an empty text if nothing was chosen there. */
  selectedCallback: (city: number, district: number | '', subDistrict: number | '') => void
  selectedDataIds: RegionIds
}

declare module '@/core/navigation' {
  interface RouteParams {
    CitySelection: PlaceChoice & {
      /** The cities of a country, with the places in them. */
      data: RegionNode[]
    }
  }
}

export function CitySelectionScreen({ navigation, route }: ScreenProps<'CitySelection'>) {
  const { data, selectedCallback, selectedDataIds } = route.params
  const [keyword, setKeyword] = useState('')
  const searchBox = useRef<SearchBoxHandle>(null)

  function open({ masterDataId, children }: RegionNode) {
    if (children?.length) {
      return navigation.navigate('DistrictSelection', {
        districts: children,
        selectedCallback,
        selectedDataIds,
        searchBox: searchBox.current!,
        onSearch: setKeyword,
      })
    }
    selectedCallback(masterDataId, '', '')
    navigation.goBack()
  }

  return (
    <PlacePage
      title={i18n.t('txt_select_city_title')}
      onClose={() => navigation.goBack()}
      onSearch={setKeyword}
      onSearchBox={box => (searchBox.current = box)}
    >
      <LoadedList
        data={searchCities(data, keyword)}
        keyExtractor={city => String(city.masterDataId)}
        renderItem={({ item: city }) => (
          <PlaceRow
            place={city}
            isChosen={city.masterDataId === selectedDataIds.city}
            onPress={() => open(city)}
          />
        )}
        emptyPicture="search"
      />
    </PlacePage>
  )
}
