import { Image, StyleSheet, type ImageSourcePropType } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { DarkPictureGround } from '@/ui/pictures/PictureGround'
import { centredText, colors, radii } from '@/ui/theme'
import { panelGround } from './panelGround'

/** The button is a picture that includes its text. */
const scanPictures = {
  en: require('@/assets/images/btn_scan_to_checkin_en.png') as ImageSourcePropType,
  tc: require('@/assets/images/btn_scan_to_checkin_tc.png') as ImageSourcePropType,
  sc: require('@/assets/images/btn_scan_to_checkin_sc.png') as ImageSourcePropType,
}

/** For events without tickets: the member scans the code at the entrance. */
export function CheckInPanel({ onScan }: { onScan: () => void }) {
  const text = i18n.t('txt_event_qr_code_scan_message')
  return (
    <DarkPictureGround source={panelGround} style={styles.panel}>
      <AppText look="groupLabel" style={styles.text}>
        {text}
      </AppText>
      <Touchable label={text} onPress={onScan} style={styles.button}>
        <Image source={scanPictures[i18n.locale]} />
      </Touchable>
    </DarkPictureGround>
  )
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, paddingHorizontal: 44, paddingVertical: 24 },
  text: { ...centredText, color: colors.surface },
  button: { borderRadius: radii.round },
})
