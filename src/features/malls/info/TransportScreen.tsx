import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { SegmentHeader } from '@/ui/headers/SegmentHeader'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { MallWebPage } from './MallWebPage'
import { TaxiStation } from './TaxiStation'

declare module '@/core/navigation' {
  interface RouteParams {
    Transport: {
      /** Write-only. */
      mallId: number
      /** Write-only. */
      mallName: string
      webViewUrl: string
      /** The picture from the camera at the taxi station; empty if the mall has none. */
      taxiTvUrl: string
    }
  }
}

export function TransportScreen({ route }: ScreenProps<'Transport'>) {
  const { webViewUrl, taxiTvUrl } = route.params
  const [segmentIndex, setSegmentIndex] = useState(0)
  const title = i18n.t('title_info_transport')
  return (
    <TitledScreen title={title}>
      {taxiTvUrl !== '' && (
        <SegmentHeader
          hideLeftButton
          values={[i18n.t('txt_transport_guide'), i18n.t('txt_taxi_station')]}
          selectedIndex={segmentIndex}
          onChange={setSegmentIndex}
        />
      )}
      {segmentIndex === 0 ? (
        <MallWebPage url={webViewUrl} title={title} />
      ) : (
        <TaxiStation cameraUrl={taxiTvUrl} />
      )}
    </TitledScreen>
  )
}
