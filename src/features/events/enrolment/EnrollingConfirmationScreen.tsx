import { useEffect } from 'react'
import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch } from '@/core/state'
import { ConfirmationPage, SummaryRow } from '@/features/account/confirmation/ConfirmationPage'
import { useConfirmation } from '@/features/account/confirmation/useConfirmation'
import { actionCreators } from '@/features/events/eventActions'
import { type EventSession, getPointsDeducted } from '@/features/events/eventHelpers'
import { showMyEvents } from '@/features/events/myEvents/showMyEvents'
import type { PremiumEvent } from '@/features/events/records/eventRecords'
import { getEventSpending } from './eventSpending'
import { useEnrolling } from './useEnrolling'

declare module '@/core/navigation' {
  interface RouteParams {
    EnrollingConfirmation: { event: PremiumEvent; eventSession: EventSession; persons: number }
  }
}

export function EnrollingConfirmationScreen({
  navigation,
  route,
}: ScreenProps<'EnrollingConfirmation'>) {
  const { event, eventSession, persons } = route.params
  const dispatch = useAppDispatch()
  useEffect(() => void dispatch(actionCreators.clearEnrollment()), [dispatch])

  const confirmation = useConfirmation({
    getSpending: loginToken => getEventSpending(eventSession.eventSessionId, loginToken),
    wrongPasswordStatus: 'F005',
    send: useEnrolling(eventSession.eventSessionId, persons),
    onDone: isEarlier =>
      showMyEvents(navigation, { name: event.name, picture: event.image, isEarlier }),
  })

  const points = getPointsDeducted(event, persons)
  const mallName = getMallNameByMallId(event.mallId)
  return (
    <ConfirmationPage confirmation={confirmation} note={i18n.t('txt_event_no_change_can_made')}>
      <SummaryRow label={i18n.t('txt_event_enrolling_events')} value={event.name} isHeading />
      {points > 0 && (
        <>
          <SummaryRow
            label={i18n.t('txt_points_deducted')}
            value={String(points)}
            unit={i18n.t('txt_pts')}
          />
          <SummaryRow label={i18n.t('txt_event_enrolling_persons')} value={String(persons)} />
        </>
      )}
      {mallName !== '' && <SummaryRow label={i18n.t('txt_event_venue')} value={mallName} />}
    </ConfirmationPage>
  )
}
