import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { useScreenWidth } from '@/core/screen'
import { AutoHeightWebView } from '@/features/receipts/pieces/AutoHeightWebView'
import { CheckBoxRow } from '@/ui/fields/CheckBoxRow'

type TermsConditionCheckBoxProps = {
  label: string
  termsConditionChecked: boolean
  onToggleTermsConditionCheckBox: () => void
  /** The page that the label opens. */
  getTermConditionUrl: () => string
  /** A page that is shown above the box. */
  getTermConditionContentUrl?: () => string
  termsAgreementErrorText?: string | null
  style?: StyleProp<ViewStyle>
}

export function TermsConditionCheckBox({
  label,
  termsConditionChecked,
  onToggleTermsConditionCheckBox,
  getTermConditionUrl,
  getTermConditionContentUrl,
  termsAgreementErrorText,
  style,
}: TermsConditionCheckBoxProps) {
  const width = useScreenWidth() * 0.95
  const title = i18n.t('txt_terms_condition')

  function openTerms() {
    NavigationService.navigate('Browser', { title, webUrl: getTermConditionUrl() })
  }

  return (
    <View style={style}>
      {getTermConditionContentUrl && (
        <AutoHeightWebView
          label={title}
          source={{ uri: getTermConditionContentUrl() }}
          style={[styles.page, { width }]}
        />
      )}
      <CheckBoxRow
        checked={termsConditionChecked}
        onChange={onToggleTermsConditionCheckBox}
        label={label}
        onLabelPress={openTerms}
        error={termsAgreementErrorText}
      />
    </View>
  )
}

// Wider than the form's fields.
const styles = StyleSheet.create({ page: { alignSelf: 'center' } })
