import { CommonActions } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/i18n'
import { NavigationService, type RouteName, type ScreenProps } from '@/core/navigation'
import { useAppDispatch } from '@/core/state'
import { splashScreen } from '@/platform/splashScreen'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { FormFoot } from '@/ui/display/FormFoot'
import { Spinner } from '@/ui/display/Spinner'
import { SafeArea } from '@/ui/headers/SafeArea'
import { colors } from '@/ui/theme'
import { DaylightGround } from './DaylightGround'
import { DiagonalDivider } from './DiagonalDivider'
import { FavoriteMallList } from './FavoriteMallList'
import { moveFavorite, toggleFavorite } from './favoriteOrder'
import { mallDBHelper } from './mallDBHelper'
import { isInSections, MallSections } from './MallSections'
import { actionCreators } from './mallSelectionActions'
import { ParticipatingMallBadge } from './ParticipatingMallBadge'
import { useMallList } from './useMallList'

type MallSelectionParams = {
  /** Edits the favourites of a shopper who has some, in place of the first choice. */
  reSelection?: boolean
  routeToNextScreen?: RouteName
  /** Called once the tabs are there, after the first choice. */
  rootStackDidNavigateCallback?: () => void
  fetchParticipatedMalls?: boolean
}

declare module '@/core/navigation' {
  interface RouteParams {
    MallSelectionScreen: MallSelectionParams | undefined
    Welcome: MallSelectionParams | undefined
  }
}

const readFavorites = () =>
  mallDBHelper.fetchSortedFavoriteMalls().flatMap(({ mall }) => mall ?? [])

/** The choice of favourite malls: at the first start, and later whenever the shopper likes. */
export function MallSelectionScreen({
  navigation,
  route,
}: ScreenProps<'MallSelectionScreen' | 'Welcome'>) {
  const {
    reSelection = false,
    routeToNextScreen = 'Home',
    rootStackDidNavigateCallback,
    // The first malls are stored only together with those of the programme.
    fetchParticipatedMalls = true,
  } = route.params ?? {}
  const dispatch = useAppDispatch()
  const dialogs = useDialogs()
  const { malls, isLoading, loadMissing } = useMallList(fetchParticipatedMalls)
  const [favorites, setFavorites] = useState(readFavorites)

  useEffect(() => splashScreen.hide(), [])

  const toggle = (mall: Mall) => setFavorites(current => toggleFavorite(current, mall))
  const move = (from: number, to: number) =>
    setFavorites(current => moveFavorite(current, from, to))

  const leave = () => {
    if (!reSelection) {
      navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'RootStack' }] }))
      rootStackDidNavigateCallback?.()
    }
    NavigationService.getNavigator()?.dispatch(CommonActions.navigate(routeToNextScreen))
  }
  const confirm = () => {
    if (favorites.length === 0) return
    const stored = mallDBHelper.createFavoriteMalls(favorites)
    if (stored) {
      dispatch(actionCreators.selectedMall(JSON.stringify(stored[0])))
      leave()
    } else void dialogs.alert('', { title: i18n.t('txt_error') })
  }
  const cancel = () => {
    if (favorites.length > 0) leave()
  }

  if (isLoading || malls.filter(isInSections).length < 2) {
    return (
      <View style={[styles.screen, styles.loading]}>
        <DaylightGround />
        {isLoading ? (
          <Spinner />
        ) : (
          <EmptyActionView
            title={i18n.t('txt_internet_checking_msg')}
            actionText={i18n.t('txt_try_again')}
            onAction={() => void loadMissing()}
          />
        )}
      </View>
    )
  }
  return (
    <GestureHandlerRootView style={styles.screen}>
      <DaylightGround />
      <SafeArea style={styles.screen}>
        <ScrollView contentContainerStyle={!reSelection && styles.aboveButton}>
          {reSelection ? (
            <>
              <View style={[styles.head, styles.favoritesHead]}>
                <AppText look="itemHeading" role="heading">
                  {i18n.t('txt_your_favorite_malls')}
                </AppText>
                <AppText look="caption">{i18n.t('txt_drag_arrange_orders')}</AppText>
              </View>
              <FavoriteMallList malls={favorites} onToggle={toggle} onMove={move} />
              <DiagonalDivider />
              <View style={styles.head}>
                <AppText look="field">
                  <AppText look="field" weight="bold">
                    {i18n.t('txt_star')}
                  </AppText>
                  {i18n.locale === 'en' && ' '}
                  {i18n.t('txt_star_mark_favorite')}
                </AppText>
                <ParticipatingMallBadge />
              </View>
            </>
          ) : (
            <View style={styles.head}>
              <AppText look="screenHeading" role="heading">
                {i18n.t('txt_choose_favorite_mall')}
              </AppText>
              <AppText look="field" style={styles.text}>
                {i18n.t('txt_choose_favroite_mall_desc')}
              </AppText>
              <ParticipatingMallBadge />
            </View>
          )}
          <MallSections malls={malls} favorites={favorites} onToggle={toggle} />
        </ScrollView>
        {reSelection ? (
          <FormFoot onCancel={cancel} onConfirm={confirm} />
        ) : (
          <View style={styles.foot}>
            <LinearGradient colors={['#FBF8F300', colors.ground]} style={styles.fade} />
            <Button
              label={i18n.t('txt_confirm')}
              onPress={confirm}
              isDisabled={favorites.length === 0}
              style={styles.button}
            />
          </View>
        )}
      </SafeArea>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { alignItems: 'center', justifyContent: 'center' },
  aboveButton: { paddingBottom: 24 },
  head: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
  favoritesHead: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    paddingBottom: 12,
  },
  text: { color: colors.text },
  foot: { paddingHorizontal: 20, paddingBottom: 12 },
  fade: { position: 'absolute', left: 0, right: 0, top: -24, height: 24 },
  button: { alignSelf: 'stretch' },
})
