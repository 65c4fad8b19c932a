/*
 * Puts a button for the full list below the items it is given. A press is reported before the list
 * opens: to Firebase under a name that depends on the route, and to the owner's own callback if
 * there is one.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { RouteName } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { getVisitParts } from '@/core/reports/visitTracking'
import { MoreButton, type MoreTarget } from '@/ui/display/MoreButton'

type HomeSectionMoreProps<Name extends RouteName> = MoreTarget<Name> & {
  /** Called before the arrow opens the list. */
  logAdobeTrack?: () => void
  children: ReactNode
}

/**
 * Routes without an entry still open, but log no Firebase event.
 */
const events: { [Name in RouteName]?: string } = {
  EventMainScreen: 'HOME_eventsmore',
  DirectoryMainScreen: 'HOME_shopsmore',
  Offers: 'HOME_offersmore',
}

/** The first items of a list, with an arrow to all of them. */
export function HomeSectionMore<Name extends RouteName>({
  logAdobeTrack,
  children,
  ...target
}: HomeSectionMoreProps<Name>) {
  // The event carries the visit's parts joined by underscores. The owner's callback runs for every
  // route, with or without an event.
  const report = () => {
    const event = events[target.gotoRoute]
    if (event) FirebaseService.logEvent(event, getVisitParts().join('_'))
    logAdobeTrack?.()
  }
  return (
    <View>
      {children}
      <View style={styles.foot}>
        <MoreButton {...target} label={i18n.t('txt_view_more_btn_label')} onPress={report} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ foot: { alignItems: 'center', marginTop: 15 } })
