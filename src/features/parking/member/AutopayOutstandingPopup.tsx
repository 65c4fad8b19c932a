import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import type { OutstandingRecord } from '@/features/parking/service/autopayService'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import { CoverWindow } from '@/ui/overlays/CoverWindow'
import { colors, radii } from '@/ui/theme'

type AutopayOutstandingPopupProps = {
  isVisible: boolean
  outstandingAmt: number
  /** Only the first one is shown. */
  outstandingRecords: readonly OutstandingRecord[]
  onPayPress: () => void
  /** Without this, the member can't continue before paying. */
  onCancelPress?: () => void
}

export function AutopayOutstandingPopup({
  isVisible,
  outstandingAmt,
  outstandingRecords: [record],
  onPayPress,
  onCancelPress,
}: AutopayOutstandingPopupProps) {
  if (!isVisible) return null
  const title = i18n.t('txt_autopay_outstanding_popup_title')
  return (
    <CoverWindow label={title} onBack={onCancelPress}>
      <View style={styles.backdrop}>
        <View style={styles.box}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <AppText look="itemHeading" role="heading" style={styles.title}>
              {title}
            </AppText>
            <AppText look="body">{i18n.t('txt_autopay_outstanding_popup_desc')}</AppText>
            {record && (
              <View style={styles.record}>
                <AppText look="groupLabel">
                  {`${i18n.t('txt_autopay_outstanding_popup_receipt_no')} ${record.receiptNo}`}
                </AppText>
                <Fact icon="car" text={record.lpn} />
                <Fact
                  icon="place"
                  text={getInfoByLanguageObj(record.mallName) || String(record.carParkId)}
                />
                <Fact icon="clock" text={record.driveOutTime} />
              </View>
            )}
            <View style={styles.total}>
              <AppText look="groupLabel">{i18n.t('txt_autopay_outstanding_gross_total')}</AppText>
              <AppText look="itemHeading" style={styles.amount}>{`$${outstandingAmt}`}</AppText>
            </View>
          </ScrollView>
          <View style={styles.buttons}>
            {onCancelPress && (
              <Button
                kind="outline"
                label={i18n.t('txt_autopay_outstanding_popup_cancel_btn')}
                onPress={onCancelPress}
                style={styles.button}
              />
            )}
            <Button
              kind="payment"
              label={i18n.t('txt_autopay_outstanding_popup_pay_now_btn')}
              onPress={onPayPress}
              style={styles.button}
            />
          </View>
        </View>
      </View>
    </CoverWindow>
  )
}

function Fact({ icon, text }: { icon: IconName; text: string }) {
  return (
    <View style={styles.fact}>
      <Icon name={icon} size={20} color={colors.quiet} />
      <AppText look="field" style={styles.factText}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  box: {
    width: '88%',
    maxWidth: 420,
    maxHeight: '85%',
    borderRadius: radii.card,
    backgroundColor: colors.surface,
  },
  scroll: { flexGrow: 0 },
  content: { gap: 16, padding: 20 },
  title: { textAlign: 'center' },
  record: { gap: 8, padding: 16, borderRadius: radii.picture, backgroundColor: colors.ground },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  factText: { flex: 1 },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { color: colors.owed },
  buttons: { flexDirection: 'row', gap: 12, padding: 20, paddingTop: 4 },
  button: { flex: 1 },
})
