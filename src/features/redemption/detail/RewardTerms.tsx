import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { withColon } from '@/core/language/colon'
import { i18n } from '@/core/language/i18n'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

type RewardTermsProps = {
  /** HTML, or empty. */
  terms?: string | null
  /** Shown before the terms. */
  children?: ReactNode
}

export function RewardTerms({ terms, children }: RewardTermsProps) {
  if (!terms) return null
  return (
    <>
      <View style={styles.line} />
      <View style={styles.terms}>
        <AppText look="groupLabel">{withColon(i18n.t('txt_terms_conditions'))}</AppText>
        {children}
        <HtmlContentView content={terms} zoomable={false} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: colors.line },
  terms: { gap: 8 },
})
