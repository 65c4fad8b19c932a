import { briefly } from '@/core/briefly'
import { i18n } from '@/core/language/i18n'
import { isProfileMissing } from '@/core/session/session'
import { whenInFront } from '@/core/whenInFront'
import { awaitMemberId } from '@/features/account/profile/awaitMemberId'
import { findWeChatNotes, type Spending } from '@/features/account/spending/spendingNotes'
import { controlLabel } from '@/ui/controlLabels'
import type { Dialogs } from '@/ui/dialogs/dialogs'

/** In milliseconds, as the page is locked meanwhile. */
const LONGEST_WAIT = 10_000

type Page = { navigation: Parameters<typeof whenInFront>[0]; dialogs: Dialogs }

/**
 * The payments that WeChat's link may be about. The phone finds them by the member's profile, which can take long
 * after a restart on a weak line. None if the member does not want to wait for it.
 */
export async function findReturnNotes(kind: Spending['kind'], { navigation, dialogs }: Page) {
  for (;;) {
    const search = awaitMemberId()
    await briefly(search, LONGEST_WAIT)
    if (!(await isProfileMissing())) return findWeChatNotes(kind)
    // If the login has expired, another page has opened.
    await whenInFront(navigation)
    const question = dialogs.isConfirmed(i18n.t('txt_spending_unknown'), {
      resolveButtonLabel: i18n.t('txt_try_again'),
      rejectButtonLabel: controlLabel('back'),
      isLeftByBack: true,
    })
    // Once the profile is there, the question answers itself.
    const answer = search.then(memberId => (memberId ? true : question))
    const goesOn = await Promise.race([question, answer])
    dialogs.hide()
    if (goesOn) continue
    // The caller closes the page, and must not close another one that has opened below the question.
    await whenInFront(navigation)
    return []
  }
}
