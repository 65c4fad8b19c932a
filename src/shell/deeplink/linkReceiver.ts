import type { LinkContext, LinkHandler } from '@/core/links/linkHandler'
import { decodeLink, parseLink } from '@/core/links/linkPath'
import { pause } from '@/core/pause'
import { reportLater } from '@/core/reports/analytics'
import { logFailure } from '@/core/reports/reportFailure'
import { networkDialog } from '@/core/requests/networkAlerts'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { actionCreators as memberProfileActions } from '@/features/account/profile/memberProfileActions'
import { actionCreators as pointBalanceActions } from '@/features/member/points/pointBalanceActions'
import { handleWeChatReturn, isWeChatReturn } from '@/features/payment/paymentReturns'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import { links } from '@/platform/links'

type FindHandler = (host: string) => Promise<LinkHandler | undefined>
type LoadHostTable = () => Promise<{ findHandler: (host: string) => LinkHandler | undefined }>

const RETRY_DELAY = 3000

/** Links may carry what signs a member in to a partner: of those, only the host is for others. */
function describeLink(link: string): string {
  const decodedLink = decodeLink(link)
  const host = decodedLink !== null && parseLink(decodedLink)?.host
  if (host && host !== 'sso') return link
  return /^[a-z][a-z\d+.-]*:\/\/[\w-]*/i.exec(decodedLink ?? link)?.[0] ?? ''
}

async function loadMember() {
  const token = await getUserLogin()
  if (!token) return
  const { vipLanguage } = store.getState().settings
  store.dispatch(memberProfileActions.getMemberProfile(token))
  store.dispatch(pointBalanceActions.fetchActivityHistory(vipLanguage, token))
}

/** A link that opens nothing leaves the shopper where they are. */
async function handleLink(link: string, context: LinkContext, findHandler: FindHandler) {
  const decodedLink = decodeLink(link)
  if (decodedLink === null) return
  if (isWeChatReturn(decodedLink)) return handleWeChatReturn()
  const { host = '', path = '' } = parseLink(decodedLink) ?? {}
  const handler = await findHandler(host)
  await handler?.(path, context)
}

/**
 * Takes the links of the app's own scheme, from other apps and web pages as well as from its own
 * banners and messages, and opens what they name. `load` covers the screen while it works.
 */
export function createLinkReceiver(load: LinkContext['load'], loadHostTable: LoadHostTable) {
  /** The last link that came before there was a mall. */
  let pendingLink: string | null = null
  /** The last link that needs the member's profile. */
  let linkAwaitingProfile: string | null = null
  let handled = 0

  /** A browser may be offline when it needs the code. Once it is back, the last link opens. */
  async function findHandler(host: string) {
    const number = ++handled
    for (let attempt = 1; attempt === 1 || number === handled; attempt++) {
      try {
        return (await loadHostTable()).findHandler(host)
      } catch (error) {
        if (attempt === 1) {
          logFailure('The links were not loaded')(error)
          networkDialog()
        }
        await pause(RETRY_DELAY)
      }
    }
    return undefined
  }

  function navigate(link: string | null) {
    if (!link) return
    const { common, memberProfile } = store.getState()
    if (!common.shouldHandleDeeplink) {
      pendingLink = link
      return
    }
    if (!memberProfile.memberProfile) loadMember().catch(logFailure('The member was not loaded'))
    const awaitProfile = () => {
      linkAwaitingProfile = link
    }
    handleLink(link, { load, awaitProfile }, findHandler).catch(logFailure('A link was not opened'))
  }

  function handleOpenURL(link: string) {
    navigate(link)
    reportLater(() => firebaseAnalytics.logEvent('open_deep_link', { url: describeLink(link) }))
  }

  return {
    handleOpenURL,
    /** Begins with the link that started the app. Answers how to stop. */
    listen() {
      let hasNewerLink = false
      const stopListening = links.subscribe(link => {
        hasNewerLink = true
        handleOpenURL(link)
      })
      links
        .getInitialUrl()
        // A link that has come since is the same one, delivered twice, or a newer one.
        .then(link => (hasNewerLink ? undefined : navigate(link)))
        .catch(logFailure('The link that started the app was not read'))
      return stopListening
    },
    /** There is a mall: links that waited for it are opened, as are all later ones. */
    openGate() {
      const link = pendingLink
      pendingLink = null
      navigate(link)
    },
    memberProfileLoaded() {
      const link = linkAwaitingProfile
      linkAwaitingProfile = null
      navigate(link)
    },
  }
}
