import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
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
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={onBack}
        hideRightButton
      />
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
    </ScreenContainer>
  )
}
