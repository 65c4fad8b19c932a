import type { ScreenProps } from '@/core/navigation'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { Browser, type BrowserParams } from './Browser'

declare module '@/core/navigation' {
  interface RouteParams {
    Browser: BrowserParams
  }
}

export function BrowserScreen({ route }: ScreenProps<'Browser'>) {
  return (
    <ScreenContainer>
      <Browser {...route.params} request={route.params} />
    </ScreenContainer>
  )
}
