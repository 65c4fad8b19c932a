import { StyleSheet } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { LoadedList } from '@/ui/lists/LoadedList'
import { colors } from '@/ui/theme'
import { toFilmPage } from './filmDisplay'
import { MovieItem } from './MovieItem'
import { useFilms } from './useFilms'

declare module '@/core/navigation' {
  interface RouteParams {
    /** `movieUrl` is the field `movie_url` of the mall. */
    MoviesList: { movieUrl: string; mallData: Mall }
  }
}

export function MoviesListScreen({ route, navigation }: ScreenProps<'MoviesList'>) {
  const { movieUrl, mallData } = route.params
  const { films, isLoading, error, load } = useFilms(movieUrl)
  return (
    <TitledScreen title={i18n.t('more_movies')}>
      <LoadedList
        data={films}
        isLoading={isLoading}
        error={error}
        onRefresh={load}
        renderItem={({ item: film }) => (
          <MovieItem
            film={film}
            onPress={
              film.filmId
                ? () => navigation.navigate('MoviesDetail', toFilmPage(film, mallData))
                : undefined
            }
          />
        )}
        numColumns={2}
        style={styles.list}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.rows}
      />
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.ground },
  rows: { gap: 30, paddingTop: 20, paddingHorizontal: 20 },
  row: { gap: 20 },
})
