import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { BalanceStrip, ErrorStrip, UpdatingStrip } from '@/ui/display/NoticeStrip'
import { KitCaption, KitFrame, KitSection } from './KitSection'

export function NoticesSection() {
  const [isShown, setIsShown] = useState(true)
  const balance = { caption: `${i18n.t('txt_your_current_balance')}:`, unit: i18n.t('txt_pts') }
  return (
    <KitSection title="Notes and errors">
      {isShown && (
        <KitFrame>
          <ErrorStrip
            text={i18n.t('txt_internet_checking_msg')}
            onClose={() => setIsShown(false)}
          />
        </KitFrame>
      )}
      <KitFrame>
        <UpdatingStrip text={i18n.t('txt_processing')} />
      </KitFrame>
      <KitFrame>
        <BalanceStrip {...balance} points={12480} />
      </KitFrame>
      <KitFrame>
        <BalanceStrip {...balance} points={320} isTooLow />
      </KitFrame>
      <KitCaption>Balance; red when the choice costs more</KitCaption>
    </KitSection>
  )
}
