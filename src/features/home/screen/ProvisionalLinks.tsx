import { useNavigation } from '@react-navigation/native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { checkIfShouldShowSmartToilet } from '@/features/home/switches/zarvoJsonHelpers'
import { HomeMoviesSection } from '@/features/malls/cinema/HomeMoviesSection'
import { mallDBHelper } from '@/features/malls/records/mallDBHelper'
import { ListRow } from '@/ui/display/ListRow'

/** Ways to the pages of a mall, or of all, whose own places on the home page are yet to come. */
export function ProvisionalLinks() {
  const navigation = useNavigation<ScreenProps<'Home'>['navigation']>()
  const mall = useAppSelector(state => state.details.mallInfo)
  const { zarvoJson } = useAppSelector(state => state.zarvoPointsConversion)
  const gId = checkIfShouldShowSmartToilet(zarvoJson?.smart_toilet_available, mall?.id)
  const hasCinema = mallDBHelper.fetchMallsWithMovies().some(({ id }) => id === mall?.id)
  return (
    <>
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
      {mall && hasCinema && (
        <HomeMoviesSection movieUrl={mall.movie_url} mallData={mall} selectedMall={mall.id} />
      )}
    </>
  )
}
