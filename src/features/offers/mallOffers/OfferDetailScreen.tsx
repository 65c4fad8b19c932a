import { useEffect, useEffectEvent } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { ScreenProps } from '@/core/navigation'
import { trackPageView } from '@/core/reports/tracking'
import { urls } from '@/core/requests/urls'
import { store, useAppDispatch, useAppSelector } from '@/core/state'
import { getFormattedDate } from '@/core/values/dates'
import { getInfoByData } from '@/features/malls/records/jsonTexts'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { EmptyView } from '@/ui/display/EmptyView'
import { ShareButton } from '@/ui/display/ShareButton'
import { ListSpinner } from '@/ui/display/Spinner'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { DetailPictures } from '@/ui/pictures/DetailPictures'
import { colors } from '@/ui/theme'
import type { ShownOffer } from './offerActions'
import { actionCreators, bookmarkOnScreen } from './offerDetailActions'

declare module '@/core/navigation' {
  interface RouteParams {
    /** Shows the offer that `requestOfferDetail` has asked for. */
    OfferDetail: undefined
  }
}

export function OfferDetailScreen({ navigation }: ScreenProps<'OfferDetail'>) {
  const offer = useAppSelector(state => state.offerDetail.offer)
  const reportView = useEffectEvent((offerId: number) => {
    const { selectedMall } = store.getState().details
    trackPageView('offers_details', { mallId: selectedMall, 'content.offerID': offerId })
  })
  const offerId = offer?.id
  useEffect(() => {
    if (offerId !== undefined) reportView(offerId)
  }, [offerId])

  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={i18n.t('txt_offer').toUpperCase()} />}
        onPressLeftNav={() => navigation.goBack()}
        customRightNavButton={offer && <ShareButton message={describeForSharing(offer)} />}
        hideRightButton={!offer}
      />
      {offer && <OfferContent key={offer.id} offer={offer} />}
      {offer === null && (
        <EmptyView image="problem" text={i18n.t('txt_share_not_available_anymore')} />
      )}
      {offer === undefined && <ListSpinner />}
    </ScreenContainer>
  )
}

function describeForSharing({ id, mall_id, mallName, offer_title }: ShownOffer) {
  const link = `${urls.shareUrl}offer/${mall_id}/${id}`
  return [getInfoByLanguageObj(mallName), getInfoByLanguageObj(offer_title), link].join('\n')
}

function OfferContent({ offer }: { offer: ShownOffer }) {
  const dispatch = useAppDispatch()
  const title = getInfoByLanguageObj(offer.offer_title)
  const pictures = getInfoByData<{ media?: string }>(offer.offer_details)
  const period = {
    start: getFormattedDate(offer.offer_date),
    end: getFormattedDate(offer.offer_end_date),
  }
  return (
    <ScrollView>
      <DetailPictures
        pictures={pictures.map(({ media }) => media || getInfoByLanguageObj(offer.offer_image))}
        label={title}
        tag={getInfoByLanguageObj(offer.mallName)}
        isBookmarked={offer.isBookmarked ?? false}
        onBookmarkPress={() =>
          dispatch(actionCreators.requestToggleBookmark(offer.id, bookmarkOnScreen.detail))
        }
      />
      <View style={styles.texts}>
        <AppText look="itemHeading" role="heading">
          {title}
        </AppText>
        <View style={styles.line} />
        <AppText look="groupLabel">{i18n.t('txt_offer_period')}</AppText>
        <AppText look="body">{i18n.t('txt_offer_period_content', period)}</AppText>
        <View style={styles.line} />
        <HtmlContentView content={getInfoByLanguageObj(offer.offer_detail)} />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  texts: { padding: 16, paddingBottom: 44 },
  line: { height: 1, marginVertical: 20, backgroundColor: colors.line },
})
