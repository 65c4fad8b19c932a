import { ScrollView, StyleSheet, View } from 'react-native'
import { getMallNameByMallId } from '@/core/database/mallName'
import { withColon } from '@/core/language/colon'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { getEventDate, getEventHistoryQRCodes } from '@/features/events/eventHelpers'
import type { EventHistory } from '@/features/events/records/eventRecords'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AddToCalendarButton } from '@/ui/display/AddToCalendarButton'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, radii } from '@/ui/theme'
import { CheckInPanel } from './CheckInPanel'
import { TicketPanel } from './TicketPanel'
import { useCheckIn } from './useCheckIn'
import { usePictureSharing } from './usePictureSharing'

declare module '@/core/navigation' {
  interface RouteParams {
    MyEventDetail: { eventHistory: EventHistory }
  }
}

export function MyEventDetailScreen({ navigation, route }: ScreenProps<'MyEventDetail'>) {
  const { eventHistory } = route.params
  const { eventSessionStartTime, eventSessionEndTime, eventSessionVenue } = eventHistory
  const [checkIn, isCheckingIn] = useCheckIn(eventHistory)
  const { region, isTaking, share } = usePictureSharing()
  const tickets = getEventHistoryQRCodes(eventHistory)

  return (
    <TitledScreen title={i18n.t('txt_event_my_event_detail')}>
      <ScrollView>
        <View ref={region} collapsable={false} style={styles.region}>
          <View style={styles.head}>
            <RemotePicture uri={eventHistory.eventImage} style={styles.picture} />
            <View style={styles.texts}>
              <AppText look="itemHeading" role="heading">
                {eventHistory.eventName}
              </AppText>
              <PlaceLine text={getMallNameByMallId(eventHistory.mallId)} />
              <PlaceLine
                icon="clock"
                text={getEventDate(eventSessionStartTime, eventSessionEndTime)}
              />
              <PlaceLine icon="people" text={String(eventHistory.qty)} />
            </View>
          </View>
          <View style={styles.calendar}>
            <AddToCalendarButton
              event={{
                name: eventHistory.eventName,
                startDate: eventSessionStartTime.toISOString(),
                endDate: eventSessionEndTime.toISOString(),
                location: eventSessionVenue,
              }}
            />
          </View>
          {tickets.length > 0 ? (
            <TicketPanel
              codes={tickets.map(({ code }) => code)}
              onShare={share}
              isShareHidden={isTaking}
            />
          ) : (
            <CheckInPanel
              onScan={() =>
                navigation.navigate('CameraScanner', { onGoBack: scan => void checkIn(scan) })
              }
            />
          )}
        </View>
        {eventHistory.eventTnc !== '' && (
          <View style={styles.terms}>
            <AppText look="groupLabel">{withColon(i18n.t('txt_terms_conditions'))}</AppText>
            <HtmlContentView content={eventHistory.eventTnc} />
          </View>
        )}
      </ScrollView>
      <LoadingOverlay isVisible={isCheckingIn} />
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  region: { backgroundColor: colors.surface },
  head: { flexDirection: 'row', gap: 16, padding: 16 },
  picture: { width: 112, height: 112, borderRadius: radii.picture },
  texts: { flex: 1, gap: 4 },
  calendar: { paddingHorizontal: 16, paddingBottom: 20 },
  terms: { gap: 8, padding: 16, paddingTop: 24, paddingBottom: 44 },
})
