import { alertDialog } from '@/core/alertDialog'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { getMemberId, getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import type { BrowserParams } from '@/ui/browser/Browser'
import { getZarvoUrl } from './switches/zarvoJsonHelpers'
import type { ZarvoJson } from './switches/zarvoJsonService'

type ClubPageLook = {
  title?: string
  /** The page of the app from which it is opened, for the club's statistics. */
  source?: 'sideMenu' | 'rewards'
}

/** A page of the flagship mall's club, with the login of the current member. */
export async function createClubPage(
  address: string,
  { title, source = 'sideMenu' }: ClubPageLook = {},
): Promise<BrowserParams> {
  const token = (await getUserLogin()) ?? ''
  const { vipLanguage } = store.getState().settings
  return {
    webUrl: getZarvoUrl(address, token, getMemberId() ?? '', source, vipLanguage),
    title,
    hideNavHeader: true,
    enableJSAlert: true,
  }
}

export const createConversionPage = (address: string) =>
  createClubPage(address, { title: i18n.t('txt_point_exchange_title') })

async function openPage(create: () => Promise<BrowserParams>) {
  const page = await create().catch(logFailure('A club page was not opened'))
  if (page) NavigationService.navigate('Browser', page)
  else alertDialog(i18n.t('txt_error'), i18n.t('err_open_link'))
}

// The address is part of the remote switches, which may be missing.

export const openMemberClub = (switches: ZarvoJson | null) =>
  openPage(() => createClubPage(switches?.zarvo_side_menu_url ?? ''))

export const openPointConversion = (switches: ZarvoJson | null) =>
  openPage(() => createConversionPage(switches?.member_landing_url ?? ''))
