import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Button, TextButton } from '@/ui/display/Button'
import { FormFoot } from '@/ui/display/FormFoot'
import { KitCaption, KitFrame, KitSection } from './KitSection'

export function ButtonsSection() {
  const [isBusy, setIsBusy] = useState(true)
  return (
    <KitSection title="Buttons" note="50 high, in rows 45">
      <Button label={i18n.t('txt_confirm')} onPress={() => setIsBusy(!isBusy)} />
      <View style={styles.row}>
        <Button label={i18n.t('txt_submit')} isBusy={isBusy} style={styles.cell} />
        <Button label={i18n.t('txt_redeem')} isDisabled style={styles.cell} />
      </View>
      <View style={styles.row}>
        <Button label={i18n.t('txt_try_again')} kind="outline" style={styles.cell} />
        <Button label={i18n.t('txt_parking_payment')} kind="payment" style={styles.cell} />
      </View>
      <View style={styles.texts}>
        <TextButton label={i18n.t('txt_forgot_password_qns')} />
        <TextButton label={i18n.t('more_suggest')} icon="speech" />
      </View>
      <KitFrame>
        <FormFoot hasReset />
      </KitFrame>
      <KitCaption>Foot of a form</KitCaption>
    </KitSection>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  cell: { flex: 1 },
  texts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 28 },
})
