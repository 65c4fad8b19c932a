import { i18n } from '@/core/language/i18n'
import { logFailure } from '@/core/reports/reportFailure'
import { buildSettings } from '@/core/settings/buildSettings'
import { links } from '@/platform/links'
import type { Dialogs } from '@/ui/dialogs/dialogs'

/** Malls with floor plans on the site of a maker of indoor maps. */
export const externalFloorPlanMalls = [
  { id: 37, site: buildSettings.INDOOR_MAP_37_URL },
  { id: 17, site: buildSettings.INDOOR_MAP_17_URL },
].filter(({ site }) => site !== '')

/** Offers to open the floor plan outside the app. Returns false if the app shows the mall's plan itself. */
export async function openExternalAppForFloorPlan(
  mallId: number,
  isConfirmed: Dialogs['isConfirmed'],
): Promise<boolean> {
  const mall = externalFloorPlanMalls.find(({ id }) => id === mallId)
  if (!mall) return false
  const hasAgreed = await isConfirmed(i18n.t('txt_confirm_leave_app'))
  if (hasAgreed) links.open(`${mall.site}/page/a`).catch(logFailure('The floor plan did not open'))
  return true
}
