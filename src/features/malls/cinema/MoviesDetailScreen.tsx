import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { AppText } from '@/ui/display/AppText'
import { EmptyView } from '@/ui/display/EmptyView'
import { useFootInset } from '@/ui/display/useFootInset'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { mapPieces } from '@/ui/pieces'
import { colors } from '@/ui/theme'
import { FilmCover } from './FilmCover'
import type { FilmPage } from './filmDisplay'
import { MovieSessionDateRow } from './MovieSessionDateRow'

declare module '@/core/navigation' {
  interface RouteParams {
    MoviesDetail: FilmPage
  }
}

export function MoviesDetailScreen({ route }: ScreenProps<'MoviesDetail'>) {
  const { sessionsGroupedInDate } = route.params.movieInfo
  const days = Object.entries(sessionsGroupedInDate ?? {}).sort(([one], [other]) =>
    one.localeCompare(other),
  )
  return (
    <TitledScreen title={i18n.t('txt_movie_details')}>
      <ScrollView
        style={styles.page}
        contentContainerStyle={[styles.content, { paddingBottom: useFootInset() }]}
      >
        <FilmCover {...route.params} />
        <View style={styles.bar}>
          <AppText look="body" role="heading" style={styles.barTitle}>
            {i18n.t('txt_ticketing')}
          </AppText>
        </View>
        {days.length === 0 && <EmptyView image="calendar" text={i18n.t('txt_no_record_found')} />}
        {mapPieces(days, ([date, [day]], index) => (
          <MovieSessionDateRow
            key={date}
            date={date}
            sessions={day?.sessionList ?? []}
            isLast={index === days.length - 1}
          />
        ))}
      </ScrollView>
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground },
  content: { flexGrow: 1 },
  bar: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: '#F0E9DF',
  },
  barTitle: { letterSpacing: 1.2, textTransform: 'uppercase' },
})
