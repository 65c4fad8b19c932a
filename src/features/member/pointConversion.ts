import { i18n } from '@/core/language/i18n'
import { type LinkContext, settle } from '@/core/links/linkHandler'
import { NavigationService } from '@/core/navigation'
import { getMemberId, getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { getZarvoUrl } from '@/features/home/zarvoJsonHelpers'
import type { BrowserParams } from '@/ui/browser/Browser'

/** The page as it opens for whoever is logged in at this moment. */
async function createConversionPage(landingPage: string): Promise<BrowserParams> {
  const token = (await getUserLogin()) ?? ''
  const { vipLanguage } = store.getState().settings
  return {
    webUrl: getZarvoUrl(landingPage, token, getMemberId() ?? '', 'sideMenu', vipLanguage),
    hideNavHeader: true,
    title: i18n.t('txt_point_exchange_title'),
    enableJSAlert: true,
  }
}

/** Opens the page on which members convert points. */
export async function handlePointConversion(_path: string, { awaitProfile }: LinkContext) {
  const { zarvoJson } = store.getState().zarvoPointsConversion
  if (!zarvoJson) return
  const createPage = () => createConversionPage(zarvoJson.member_landing_url ?? '')
  if (!(await getUserLogin())) {
    NavigationService.navigate('Login', {
      nextRouteToReplace: 'Browser',
      nextRouteParamsCallback: createPage,
    })
  } else if (store.getState().memberProfile.memberProfile) {
    await settle()
    NavigationService.navigate('Browser', await createPage())
  } else {
    awaitProfile()
  }
}
