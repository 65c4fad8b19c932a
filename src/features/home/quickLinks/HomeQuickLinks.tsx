/*
 * Shows the round links of the home page, for one mall or for all of them. The app's own links are
 * filtered by mall and by flags and come first; for all malls the campaigns follow. A tap on one
 * of the app's own links is reported twice, to Firebase and through the callback for Adobe, and
 * then opens a screen. The same bubbles are laid out either in rows of four or in a single
 * scrolling row.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import {
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { i18nTranslator } from '@/core/language/i18nHelpers'
import { openLink } from '@/core/links/openLink'
import type { ParamList } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { logFailure } from '@/core/reports/reportFailure'
import { useScreenWidth } from '@/core/screen'
import { getMemberId } from '@/core/session/session'
import { diningTabs } from '@/features/dining/diningTabs'
import type { CampaignBubble } from '@/features/home/homeActions'
import { facilityTabs } from '@/features/malls/facilities/facilityKinds'
import type { CarLists } from '@/features/parking/member/memberParkingReducer'
import { checkIfShouldShowSmartToilet } from '@/features/settings/switches/zarvoJsonHelpers'
import type { ZarvoJson } from '@/features/settings/switches/zarvoJsonService'
import { isAppLink } from '@/platform/appLink'
import { device } from '@/platform/device'
import { AppText } from '@/ui/display/AppText'
import { sideways } from '@/ui/display/sideways'
import { Touchable } from '@/ui/display/Touchable'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { mapPieces } from '@/ui/pieces'
import { cardShadow, centredText, colors, radii } from '@/ui/theme'
import { quickLinkBubbles, type QuickLinkFlags, type QuickLinkName } from './quickLinkBubbles'

/**
 * The flags arrive as ordinary props and are collected by the rest pattern below, so any further
 * prop has to be named there, or it ends up among the flags.
 */
type HomeQuickLinksProps = QuickLinkFlags & {
  /**
   * While this is undefined, the links to the facilities do nothing.
   */
  mallInfoForQuickLink: Mall | undefined
  /** Shown for all malls only. */
  campaignItem: readonly CampaignBubble[] | null
  zarvoJson: ZarvoJson | null
  selectedMall: number
  isAllMall: boolean
  carPlateList: CarLists
  /**
   * The order counts from 0 for the app's own links.
   */
  logAdobeTrack: (bubbleOrder: number, entryPoint: string) => void
  /** Shows a single scrolling row instead of rows of four. For all malls there is always a single row. */
  useScrollView: boolean
  customStyle?: StyleProp<ViewStyle>
}

/**
 * Joins five parts with underscores, always with the English name, so that reports do not depend
 * on the user's language. String writes a null as the word "null", where join alone would leave a
 * gap.
 */
async function logBubble(mallId: number, name: QuickLinkName, place: number) {
  const deviceId = await device.uniqueId()
  const details = [getMemberId(), deviceId, mallId, i18nTranslator.en(name), place]
  FirebaseService.logEvent('HOME_bubble_click', details.map(String).join('_'))
}

export function HomeQuickLinks({
  mallInfoForQuickLink,
  campaignItem,
  zarvoJson,
  selectedMall,
  isAllMall,
  carPlateList,
  logAdobeTrack,
  useScrollView,
  customStyle,
  ...flags
}: HomeQuickLinksProps) {
  const navigation = useNavigation<NavigationProp<ParamList>>()
  const gId = checkIfShouldShowSmartToilet(zarvoJson?.smart_toilet_available, selectedMall)
  // The numbers in the reports are positions in this filtered list, so hiding a link moves up
  // those after it.
  const shown = quickLinkBubbles.filter(bubble => {
    // The mere presence of the key counts here, whatever its value.
    if ('isLive' in bubble && gId <= 0) return false
    // A link for all malls gives true on the left and is dropped when a single mall is shown (true
    // !== false). Any other value gives false and is dropped when all malls are shown.
    if ('only' in bubble && (bubble.only === 'allMalls') !== isAllMall) return false
    // Only an explicit false hides a link, so a flag that is undefined leaves it visible.
    return flags[bubble.flag] !== false
  })

  function openParking() {
    // Two saved plates and no parked car open tab 0. One parked car, or no saved plates, opens tab
    // 1.
    const isOnTheRoad = carPlateList.lpnList?.length && carPlateList.parkedCarList.length === 0
    navigation.navigate('Parking', { tabIndex: isOnTheRoad ? 0 : 1 })
  }
  function openFacilities(tabIndex: (typeof facilityTabs)[keyof typeof facilityTabs]) {
    // The screen is opened for a certain mall, so there is nothing to show without one.
    if (mallInfoForQuickLink)
      navigation.navigate('EasyQueue', { mall: mallInfoForQuickLink, tabIndex, gId })
  }
  // Typed by the link's name, so the compiler demands an entry here as soon as a new name is
  // added.
  const open: Record<QuickLinkName, () => void> = {
    more_queue: () => navigation.navigate('DiningMainScreen', { tabIndex: diningTabs.QUEUES }),
    more_parking: openParking,
    more_pickup: () => navigation.navigate('DiningMainScreen', { tabIndex: diningTabs.PICKUP }),
    more_booking: () => navigation.navigate('DiningMainScreen', { tabIndex: diningTabs.BOOKINGS }),
    more_directory: () => navigation.navigate('DirectoryMainScreen'),
    txt_toilet_nursery_room: () => openFacilities(facilityTabs.TOILET_BUTTON),
    txt_information_center_bubble: () => openFacilities(facilityTabs.INFORMATION_CENTER_BUTTON),
  }

  function openCampaign({ name, link }: CampaignBubble, index: number) {
    // Links of the app leave here before the report, so only web pages are reported to Adobe.
    if (isAppLink(link)) return void openLink(link)
    // In the reports, their numbers begin with the third, whatever their real position.
    logAdobeTrack(index + 2, name)
    navigation.navigate('Browser', { title: name, webUrl: link, headerMethod: 'POST' })
  }

  // The label is the key of the app's own links. Campaigns add their index, as two of them may
  // have the same name.
  const bubbles = [
    ...shown.map(({ label, picture }, index) => (
      <Bubble
        key={label}
        picture={picture}
        label={i18n.t(label)}
        isInRow={isAllMall || useScrollView}
        hasShadow={isAllMall}
        onPress={() => {
          // Not awaited, so the link opens without waiting for the device's id, and the catch
          // keeps a failed report from becoming an unhandled rejection. The first link has place 1
          // here but order 0 in the next report, and all malls together are reported as mall 0.
          void logBubble(isAllMall ? 0 : selectedMall, label, index + 1).catch(
            logFailure('A tap was not reported'),
          )
          logAdobeTrack(index, i18n.t(label))
          open[label]()
        }}
      />
    )),
    ...mapPieces(isAllMall ? (campaignItem ?? []) : [], (item, index) => (
      <Bubble
        key={`${index} ${item.name}`}
        uri={item.image.uri}
        label={item.name}
        isInRow
        onPress={() => openCampaign(item, index)}
      />
    )),
  ]
  // Quarter widths need a container that wraps, so this case does without the scrolling view. It
  // must match the condition for isInRow above, which chooses the width of each bubble.
  if (!isAllMall && !useScrollView) {
    return <View style={[styles.rows, customStyle]}>{bubbles}</View>
  }
  return (
    <ScrollView
      {...sideways}
      style={customStyle}
      contentContainerStyle={[styles.row, !isAllMall && styles.centred]}
    >
      {bubbles}
    </ScrollView>
  )
}

type BubbleProps = {
  /** Either the address of a picture, or one of the app's own. */
  uri?: string
  picture?: ImageSourcePropType
  label: string
  isInRow: boolean
  /** For a white bubble on the page's background. */
  hasShadow?: boolean
  onPress: () => void
}

/**
 * In a row the width follows the screen: 360 gives a disc of 60 and a bubble of 85. Four bubbles
 * then take 340, which leaves part of a fifth in view as a hint that the row scrolls. In rows of
 * four, each bubble takes a quarter of the width instead.
 */
function Bubble({ uri, picture, label, isInRow, hasShadow, onPress }: BubbleProps) {
  const size = useScreenWidth() / 6
  return (
    <Touchable
      label={label.replace('\n', ' ')}
      onPress={onPress}
      style={[styles.bubble, isInRow ? { width: size + 25 } : styles.quarter]}
    >
      <View style={[styles.disc, styles.ground, hasShadow && styles.shadow]}>
        <RemotePicture
          uri={uri}
          defaultPicture={picture}
          style={[styles.disc, { width: size, height: size }]}
        />
      </View>
      <AppText look="caption" numberOfLines={3} style={styles.label}>
        {label}
      </AppText>
    </Touchable>
  )
}

/**
 * The disc style is used for the ground and for the picture on it, so both are round; the
 * picture's size, set in Bubble, also determines that of the ground.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 4, paddingVertical: 12 },
  // Not together with campaigns, which are loaded later and would push the other links aside.
  centred: { flexGrow: 1, justifyContent: 'center' },
  rows: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 12 },
  bubble: { alignItems: 'center', gap: 8, paddingVertical: 4, borderRadius: radii.field },
  quarter: { width: '25%' },
  disc: { borderRadius: radii.round },
  ground: { backgroundColor: colors.tint },
  shadow: { boxShadow: cardShadow },
  label: { ...centredText, paddingHorizontal: 4, color: colors.text },
})
