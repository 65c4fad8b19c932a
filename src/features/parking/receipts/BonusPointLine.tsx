import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { centredText } from '@/ui/theme'
import type { BonusPointOutcome } from './parkingReceiptUploadActions'

export function BonusPointLine({ outcome }: { outcome: BonusPointOutcome }) {
  if (outcome.bonusRegistrationStatus === 'unknown') return <LostAnswer />
  const [start, end] =
    outcome.bonusRegistrationStatus === 'success'
      ? [
          i18n.t('txt_parking_upload_receipt_added_bonus_point', {
            value: outcome.totalBonusPointRegistrationInvoiceAmount,
          }),
          i18n.t('txt_parking_upload_receipt_added_bonus_point_status'),
        ]
      : [
          i18n.t('txt_parking_upload_receipt_bonus_point_registration_error_caption'),
          ` ${outcome.bonusRegistrationErrorMessage}`,
        ]
  return (
    <AppText look="rowTitle" style={[centredText, styles.line]}>
      <AppText look="groupLabel">{start}</AppText>
      {end}
    </AppText>
  )
}

function LostAnswer() {
  const viewStatus = () => NavigationService.navigate('Receipt', { redirectReceiptStatus: true })
  return (
    <>
      <AppText look="rowTitle" style={[centredText, styles.line]}>
        {i18n.t('txt_receipt_unknown')}
      </AppText>
      <Button
        label={i18n.t('txt_upload_view_status')}
        kind="dark"
        onPress={viewStatus}
        style={styles.button}
      />
    </>
  )
}

const styles = StyleSheet.create({
  line: { marginTop: 12 },
  button: { alignSelf: 'center', marginTop: 24 },
})
