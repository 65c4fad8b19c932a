import { i18n } from '@/core/language/i18n'
import { controlLabel } from '@/ui/controlLabels'
import { ShareButton } from '@/ui/display/ShareButton'
import { HeaderBar } from '@/ui/headers/HeaderBar'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { commonImages } from '@/ui/images'
import { KitPiece, KitSection } from './KitSection'

export function HeadersSection() {
  return (
    <KitSection title="Headers" note="53 high, title 15">
      <KitPiece name="NavHeader" note="back, HeaderTitle, InboxIconButton" isFramed>
        <NavHeader titleView={<HeaderTitle title={i18n.t('txt_offer')} />} unreadCount={3} />
      </KitPiece>
      <KitPiece name="HeaderTitle" note="the logo; beside it a button of the screen's own" isFramed>
        <NavHeader
          titleView={<HeaderTitle isImage />}
          customRightNavButton={
            <ShareButton
              message={'Solane Place\nAfternoon Tea for Two\nhttps://example.com/reward'}
            />
          }
        />
      </KitPiece>
      <KitPiece name="HeaderBar" note="light, an icon on each side" isFramed>
        <HeaderBar
          leftIcon={commonImages.IMG_CROSS_ICON}
          leftIconLabel={controlLabel('close')}
          title={i18n.t('txt_login')}
          rightIcon={commonImages.IMG_MORE_SETTING_BLACK_ICON}
          rightIconLabel={i18n.t('txt_settings')}
        />
      </KitPiece>
    </KitSection>
  )
}
