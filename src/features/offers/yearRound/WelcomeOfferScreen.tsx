import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { colors } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    WelcomeOffer: undefined
  }
}

const pictures = {
  gifts: require('@/assets/images/img_welcome_offer.png') as ImageSourcePropType,
  icon: require('@/assets/images/icon_welcome_offer.png') as ImageSourcePropType,
}

export function WelcomeOfferScreen() {
  return (
    <TitledScreen title={i18n.t('txt_welcome_offer')}>
      <View style={styles.gifts}>
        <Image source={pictures.gifts} resizeMode="cover" style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <Image source={pictures.icon} style={styles.icon} />
        <AppText look="screenHeading" role="heading" style={styles.heading}>
          {i18n.t('txt_welcome_gift_title')}
        </AppText>
        <AppText look="body" weight="light" style={styles.message}>
          {i18n.t('txt_welcome_gift_message')}
        </AppText>
      </View>
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  gifts: { flex: 66 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  texts: { flex: 34, alignItems: 'center', paddingHorizontal: 24 },
  icon: { width: 120, height: 120, marginTop: -60 },
  heading: {
    marginTop: 25,
    fontSize: 40,
    lineHeight: 48,
    textAlign: 'center',
    color: colors.goldText,
  },
  message: { textAlign: 'center', color: colors.goldText },
})
