import { TitledScreen } from '@/ui/headers/TitledScreen'
import { SinglePage } from './SinglePage'

type CustomWebViewScreenProps = {
  webUrl?: string
  /** Shown when there is no address. */
  html?: string
  title?: string
  onBack: () => void
  /** A text that the page posted; payment pages post the JSON of their result. */
  onMessageEvent: (text: string) => void
}

/** A partner's page, such as a payment gateway. The screen that opens it handles its messages. */
export function CustomWebViewScreen(props: CustomWebViewScreenProps) {
  const { title = '', webUrl, html, onBack, onMessageEvent } = props
  return (
    <TitledScreen title={title} keepsCase onBack={onBack}>
      {Boolean(webUrl || html) && (
        <SinglePage
          label={title}
          address={webUrl}
          html={html}
          // A payment or a card may have been sent, and must not be sent twice. The page below finds out.
          onRetry={onBack}
          onMessage={onMessageEvent}
        />
      )}
    </TitledScreen>
  )
}
