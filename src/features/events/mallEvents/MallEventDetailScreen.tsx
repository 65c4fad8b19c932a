import { useEffect, useEffectEvent } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { getMallNameByMallId } from '@/core/database/mallName'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { ScreenProps } from '@/core/navigation'
import { trackPageView } from '@/core/reports/tracking'
import { urls } from '@/core/requests/urls'
import { store } from '@/core/state'
import { toggleEventBookmark, useEventBookmark } from '@/features/events/bookmarks/eventBookmark'
import { getEventDate } from '@/features/events/eventHelpers'
import type { MallEvent } from '@/features/events/records/eventRecords'
import { getInfoByData } from '@/features/malls/records/jsonTexts'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { PlaceLine } from '@/ui/display/ListRow'
import { ShareButton } from '@/ui/display/ShareButton'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { DetailPictures } from '@/ui/pictures/DetailPictures'
import { colors } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    MallEventDetail: { event: MallEvent }
  }
}

export function MallEventDetailScreen({ route }: ScreenProps<'MallEventDetail'>) {
  const { event } = route.params
  const isBookmarked = useEventBookmark(event)
  const reportView = useEffectEvent(() => {
    const { selectedMall } = store.getState().details
    trackPageView('mall_event_details', { mallId: selectedMall, 'content.eventID': event.id })
  })
  useEffect(() => reportView(), [])

  const mallName = getMallNameByMallId(event.mall_id)
  const name = getInfoByLanguageObj(event.event_name)
  const link = `${urls.shareUrl}event/${event.mall_id}/${event.id}`
  const pictures = getInfoByData<{ media?: string }>(event.event_details)
  return (
    <TitledScreen
      title={i18n.t('txt_event_mall_detail')}
      corner={<ShareButton message={[mallName, name, link].join('\n')} />}
    >
      <ScrollView>
        <DetailPictures
          pictures={pictures.map(
            ({ media }) => media || getInfoByLanguageObj(event.event_banner_image),
          )}
          label={name}
          isBookmarked={isBookmarked}
          onBookmarkPress={() => toggleEventBookmark(event)}
        />
        <View style={styles.texts}>
          <PlaceLine text={mallName} />
          <AppText look="itemHeading" role="heading" style={styles.name}>
            {name}
          </AppText>
          <View style={styles.line} />
          <AppText look="body">
            {getEventDate(event.event_date, event.event_end_date, 'long')}
          </AppText>
          <View style={styles.line} />
          <HtmlContentView content={getInfoByLanguageObj(event.event_description)} />
        </View>
      </ScrollView>
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  texts: { padding: 16, paddingBottom: 44 },
  name: { marginTop: 4 },
  line: { height: 1, marginVertical: 20, backgroundColor: colors.line },
})
