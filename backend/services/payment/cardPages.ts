/*
 * Serves the pages on which a card registration is decided by a button, and posts the result to
 * the app. The page for Visa and Mastercard needs a session that openCardSession created before;
 * the one for UnionPay needs only a known member. Both continue in answerWith, which shows the
 * buttons first and, once the form is posted, adds the card and shows the outcome.
 */
import { randomUUID } from 'node:crypto'
import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { addCard, type Card } from '../../world/cards'
import { text, toPageLanguage, type LangText, type PageLanguage } from '../../world/texts'
import { findMember } from '../../world/world'
import { postAtStart, type Page, type PageRequest, type Pages } from '../pages/page'
import { chooseFrom } from './choicePage'

/** The results that the pages post to the app. */
const outcomes = { added: 1, refused: 3, cancelled: 100 }

const title = text('Register a Card', '登記信用卡', '登记信用卡')

/**
 * The type is what is stored with a new card. Satisfies checks the entries but keeps their exact
 * keys, from which Brand is derived.
 */
const brands = {
  visa: { type: 1, label: text('Add a Visa card', '新增 Visa 卡', '添加 Visa 卡') },
  mastercard: { type: 2, label: text('Add a Mastercard', '新增萬事達卡', '添加万事达卡') },
  unionpay: { type: 3, label: text('Add a UnionPay card', '新增銀聯卡', '添加银联卡') },
} satisfies Record<string, { type: Card['type']; label: LangText }>

type Brand = keyof typeof brands

/** Creates the page to register a Visa card or Mastercard. It can be used once, by this member. */
export function openCardSession({ world }: Context, memberId: string, locale: string) {
  if (!findMember(world, memberId)) return null
  // The indicator is the first 16 characters of a second UUID, hyphens included. The page asks for
  // it together with the session's id.
  const [sessionId, successIndicator] = [randomUUID(), randomUUID().slice(0, 16)]
  world.cardSessions.set(sessionId, {
    memberId,
    language: toPageLanguage(locale),
    successIndicator,
  })
  return { sessionId, successIndicator }
}

/** The gateway's pages on which members register their cards. */
export function addCardPages(pages: Pages, context: Context): void {
  const base = addresses.PARKING_PAYMENT_URL

  pages.add(`${base}/hosted_checkout.html`, page => {
    const { query } = page
    const sessionId = textOf(query, 'sessionId')
    const session = context.world.cardSessions.get(sessionId)
    // Session, indicator and member have to belong together. An unknown session gives undefined,
    // which equals no text from the query.
    const isOpen =
      session?.successIndicator === textOf(query, 'successIndicator') &&
      session.memberId === textOf(query, 'memberId')
    if (!isOpen) return showOutcome('refused', page)
    const answer = answerWith(['visa', 'mastercard'], session.memberId, session.language, page)
    // Showing the form keeps the session, so the page can be reloaded. Posting it ends the session
    // whatever was chosen, a refusal or cancellation too.
    if (isAnswered(page)) context.world.cardSessions.delete(sessionId)
    return answer
  })

  pages.add(`${base}/appgw/enroll`, page => {
    const memberId = textOf(page.query, 'memberId')
    // No session is involved here, so this page can be opened again for the same member.
    if (!findMember(context.world, memberId)) return showOutcome('refused', page)
    return answerWith(['unionpay'], memberId, page.language, page)
  })

  const isAnswered = ({ request }: PageRequest) => request.method === 'POST'

  function answerWith(
    offered: Brand[],
    memberId: string,
    language: PageLanguage,
    page: PageRequest,
  ): Page {
    // The language is passed in, since the hosted page takes it from the session and the UnionPay
    // page from the request.
    const t = (words: LangText) => words[language]
    if (!isAnswered(page)) {
      const choices = [
        ...offered.map(value => ({ value, label: brands[value].label })),
        { value: 'refused', label: text('The bank refuses it', '銀行拒絕', '银行拒绝') },
        { value: 'cancelled', label: text('Cancel', '取消', '取消') },
      ]
      // The form posts to the address it was opened with, query included, so the session and
      // member are checked again when the answer comes.
      const address = page.origin + page.request.url
      return { title: t(title), body: chooseFrom(choices, address, {}, t) }
    }
    const choice = textOf(fieldsOf(page.request), 'choice')
    // Only brands that this page offers are found: 'unionpay' posted to the hosted page adds no
    // card and ends as refused, like any other unexpected choice.
    const brand = offered.find(one => one === choice)
    if (brand) addCard(context.world, memberId, brands[brand].type)
    return showOutcome(brand ? 'added' : choice === 'cancelled' ? 'cancelled' : 'refused', page, t)
  }
}

const closing = {
  added: text('Your card is registered.', '信用卡已登記。', '信用卡已登记。'),
  refused: text('The card was not registered.', '信用卡未能登記。', '信用卡未能登记。'),
  cancelled: text('Cancelled.', '已取消。', '已取消。'),
}

/**
 * Without a t the page's own language is used, as for refusals before a session or member is
 * accepted.
 */
function showOutcome(
  outcome: keyof typeof outcomes,
  page: PageRequest,
  t: PageRequest['t'] = page.t,
): Page {
  return { title: t(closing[outcome]), body: postAtStart({ result: outcomes[outcome] }) }
}
