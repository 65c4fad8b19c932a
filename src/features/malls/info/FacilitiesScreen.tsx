import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { MallWebPage } from './MallWebPage'

declare module '@/core/navigation' {
  interface RouteParams {
    Facilities: {
      /** Write-only. */
      mallId: number
      /** Write-only. */
      mallName: string
      webViewUrl: string
    }
  }
}

export function FacilitiesScreen({ route }: ScreenProps<'Facilities'>) {
  const title = i18n.t('title_info_facilities')
  return (
    <TitledScreen title={title}>
      <MallWebPage url={route.params.webViewUrl} title={title} />
    </TitledScreen>
  )
}
