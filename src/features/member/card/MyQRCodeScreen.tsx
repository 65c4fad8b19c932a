import { useEffect, useEffectEvent } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { loadMember } from '@/features/account/profile/loadMember'
import { MissingProfile } from '@/features/account/profile/MissingProfile'
import { QrCode } from '@/ui/codes/QrCode'
import { AppText } from '@/ui/display/AppText'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { commonImages } from '@/ui/images'
import { Picture } from '@/ui/pictures/Picture'
import { cardShadow, colors, radii } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    MyQRCodeScreen: undefined
  }
}

export function MyQRCodeScreen({ navigation }: ScreenProps<'MyQRCodeScreen'>) {
  const memberProfile = useAppSelector(state => state.memberProfile.memberProfile)
  const open = useEffectEvent(async () => {
    const isGuest = !(await loadMember())
    if (isGuest && navigation.isFocused()) {
      navigation.replace('Login', { nextRouteToReplace: 'MyQRCodeScreen' })
    }
  })
  useEffect(() => void open(), [])

  function renderCode() {
    if (memberProfile) {
      const memberId = String(memberProfile.content.memberId)
      return (
        <>
          <AppText look="rowTitle" weight="bold" style={styles.number}>
            {i18n.t('txt_memberId') + memberId}
          </AppText>
          <QrCode value={memberId} size={230} />
        </>
      )
    }
    return <MissingProfile />
  }

  return (
    <TitledScreen title={i18n.t('txt_my_qr_code')}>
      <ScrollView style={styles.ground} contentContainerStyle={styles.content}>
        {/* Where an iPhone inverts colours, tills couldn't read the code. */}
        <View accessibilityIgnoresInvertColors style={styles.card}>
          <Picture source={commonImages.IMG_LOGO_HORIZONTAL} alt="The Vantor" />
          {renderCode()}
        </View>
      </ScrollView>
    </TitledScreen>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.ground },
  content: { alignItems: 'center', paddingVertical: 24 },
  card: {
    width: 300,
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    boxShadow: cardShadow,
  },
  number: { color: colors.goldText },
})
