import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { PictureTile } from '@/ui/cards/PictureTile'
import { AppText } from '@/ui/display/AppText'
import { getFilmTitle, getOpeningDate, getRunTime } from './filmDisplay'
import type { Film } from './films'

type MovieItemProps = { film: Film; onPress?: () => void }

export function MovieItem({ film, onPress }: MovieItemProps) {
  const halfWidth = useScreenWidth() / 2
  return (
    <PictureTile
      picture={film.imageUrl}
      ratio={(halfWidth - 30) / (halfWidth + 40)}
      title={getFilmTitle(film)}
      onPress={onPress}
    >
      <View style={styles.facts}>
        <AppText look="note">{getOpeningDate(film)}</AppText>
        {film.filmId && <AppText look="note">{getRunTime(film)}</AppText>}
      </View>
    </PictureTile>
  )
}

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
})
