import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { openLink } from '@/core/links/openLink'
import { buildSettings } from '@/core/settings/buildSettings'
import { getDateLabel } from '@/core/values/dates'
import { showSystemAlert } from '@/platform/systemAlert'
import { AppText } from '@/ui/display/AppText'
import { sideways } from '@/ui/display/sideways'
import { Touchable } from '@/ui/display/Touchable'
import { mapPieces } from '@/ui/pieces'
import { colors, radii } from '@/ui/theme'
import { getFreeSeats, pickText } from './filmDisplay'
import type { FilmSession } from './films'

type MovieSessionDateRowProps = {
  /** "YYYYMMDD". */
  date: string
  sessions: FilmSession[]
  isLast: boolean
}

export function MovieSessionDateRow({ date, sessions, isLast }: MovieSessionDateRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.day}>
        <AppText look="groupLabel">{getDateLabel(date, 'ddd')}</AppText>
        <AppText look="body">{getDateLabel(date, 'DD/MM')}</AppText>
      </View>
      <ScrollView {...sideways} contentContainerStyle={styles.sessions}>
        {mapPieces(sessions, (session, index) => (
          <Session key={session.sessionId ?? index} session={session} />
        ))}
      </ScrollView>
      {!isLast && <View style={styles.line} />}
    </View>
  )
}

function Session({ session }: { session: FilmSession }) {
  const freeSeats = getFreeSeats(session)
  return (
    <Touchable onPress={() => askToLeave(session)} style={styles.session} heldStyle={styles.held}>
      <AppText look="button" style={styles.time}>
        {session.showTime.slice(11, 16)}
      </AppText>
      <View style={styles.seats}>
        <View
          style={[
            styles.freeSeats,
            { width: `${freeSeats}%` },
            freeSeats > 20 && { backgroundColor: colors.success },
          ]}
        />
      </View>
      <AppText look="caption">{pickText(session.screenNameAlt, session.screenName)}</AppText>
    </Touchable>
  )
}

function askToLeave(session: FilmSession) {
  showSystemAlert({
    message: i18n.t('txt_confirm_leave_app'),
    buttons: [
      { text: i18n.t('txt_cancel'), style: 'cancel' },
      { text: i18n.t('txt_ok'), onPress: () => void openLink(getTicketPage(session)) },
    ],
    cancelable: true,
  })
}

function getTicketPage({ ticketUrlEn, ticketUrlTc, cinemaId, sessionId }: FilmSession) {
  const overview = `${buildSettings.CINEMA_TICKETING_URL}/eng/ticketing/overview`
  return pickText(ticketUrlEn, ticketUrlTc) || `${overview}?cid=${cinemaId}&sid=${sessionId}`
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  day: { width: 76, paddingLeft: 16, paddingRight: 4 },
  sessions: { gap: 8, paddingVertical: 16, paddingRight: 16 },
  session: {
    minWidth: 84,
    minHeight: 76,
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 11,
    paddingVertical: 9,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  held: { backgroundColor: colors.tint },
  time: { color: colors.ink },
  seats: { width: 60, height: 4, overflow: 'hidden', borderRadius: 2, backgroundColor: '#E6E1D9' },
  // A part of the bar stays visible even if there are hardly any free seats.
  freeSeats: { minWidth: 4, height: 4, borderRadius: 2, backgroundColor: colors.warning },
  line: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 0,
    height: 1,
    backgroundColor: colors.line,
  },
})
