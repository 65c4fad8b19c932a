import type { LinkHandler } from '@/core/links/linkHandler'
import { decodeLink, parseLink } from '@/core/links/linkPath'
import { pause } from '@/core/pause'
import { reportLater } from '@/core/reports/analytics'
import { logFailure } from '@/core/reports/reportFailure'
import { networkDialog } from '@/core/requests/networkAlerts'
import { getUserLogin } from '@/core/session/session'
import { store } from '@/core/state'
import { findMember } from '@/features/account/profile/findMember'
import { actionCreators as pointBalanceActions } from '@/features/member/points/pointBalanceActions'
import { findPaymentReturn } from '@/features/payment/paymentReturns'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import { links } from '@/platform/links'
import { createWantedLink } from './wantedLink'

type LoadHostTable = () => Promise<{ findHandler: (host: string) => LinkHandler | undefined }>

const RETRY_DELAY = 3000

/** Links may contain data that signs a member in to a partner, so only the host is reported. */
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
  void findMember(token)
  store.dispatch(pointBalanceActions.fetchActivityHistory(vipLanguage, token))
}

const isPaymentReturn = (link: string) => findPaymentReturn(decodeLink(link) ?? '') !== undefined

/** Opens what links of the app's own scheme name. `onCover` is called to cover and uncover the screen. */
export function createLinkReceiver(
  onCover: (isCovered: boolean) => void,
  loadHostTable: LoadHostTable,
) {
  const { begin, leave } = createWantedLink(onCover)
  /** The last link that arrived before a mall was chosen, and every link that returns from a payment. */
  let pendingLinks: string[] = []

  /** Offline, a browser can't load this code. It tries again for as long as the link is wanted. */
  async function findHandler(host: string, isWanted: () => boolean) {
    for (let attempt = 1; attempt === 1 || isWanted(); attempt++) {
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

  /** If a link opens nothing, the current page stays. */
  async function handleLink(link: string) {
    const { isWanted, followPage, load } = begin()
    const decodedLink = decodeLink(link)
    if (decodedLink === null) return
    // Whatever else happens, members must see the result of their payment.
    const endPayment = findPaymentReturn(decodedLink)
    if (endPayment) return endPayment()
    const { host, path = '' } = parseLink(decodedLink) ?? {}
    // Some links only open the app.
    if (!host) return
    const handler = await findHandler(host, isWanted)
    if (!handler || !isWanted()) return
    followPage()
    const open = await handler(path, { load })
    if (open && isWanted()) open()
  }

  function navigate(link: string | null) {
    if (!link) return
    const { common, memberProfile } = store.getState()
    if (!common.shouldHandleDeeplink) {
      pendingLinks = [...pendingLinks.filter(isPaymentReturn), link]
      return
    }
    if (!memberProfile.memberProfile) loadMember().catch(logFailure('The member was not loaded'))
    handleLink(link).catch(logFailure('A link was not opened'))
  }

  function handleOpenURL(link: string) {
    navigate(link)
    reportLater(() => firebaseAnalytics.logEvent('open_deep_link', { url: describeLink(link) }))
  }

  return {
    handleOpenURL,
    /** Called when the shopper does not want to wait for the link. */
    leave,
    /** Starts with the link that has launched the app. Returns a function that stops listening. */
    listen() {
      let hasNewerLink = false
      const stopListening = links.subscribe(link => {
        hasNewerLink = true
        handleOpenURL(link)
      })
      links
        .getInitialUrl()
        // If another link has arrived meanwhile, it is newer or the same one delivered twice.
        .then(link => (hasNewerLink ? undefined : navigate(link)))
        .catch(logFailure('The link that started the app was not read'))
      return stopListening
    },
    /** Once a mall is chosen: opens the links that have waited for it, and all later ones at once. */
    openGate() {
      const due = pendingLinks
      pendingLinks = []
      due.forEach(navigate)
    },
  }
}
