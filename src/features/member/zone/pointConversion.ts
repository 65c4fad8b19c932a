import { i18n } from '@/core/language/i18n'
import { type LinkContext, settle } from '@/core/links/linkHandler'
import { handleLoginRequire } from '@/core/session/handleLoginRequire'
import { getMemberId, getUserLogin, isProfileMissing } from '@/core/session/session'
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
  if (await isProfileMissing()) return awaitProfile()
  await settle()
  const landingPage = zarvoJson.member_landing_url ?? ''
  await handleLoginRequire('Browser', () => createConversionPage(landingPage))
}
