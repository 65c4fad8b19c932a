import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { splashScreen } from '@/platform/splashScreen'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { useFootInset } from '@/ui/display/useFootInset'
import { colors } from '@/ui/theme'
import { MallChoice } from './MallChoice'
import { ParticipatingMallBadge } from './ParticipatingMallBadge'
import { useFavoriteChoice } from './useFavoriteChoice'

/** The first screen of a new installation: the choice of favourite malls. */
export function MallSelectionScreen(props: ScreenProps<'MallSelectionScreen'>) {
  const { favorites, toggle, confirm } = useFavoriteChoice(props)
  const footInset = useFootInset()
  useEffect(() => splashScreen.hide(), [])

  return (
    <MallChoice
      favorites={favorites}
      onToggle={toggle}
      fetchParticipatedMalls={props.route.params?.fetchParticipatedMalls}
      foot={
        <View style={[styles.foot, { paddingBottom: 12 + footInset }]}>
          <LinearGradient colors={['#FBF8F300', colors.ground]} style={styles.fade} />
          <Button
            label={i18n.t('txt_confirm')}
            onPress={confirm}
            isDisabled={favorites.length === 0}
          />
        </View>
      }
    >
      <View style={styles.head}>
        <AppText look="screenHeading" role="heading">
          {i18n.t('txt_choose_favorite_mall')}
        </AppText>
        <AppText look="field" style={styles.text}>
          {i18n.t('txt_choose_favroite_mall_desc')}
        </AppText>
        <ParticipatingMallBadge />
      </View>
    </MallChoice>
  )
}

const styles = StyleSheet.create({
  head: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
  text: { color: colors.text },
  foot: { paddingHorizontal: 20 },
  fade: { position: 'absolute', left: 0, right: 0, top: -24, height: 24 },
})
