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
  void findMember(token)
  store.dispatch(pointBalanceActions.fetchActivityHistory(vipLanguage, token))
}

const isPaymentReturn = (link: string) => findPaymentReturn(decodeLink(link) ?? '') !== undefined

/**
 * Takes the links of the app's own scheme, from other apps and web pages as well as from its own
 * banners and messages, and opens what they name. `onCover` hears whether the screen has to be covered
 * meanwhile.
 */
export function createLinkReceiver(
  onCover: (isCovered: boolean) => void,
  loadHostTable: LoadHostTable,
) {
  const { begin, leave } = createWantedLink(onCover)
  /** The last link that came before there was a mall, and all that lead back from a payment. */
  let pendingLinks: string[] = []
  let endWaitForProfile = () => {}
  const awaitProfile = () => new Promise<void>(resolve => (endWaitForProfile = resolve))

  /** A browser may be offline when it needs the code. Once it is back, the last link opens. */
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

  /** A link that opens nothing leaves the shopper where they are. */
  async function handleLink(link: string) {
    const { isWanted, followPage, load } = begin()
    const decodedLink = decodeLink(link)
    if (decodedLink === null) return
    // Whatever comes meanwhile, members have to learn what became of their money.
    const endPayment = findPaymentReturn(decodedLink)
    if (endPayment) return endPayment()
    const { host = '', path = '' } = parseLink(decodedLink) ?? {}
    const handler = await findHandler(host, isWanted)
    if (!handler || !isWanted()) return
    followPage()
    const open = await handler(path, { load, awaitProfile })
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
    /** The shopper does not want to wait for the link. */
    leave,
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
      const due = pendingLinks
      pendingLinks = []
      due.forEach(navigate)
    },
    memberProfileLoaded: () => endWaitForProfile(),
  }
}
