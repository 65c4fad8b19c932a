import { i18n } from '@/core/language/i18n'
import { EmptyActionView } from './EmptyView'

type TryAgainProps = {
  onRetry: () => void
  /** The reason, if more is known than a failed connection. */
  text?: string
}

/** Replaces content that could not be loaded, with a button to try again. */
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
