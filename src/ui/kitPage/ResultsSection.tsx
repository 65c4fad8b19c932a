import { i18n } from '@/core/language/i18n'
import { Button } from '@/ui/display/Button'
import { FootCover } from '@/ui/display/useFootInset'
import { ResultPage } from '@/ui/results/ResultPage'
import { KitPiece, KitSection } from './KitSection'

/** Whole pages, shown here in a frame. */
export function ResultsSection() {
  return (
    <KitSection title="Results" note="a whole page">
      <FootCover value="nothing">
        <KitPiece name="ResultPage" note="with its buttons" isFramed style={{ height: 620 }}>
          <ResultPage
            title={i18n.t('txt_reciept_upload_success')}
            outcome="success"
            text={i18n.t('txt_reciept_upload_thank_you_message')}
            buttons={
              <>
                <Button label={i18n.t('txt_upload_view_status')} />
                <Button label={i18n.t('txt_upload_another_receipt')} kind="outline" />
              </>
            }
          />
        </KitPiece>
        <KitPiece name="ResultPage" note="with a closing bar" isFramed style={{ height: 500 }}>
          <ResultPage
            title={i18n.t('txt_error')}
            outcome="error"
            text={i18n.t('err_open_link')}
            onClose={() => undefined}
          />
        </KitPiece>
      </FootCover>
    </KitSection>
  )
}
