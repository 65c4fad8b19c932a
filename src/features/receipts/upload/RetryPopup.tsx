import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { useBottomInset } from '@/ui/display/insets'
import { RisingPanel } from '@/ui/overlays/Sheet'
import { centredText, colors, radii } from '@/ui/theme'

const unclearPicture = require('@/assets/images/ic_img_unclear.png') as ImageSourcePropType

type RetryPopupProps = {
  isOpen: boolean
  /** Starts again with a new photo. */
  onRetry: () => void
  /** Continues with the data that were recognised. */
  onProceed: () => void
}

export function RetryPopup({ isOpen, onRetry, onProceed }: RetryPopupProps) {
  const title = i18n.t('txt_upload_reciept_blur_retry_title')
  const foot = { paddingBottom: useBottomInset() + 20 }
  return (
    <RisingPanel isOpen={isOpen} onClose={onProceed} label={title} style={[styles.panel, foot]}>
      <Image source={unclearPicture} />
      <AppText look="itemHeading" role="heading" style={styles.text}>
        {title}
      </AppText>
      <AppText look="field" style={styles.text}>
        {i18n.t('txt_upload_reciept_blur_retry').trim()}
      </AppText>
      <View style={styles.buttons}>
        <Button
          label={i18n.t('txt_reupload')}
          kind="outline"
          onPress={onRetry}
          style={styles.button}
        />
        <Button
          label={i18n.t('txt_confirm_btn_proceed_label')}
          onPress={onProceed}
          style={styles.button}
        />
      </View>
    </RisingPanel>
  )
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: 12,
    padding: 24,
    borderTopLeftRadius: radii.sheet,
    borderTopRightRadius: radii.sheet,
    backgroundColor: colors.surface,
  },
  text: centredText,
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 12, marginTop: 12 },
  button: { flex: 1 },
})
