import { AdobeService } from '@/core/reports/analytics'
import { trackClick } from '@/core/reports/tracking'
import { getMemberId } from '@/core/session/session'
import type { CarInfo } from '@/features/parking/car/carInfo'

type Mall = Pick<CarInfo, 'mallId' | 'mallName'>

export const freeHoursReports = {
  page(name: string, { mallId, mallName }: Partial<Mall>) {
    const memberId = getMemberId()
    AdobeService.trackPage(name, {
      'qeloMall.theVantor.action.event': name,
      'qeloMall.theVantor.user.memberID': String(memberId),
      'qeloMall.theVantor.content.mallName': String(mallName),
      'qeloMall.theVantor.content.mallId': String(mallId),
      'qeloMall.theVantor.user.loginStatus': memberId ? 'logged-in' : 'not logged-in',
    })
  },
  click(name: string, { mallId, mallName }: Mall) {
    trackClick(name, { 'content.mallName': String(mallName), 'content.mallId': mallId })
  },
}
