import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { ResultPage } from '@/ui/results/ResultPage'

declare module '@/core/navigation' {
  interface RouteParams {
    MyPaymentWalletAddCardSuccess: undefined
  }
}

export function MyPaymentWalletAddCardSuccessScreen({
  navigation,
}: ScreenProps<'MyPaymentWalletAddCardSuccess'>) {
  return (
    <ResultPage
      title={i18n.t('txt_add_card_success_screen_title')}
      outcome="success"
      text={i18n.t('txt_add_card_success_message_content')}
      onClose={() => navigation.popTo('MyPaymentWallet')}
    />
  )
}
