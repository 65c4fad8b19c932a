import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { Mall } from '@/core/database/records'
import type { ParamList } from '@/core/navigation'
import { HomeSectionTitle } from '@/ui/display/HomeSectionTitle'
import { sideways } from '@/ui/display/sideways'
import { ListSpinner } from '@/ui/display/Spinner'
import { Touchable } from '@/ui/display/Touchable'
import { TryAgain } from '@/ui/display/TryAgain'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { mapPieces } from '@/ui/pieces'
import { radii } from '@/ui/theme'
import { getFilmTitle, toFilmPage } from './filmDisplay'
import type { Film } from './films'
import { useFilms } from './useFilms'
import { getVeskPage, VeskMallId } from './veskCinema'

type HomeMoviesSectionProps = {
  /** The field `movie_url` of the mall. */
  movieUrl: string
  mallData: Mall
  selectedMall: number
  style?: StyleProp<ViewStyle>
}

export function HomeMoviesSection({
  movieUrl,
  mallData,
  selectedMall,
  style,
}: HomeMoviesSectionProps) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const { films, isLoading, error, load } = useFilms(movieUrl, true)
  const isVesk = selectedMall === VeskMallId

  const open = (film: Film) => {
    if (isVesk) navigation.navigate('Browser', getVeskPage(film.filmId))
    else navigation.navigate('MoviesDetail', toFilmPage(film, mallData))
  }

  return (
    <View style={style}>
      {isVesk ? (
        <HomeSectionTitle title="more_movies" gotoRoute="Browser" routeParams={getVeskPage()} />
      ) : (
        <HomeSectionTitle
          title="more_movies"
          gotoRoute="MoviesList"
          routeParams={{ movieUrl, mallData }}
        />
      )}
      {films.length === 0 && (isLoading || Boolean(error)) && (
        <View style={styles.place}>
          {isLoading ? <ListSpinner /> : <TryAgain onRetry={load} />}
        </View>
      )}
      <ScrollView {...sideways} contentContainerStyle={styles.posters}>
        {mapPieces(films, (film, index) => (
          <Touchable
            key={film.filmId ?? index}
            label={getFilmTitle(film)}
            disabled={!film.filmId}
            onPress={() => open(film)}
          >
            <RemotePicture uri={film.imageUrl} style={styles.poster} />
          </Touchable>
        ))}
      </ScrollView>
    </View>
  )
}

const POSTER_HEIGHT = 171

const styles = StyleSheet.create({
  place: { minHeight: POSTER_HEIGHT },
  posters: { gap: 12, paddingHorizontal: 16 },
  poster: { width: 120, height: POSTER_HEIGHT, borderRadius: radii.picture },
})
