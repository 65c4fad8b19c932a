import { Fragment, useId } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { AppText } from '@/ui/display/AppText'
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/ui/display/svg'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { rewardImages } from '@/ui/rewardImages'
import { colors } from '@/ui/theme'
import { type FilmPage, getFilmTitle, getOpeningDate, getRunTime, pickText } from './filmDisplay'

export function FilmCover({ movieInfo: film, mallName, shortAddress }: FilmPage) {
  const { height } = useWindowDimensions()
  const facts = [
    getOpeningDate(film),
    [getRunTime(film), pickText(film.languageAlt, film.language)].filter(Boolean).join('/'),
    film.rating && `${film.rating} ${i18n.t('txt_movie_class')}`,
  ].filter(Boolean)
  return (
    <View style={[styles.cover, { minHeight: height * 0.3 }]}>
      <RemotePicture
        uri={film.imageUrl}
        defaultPicture={rewardImages.IMG_QR_CODE_BACKGROUND}
        style={styles.poster}
      />
      <Veil />
      <AppText look="itemHeading" role="heading" style={styles.light}>
        {getFilmTitle(film)}
      </AppText>
      <AppText look="note" style={styles.light}>
        {`@ ${getInfoByLanguageObj(mallName)}, ${getInfoByLanguageObj(shortAddress)}`}
      </AppText>
      <View style={styles.facts}>
        {facts.map((fact, index) => (
          <Fragment key={index}>
            {index > 0 && <View style={styles.divider} />}
            <AppText look="body" style={styles.light}>
              {fact}
            </AppText>
          </Fragment>
        ))}
      </View>
    </View>
  )
}

/** Darkens the picture below the texts. */
function Veil() {
  // Browsers look up the gradient's id in the whole page.
  const shade = useId()
  return (
    <View style={styles.whole} aria-hidden>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={shade} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0.3" stopColor="#0B0F12" stopOpacity="0" />
            <Stop offset="0.8" stopColor="#0B0F12" stopOpacity="0.75" />
            <Stop offset="1" stopColor="#0B0F12" stopOpacity="0.9" />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${shade})`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    overflow: 'hidden',
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    paddingTop: 44,
    paddingBottom: 15,
  },
  // Higher than the cover, so that the texts are below the middle of the poster.
  poster: { ...StyleSheet.absoluteFill, top: '-60%', backgroundColor: colors.brown },
  whole: { position: 'absolute', inset: 0 },
  light: { color: colors.surface },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, marginTop: 10 },
  divider: { width: 1, height: 14, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
})
