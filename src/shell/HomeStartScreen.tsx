import { useEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { checkLogin } from '@/features/home/checkLogin'
import { actionCreators as homeActions } from '@/features/home/homeActions'
import { checkIfShouldShowSmartToilet } from '@/features/home/switches/zarvoJsonHelpers'
import { HomeMoviesSection } from '@/features/malls/cinema/HomeMoviesSection'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { InboxButton } from '@/features/member/inbox/InboxButton'
import { EmptyView } from '@/ui/display/EmptyView'
import { ListRow } from '@/ui/display/ListRow'
import { DISC_RISE, useTabBarHeight } from '@/ui/floatingMenu/TabBar'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { commonImages } from '@/ui/images'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'

/** The choice of a mall, and the ways to the pages of that mall or of all malls. */
export function HomeStartScreen({ navigation }: ScreenProps<'Home'>) {
  const dispatch = useAppDispatch()
  const paddingBottom = useTabBarHeight() + DISC_RISE
  const mall = useAppSelector(state => state.details.mallInfo)
  const { zarvoJson } = useAppSelector(state => state.zarvoPointsConversion)
  const gId = checkIfShouldShowSmartToilet(zarvoJson?.smart_toilet_available, mall?.id)
  const hasCinema = mallDBHelper.fetchMallsWithMovies().some(({ id }) => id === mall?.id)
  const { vipLanguage } = useAppSelector(state => state.settings)
  useEffect(() => void checkLogin(), [])
  // They come in one language.
  useEffect(() => void dispatch(homeActions.fetchCampaignBubble()), [dispatch, vipLanguage])
  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle isImage />}
        hideLeftButton
        customRightNavButton={<InboxButton />}
      />
      <MallPickerHeader />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        {mall ? (
          <ListRow
            title={i18n.t('title_info_mall')}
            onPress={() => navigation.navigate('MallsInfo')}
          />
        ) : (
          <ListRow
            title={i18n.t('txt_nearby_cinema')}
            onPress={() => navigation.navigate('MoviesMallList')}
          />
        )}
        <ListRow title={i18n.t('more_offers')} onPress={() => navigation.navigate('Offers')} />
        <ListRow
          title={i18n.t('txt_merchant_offer_lower')}
          onPress={() => navigation.navigate('MerchantOffer')}
        />
        <ListRow
          title={i18n.t('more_events')}
          onPress={() => navigation.navigate('EventMainScreen')}
        />
        {gId > 0 && (
          <ListRow
            title={i18n.t('txt_toilet')}
            onPress={() => navigation.navigate('EasyQueue', { mall, gId, tabIndex: 0 })}
          />
        )}
        {mall && hasCinema ? (
          <HomeMoviesSection movieUrl={mall.movie_url} mallData={mall} selectedMall={mall.id} />
        ) : (
          <EmptyView
            image={commonImages.IMG_EMPTY_STATUS}
            text={i18n.t('txt_empty_status_content')}
          />
        )}
      </ScrollView>
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
