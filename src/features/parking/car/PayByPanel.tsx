import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import type { ParkingInfo } from '@/features/parking/rules/parkingInfo'
import { AppText } from '@/ui/display/AppText'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { Spinner } from '@/ui/display/Spinner'
import { Touchable } from '@/ui/display/Touchable'
import { centredText, colors, footShadow, radii } from '@/ui/theme'

type PayByPanelProps = {
  info: ParkingInfo
  onPayBySpending: () => void
  onPayByPoints: () => void
  onPay: () => void
  onCheckOut: () => void
}

export function PayByPanel({
  info,
  onPayBySpending,
  onPayByPoints,
  onPay,
  onCheckOut,
}: PayByPanelProps) {
  const isNarrow = useScreenWidth() < 360
  const isPaymentShown = Number(info.amount) > 0 || !info.isCheckoutSupported
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        {info.isUploadReceiptSupported && (
          <PayByButton
            title={i18n.t('txt_parking_upload_receipts').toUpperCase()}
            isEnabled={info.isReceiptUploadAvailable}
            isSmall={isNarrow}
            onPress={onPayBySpending}
          />
        )}
        <PayByButton
          title={i18n.t('txt_parking_bonus_point').toUpperCase()}
          isEnabled={info.isPayByBonusPointAvailable}
          isSmall={isNarrow}
          onPress={onPayByPoints}
        />
      </View>
      {isPaymentShown && (
        <PayByButton
          title={i18n.t('txt_parking_payment')}
          isEnabled={info.isOnlinePaymentAvailable}
          isRed
          onPress={onPay}
        />
      )}
      {!isPaymentShown && info.amount === 0 && (
        <PayByButton
          title={i18n.t('txt_parking_check_out')}
          isEnabled={info.isCheckoutAvailable}
          isRed
          onPress={onCheckOut}
        />
      )}
    </View>
  )
}

type PayByButtonProps = {
  title: string
  isEnabled?: boolean
  isRed?: boolean
  /** Limits the title to two lines. */
  isSmall?: boolean
  onPress: () => void
}

const PayByButton = ({
  title,
  isEnabled = false,
  isRed = false,
  isSmall = false,
  onPress,
}: PayByButtonProps) => (
  <Touchable
    disabled={!isEnabled}
    onPress={onPress}
    style={[styles.button, isRed ? styles.red : styles.gold, !isEnabled && styles.dimmed]}
    heldStyle={isRed ? styles.heldRed : styles.heldGold}
  >
    <AppText
      look="button"
      style={[
        isRed ? styles.redTitle : styles.goldTitle,
        isSmall && styles.smallTitle,
        // Otherwise a Chinese title could have a single character in its last line.
        i18n.locale !== 'en' && centredText,
        !isEnabled && styles.dimmedTitle,
      ]}
    >
      {title}
    </AppText>
  </Touchable>
)

type FeeAwaitedPanelProps = { isLoading: boolean; onRetry: () => void }

export const FeeAwaitedPanel = ({ isLoading, onRetry }: FeeAwaitedPanelProps) => (
  <View style={[styles.panel, styles.awaited]}>
    {isLoading ? (
      <Spinner />
    ) : (
      <EmptyActionView
        title={i18n.t('txt_internet_checking_msg')}
        actionText={i18n.t('txt_try_again')}
        onAction={onRetry}
      />
    )}
  </View>
)

export function ThankYouPanel({ gracePeriod }: { gracePeriod: number }) {
  const title = i18n.t('txt_thank_you')
  const minutes = i18n.t('txt_gracePeriod', { value: gracePeriod })
  const [before, between, after] = [
    i18n.t('txt_thank_you_part1'),
    i18n.t('txt_thank_you_part3'),
    i18n.t('txt_thank_you_part5'),
  ]
  const markedMinutes = (
    <AppText look="body" weight="bold" style={styles.minutes}>
      {minutes}
    </AppText>
  )
  return (
    <LiveRegion
      role="status"
      text={`${title} ${[before, between, after].join(minutes)}`}
      style={[styles.panel, styles.thanks]}
    >
      <AppText look="itemHeading" role="heading">
        {title.toUpperCase()}
      </AppText>
      <AppText look="body" style={styles.thanksText}>
        {before}
        {markedMinutes}
        {between}
        {markedMinutes}
        {after}
      </AppText>
    </LiveRegion>
  )
}

const styles = StyleSheet.create({
  panel: {
    gap: 10,
    padding: 16,
    borderTopLeftRadius: radii.sheet,
    borderTopRightRadius: radii.sheet,
    backgroundColor: colors.surface,
    boxShadow: footShadow,
  },
  // The same height as the payment buttons.
  awaited: { minHeight: 158, alignItems: 'center', justifyContent: 'center', paddingVertical: 0 },
  row: { flexDirection: 'row', gap: 10 },
  button: {
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    paddingVertical: 8,
    borderRadius: radii.picture,
  },
  gold: { flex: 1, minHeight: 60, backgroundColor: colors.gold },
  red: { backgroundColor: colors.warning },
  heldGold: { backgroundColor: '#B89A69' },
  heldRed: { backgroundColor: '#6F2A29' },
  goldTitle: { textAlign: 'center', fontSize: 16, lineHeight: 20 },
  smallTitle: { fontSize: 13, lineHeight: 17 },
  redTitle: { ...centredText, letterSpacing: 0.6, color: colors.surface },
  dimmed: { borderWidth: 1, borderColor: colors.line, backgroundColor: colors.surface },
  dimmedTitle: { color: colors.quiet },
  thanks: { alignItems: 'center', paddingVertical: 24, paddingHorizontal: 24 },
  thanksText: centredText,
  minutes: { color: colors.goldText },
})
