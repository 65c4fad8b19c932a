import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { AppText } from '@/ui/display/AppText'
import { FormFoot } from '@/ui/fields/FormFoot'
import { DiagonalDivider } from './DiagonalDivider'
import { FavoriteMallList } from './FavoriteMallList'
import { MallChoice } from './MallChoice'
import { ParticipatingMallBadge } from './ParticipatingMallBadge'
import { useFavoriteChoice } from './useFavoriteChoice'

/** Separate from the first choice of malls, which does not need the large code for dragging. */
export function FavoriteMallsScreen(props: ScreenProps<'Welcome'>) {
  const { favorites, toggle, move, confirm, cancel } = useFavoriteChoice(props)

  return (
    <GestureHandlerRootView style={styles.screen}>
      <MallChoice
        favorites={favorites}
        onToggle={toggle}
        fetchParticipatedMalls={props.route.params?.fetchParticipatedMalls}
        foot={
          <FormFoot onCancel={cancel} onConfirm={confirm} isDisabled={favorites.length === 0} />
        }
      >
        <View style={styles.favoritesHead}>
          <AppText look="itemHeading" role="heading">
            {i18n.t('txt_your_favorite_malls')}
          </AppText>
          <AppText look="caption">{i18n.t('txt_drag_arrange_orders')}</AppText>
        </View>
        <FavoriteMallList malls={favorites} onToggle={toggle} onMove={move} />
        <DiagonalDivider />
        <View style={styles.mallsHead}>
          <AppText look="field">
            <AppText look="field" weight="bold">
              {i18n.t('txt_star')}
            </AppText>
            {i18n.locale === 'en' && ' '}
            {i18n.t('txt_star_mark_favorite')}
          </AppText>
          <ParticipatingMallBadge />
        </View>
      </MallChoice>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  favoritesHead: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 12,
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  mallsHead: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
})
