import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import type { Biometry } from '@/features/account/biometrics/biometry'
import { PasswordField } from '@/features/account/password/PasswordField'
import { AppText } from '@/ui/display/AppText'
import { TextButton } from '@/ui/display/Button'
import { Card } from '@/ui/display/Card'
import { Icon } from '@/ui/display/Icon'
import { Touchable } from '@/ui/display/Touchable'
import { FormFoot } from '@/ui/fields/FormFoot'
import { FormScroll } from '@/ui/fields/FormScroll'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { colors, radii } from '@/ui/theme'

type Confirmation = {
  password: string
  changePassword: (text: string) => void
  /** The password is empty or was refused. */
  isPasswordMissing: boolean
  biometry: Biometry
  confirm: () => void
  proceedWithBiometrics: () => void
  isAtWork: boolean
  isConfirmDisabled?: boolean
  /** Goes back by default. */
  cancel?: () => void
}

type ConfirmationPageProps = {
  confirmation: Confirmation
  /** `SummaryRow`s: what is being confirmed, and its price. */
  children: ReactNode
  note: string
  consent?: ReactNode
}

export function ConfirmationPage({ confirmation, children, note, consent }: ConfirmationPageProps) {
  const navigation = useNavigation<ScreenProps<'ForgotPassword'>['navigation']>()
  const { password, changePassword, isPasswordMissing, biometry, confirm, isAtWork } = confirmation
  const { cancel = navigation.goBack } = confirmation
  const biometricsName = biometry.label || i18n.t('txt_biometric_authentication')
  return (
    <ScreenContainer
      foot={
        <FormFoot
          note={`(${note})`}
          onCancel={() => cancel()}
          onConfirm={() => confirm()}
          isConfirmDisabled={confirmation.isConfirmDisabled}
        />
      }
    >
      {/* For screen readers: the page has no visible header, and its field comes before the summary. */}
      <View role="heading" aria-label={i18n.t('txt_confirm')} style={styles.title} />
      <FormScroll contentContainerStyle={styles.page}>
        <View style={styles.word}>
          <PasswordField
            value={password}
            onChangeText={changePassword}
            placeholder={i18n.t('txt_pls_enter_your_password')}
            error={isPasswordMissing ? i18n.t('txt_wrong_password') : undefined}
            isCentred
          />
          <View style={styles.otherWays}>
            <TextButton
              label={i18n.t('txt_more_forgot_password')}
              onPress={() => navigation.navigate('ForgotPassword')}
            />
            {(biometry.label !== '' || biometry.isOffInSettings) && (
              <Touchable onPress={confirmation.proceedWithBiometrics} style={styles.biometrics}>
                <Icon name="faceId" size={20} color={colors.goldText} />
                <AppText look="body" style={styles.biometricsText}>
                  {i18n.t('txt_enable_biometric', { type: biometricsName })}
                </AppText>
              </Touchable>
            )}
          </View>
        </View>
        <View style={styles.ground}>
          <Card style={styles.summary}>{children}</Card>
          {consent && <View style={styles.end}>{consent}</View>}
        </View>
      </FormScroll>
      <LoadingOverlay isVisible={isAtWork} />
    </ScreenContainer>
  )
}

type SummaryRowProps = {
  label: string
  value: string
  unit?: string
  currency?: string
  /** For the row with the page's subject. */
  isHeading?: boolean
}

export function SummaryRow({ label, value, unit, currency, isHeading = false }: SummaryRowProps) {
  return (
    <View style={[styles.row, isHeading && styles.firstRow]}>
      <AppText look="caption">{label}</AppText>
      {unit === undefined && currency === undefined ? (
        <AppText
          look={isHeading ? 'itemHeading' : 'rowTitle'}
          role={isHeading ? 'heading' : undefined}
        >
          {value}
        </AppText>
      ) : (
        <AppText look="rowTitle">
          {currency}
          <AppText look="itemHeading" style={styles.figure}>
            {value}
          </AppText>
          {unit && ` ${unit}`}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  title: { position: 'absolute', width: 1, height: 1 },
  page: { flexGrow: 1 },
  word: { gap: 12, paddingHorizontal: 24, paddingVertical: 20 },
  otherWays: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    rowGap: 4,
  },
  biometrics: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderWidth: 1.5,
    borderColor: colors.gold,
    borderRadius: radii.round,
  },
  biometricsText: { color: colors.goldText },
  ground: { flexGrow: 1, gap: 24, padding: 16, paddingTop: 20, backgroundColor: colors.ground },
  summary: { paddingHorizontal: 20, paddingVertical: 4 },
  row: { gap: 2, paddingVertical: 16, borderTopWidth: 1, borderTopColor: colors.line },
  firstRow: { borderTopWidth: 0 },
  figure: { color: colors.ink },
  end: { marginTop: 'auto' },
})
