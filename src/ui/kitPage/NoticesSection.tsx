import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { withColon } from '@/core/language/colon'
import { i18n } from '@/core/language/i18n'
import { BalanceStrip, ErrorStrip, UpdatingStrip } from '@/ui/display/NoticeStrip'
import { KitPiece, KitSection } from './KitSection'

export function NoticesSection() {
  const [isShown, setIsShown] = useState(true)
  const balance = {
    caption: withColon(i18n.t('txt_your_current_balance')),
    unit: i18n.t('txt_pts'),
  }
  return (
    <KitSection title="Notes and errors">
      {isShown && (
        <KitPiece name="ErrorStrip" isFramed>
          <ErrorStrip
            text={i18n.t('txt_internet_checking_msg')}
            onClose={() => setIsShown(false)}
          />
        </KitPiece>
      )}
      <KitPiece name="UpdatingStrip" isFramed>
        <UpdatingStrip text={i18n.t('txt_processing')} />
      </KitPiece>
      <KitPiece name="BalanceStrip" note="red when the choice costs more" style={styles.strips}>
        <BalanceStrip {...balance} points={12480} />
        <BalanceStrip {...balance} points={320} isTooLow />
      </KitPiece>
    </KitSection>
  )
}

const styles = StyleSheet.create({ strips: { gap: 10 } })
