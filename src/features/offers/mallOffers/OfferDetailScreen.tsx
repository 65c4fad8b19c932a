import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { localDatabase } from '@/core/database/localDatabase'
import { useRecords } from '@/core/database/useRecords'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { trackPageView } from '@/core/reports/tracking'
import { urls } from '@/core/requests/urls'
import { store, useAppDispatch, useAppSelector } from '@/core/state'
import { useOwnRecord } from '@/core/useOwnRecord'
import { getFormattedDate } from '@/core/values/dates'
import { getInfoByData } from '@/features/malls/records/jsonTexts'
import { DetailPage } from '@/features/offers/DetailPage'
import { PromotionContent } from '@/features/offers/PromotionContent'
import type { ShownOffer } from './offerActions'
import { actionCreators, bookmarkOnScreen } from './offerDetailActions'

declare module '@/core/navigation' {
  interface RouteParams {
    /** Shows the offer from the last `requestOfferDetail`. */
    OfferDetail: undefined
  }
}

export function OfferDetailScreen() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { offer, error, asked } = useAppSelector(state => state.offerDetail)
  const reportView = useEffectEvent((offerId: number) => {
    // The same page may be open in another tab, and shows each offer as well.
    if (!navigation.isFocused()) return
    const { selectedMall } = store.getState().details
    trackPageView('offers_details', { mallId: selectedMall, 'content.offerID': offerId })
  })
  const offerId = offer?.id
  useEffect(() => {
    if (offerId !== undefined) reportView(offerId)
  }, [offerId])

  const load = ({ offerId, mallId }: NonNullable<typeof asked>) =>
    dispatch(actionCreators.requestOfferDetail(offerId, mallId))
  useOwnRecord(asked, load)
  return (
    <DetailPage
      title={i18n.t('txt_offer').toUpperCase()}
      item={offer}
      onRetry={error && asked ? () => load(asked) : undefined}
      describeForSharing={describeForSharing}
    >
      {shown => <OfferContent offer={shown} />}
    </DetailPage>
  )
}

function describeForSharing({ id, mall_id, mallName, offer_title }: ShownOffer) {
  const link = `${urls.shareUrl}offer/${mall_id}/${id}`
  return [getInfoByLanguageObj(mallName), getInfoByLanguageObj(offer_title), link].join('\n')
}

function OfferContent({ offer }: { offer: ShownOffer }) {
  const dispatch = useAppDispatch()
  // A list in another tab can change the bookmark, too.
  const stored = useRecords(() => localDatabase.current().objectForPrimaryKey('Offer', offer.id))
  const pictures = getInfoByData<{ media?: string }>(offer.offer_details)
  const days = {
    start: getFormattedDate(offer.offer_date),
    end: getFormattedDate(offer.offer_end_date),
  }
  return (
    <PromotionContent
      title={getInfoByLanguageObj(offer.offer_title)}
      pictures={pictures.map(({ media }) => media || getInfoByLanguageObj(offer.offer_image))}
      tag={getInfoByLanguageObj(offer.mallName)}
      isBookmarked={stored?.isBookmarked ?? false}
      onBookmarkPress={() =>
        dispatch(actionCreators.requestToggleBookmark(offer.id, bookmarkOnScreen.detail))
      }
      period={{
        label: i18n.t('txt_offer_period'),
        days: i18n.t('txt_offer_period_content', days),
      }}
      description={getInfoByLanguageObj(offer.offer_detail)}
    />
  )
}
