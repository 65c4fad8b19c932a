import { i18n } from '@/core/language/i18n'
import { EmptyActionView } from './EmptyView'

type TryAgainProps = {
  onRetry: () => void
  /** What went wrong, where more is known than that nothing came. */
  text?: string
}

/** Stands in place of what could not be loaded, and asks for it once more. */
export function TryAgain({ onRetry, text = i18n.t('txt_internet_checking_msg') }: TryAgainProps) {
  return (
    <EmptyActionView
      icon="problem"
      title={text}
      actionText={i18n.t('txt_try_again')}
      onAction={onRetry}
    />
  )
}
