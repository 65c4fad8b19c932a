import { useEffect } from 'react'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { FirebaseService } from '@/core/reports/analytics'
import { urls } from '@/core/requests/urls'
import { getMemberId } from '@/core/session/session'
import { MallNameBar } from '@/features/malls/floorPlan/MallNameBar'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { ZoomPicture } from '@/ui/zoom/ZoomPicture'

declare module '@/core/navigation' {
  interface RouteParams {
    /** `floorplanname` is made of the facility's floor, type and neighbouring shop. */
    EasyQueueFloorPlan: { mall: Mall; floorplanname: string }
  }
}

/** Where to find one facility. */
export function EasyQueueFloorPlanScreen({ route, navigation }: ScreenProps<'EasyQueueFloorPlan'>) {
  const { mall, floorplanname } = route.params
  useEffect(() => FirebaseService.logEvent('facilties_floorplan_list', getMemberId()), [])
  const file = `${encodeURIComponent(floorplanname.toLowerCase())}.jpg`
  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={i18n.t('title_info_floorplan').toUpperCase()} />}
        onPressLeftNav={() => navigation.goBack}
        hideRightButton
      />
      <MallNameBar mall={mall} />
      <ZoomPicture picture={`${urls.vipQueuing}facility_floorplan/${mall.id}/${file}`} />
    </ScreenContainer>
  )
}
