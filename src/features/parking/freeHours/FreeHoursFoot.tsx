import { StyleSheet, View } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import { useProgrammePage } from '@/ui/browser/useProgrammePage'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { TextLink } from '@/ui/display/TextLink'
import { centredText } from '@/ui/theme'

/** The terms that members accept with the button below. `start` names that button. */
export function FreeHoursTerms({ start }: { start: TextKey }) {
  const openPage = useProgrammePage()
  return (
    <View style={styles.terms}>
      <AppText look="body">
        {i18n.t(start)}
        <TextLink onPress={openPage('terms-and-conditions', 'txt_terms_conditions')}>
          {i18n.t('txt_parking_redeem_hours_tnc_1')}
        </TextLink>
        {i18n.t('txt_parking_redeem_hours_tnc_2')}
        <TextLink onPress={openPage('privacy-policy', 'appSettings_pp')}>
          {i18n.t('txt_parking_redeem_hours_tnc_3')}
        </TextLink>
        {i18n.locale === 'en' ? '.' : '。'}
      </AppText>
    </View>
  )
}

export const FreeHoursFoot = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <FootBar>
    <AppText look="caption" style={styles.warning}>
      {i18n.t('txt_parking_redeem_hours_redeem_desc')}
    </AppText>
    <Button label={label} onPress={onPress} />
  </FootBar>
)

const styles = StyleSheet.create({
  // At the bottom of the page, just above the button.
  terms: { flexGrow: 1, justifyContent: 'flex-end', padding: 16 },
  warning: centredText,
})
