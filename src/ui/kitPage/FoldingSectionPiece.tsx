import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { FoldingSection } from '@/ui/display/FoldingSection'
import { KitPiece } from './KitSection'

export function FoldingSectionPiece() {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <KitPiece name="FoldingSection" note="folds away what stands under it" isFramed>
      <FoldingSection
        title={i18n.t('txt_terms_conditions')}
        isOpen={isOpen}
        onToggle={() => setIsOpen(!isOpen)}
      >
        <AppText look="body" style={styles.terms}>
          {i18n.t('txt_choose_favroite_mall_desc')}
        </AppText>
      </FoldingSection>
    </KitPiece>
  )
}

const styles = StyleSheet.create({ terms: { paddingHorizontal: 20, paddingVertical: 12 } })
