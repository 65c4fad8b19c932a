import { useRef } from 'react'
import type { FlatList } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useMallList } from '@/features/malls/records/useMallList'
import { SegmentHeader } from '@/ui/headers/SegmentHeader'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { LoadedList } from '@/ui/lists/LoadedList'
import { RowDivider } from '@/ui/lists/RowDivider'
import { MoviesMallItem } from './MoviesMallItem'
import { useCinemas } from './useCinemas'
import { getVeskPage, VeskMallId } from './veskCinema'

declare module '@/core/navigation' {
  interface RouteParams {
    MoviesMallList: undefined
  }
}

const orders = ['name', 'distance'] as const

export function MoviesMallListScreen({ navigation }: ScreenProps<'MoviesMallList'>) {
  const { malls, isLoading, loadMissing } = useMallList()
  const hasMalls = malls.length > 0
  const { cinemas, isByDistance, isWaiting, sort } = useCinemas(hasMalls)
  const list = useRef<FlatList<Mall>>(null)

  const open = (mall: Mall) => {
    if (mall.id === VeskMallId) navigation.navigate('Browser', getVeskPage())
    else navigation.navigate('MoviesList', { movieUrl: mall.movie_url, mallData: mall })
  }

  return (
    <TitledScreen title={i18n.t('more_movies')}>
      <SegmentHeader
        hideLeftButton
        values={[i18n.t('sort_by_alphabet'), i18n.t('sort_by_distance')]}
        selectedIndex={isByDistance ? 1 : 0}
        onChange={index => sort(orders[index]!)}
      />
      <LoadedList
        ref={list}
        data={cinemas}
        isLoading={isLoading || isWaiting}
        error={!hasMalls}
        onRefresh={hasMalls ? undefined : () => void loadMissing()}
        renderItem={({ item: mall }) => (
          <MoviesMallItem mall={mall} showsDistance={isByDistance} onPress={() => open(mall)} />
        )}
        ItemSeparatorComponent={RowDivider}
        onBackToTop={() => list.current?.scrollToOffset({ offset: 0 })}
      />
    </TitledScreen>
  )
}
