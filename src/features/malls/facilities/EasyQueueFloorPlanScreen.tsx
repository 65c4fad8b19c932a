import { useEffect } from 'react'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { urls } from '@/core/requests/urls'
import { getMemberId } from '@/core/session/session'
import { MallNameBar } from '@/features/malls/floorPlan/MallNameBar'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { ZoomPicture } from '@/ui/zoom/ZoomPicture'

declare module '@/core/navigation' {
  interface RouteParams {
    /** `floorplanname` consists of the facility's floor, type and neighbouring shop. */
    EasyQueueFloorPlan: { mall: Mall; floorplanname: string }
  }
}

export function EasyQueueFloorPlanScreen({ route }: ScreenProps<'EasyQueueFloorPlan'>) {
  const { mall, floorplanname } = route.params
  useEffect(() => FirebaseService.logEvent('facilties_floorplan_list', getMemberId()), [])
  const title = i18n.t('title_info_floorplan')
  const file = `${encodeURIComponent(floorplanname.toLowerCase())}.jpg`
  return (
    <TitledScreen title={title}>
      <MallNameBar mall={mall} />
      <ZoomPicture
        picture={`${urls.vipQueuing}facility_floorplan/${mall.id}/${file}`}
        alt={title}
      />
    </TitledScreen>
  )
}
