/*
 * Lists, adds and deletes the cards that members pay for parking with. Each request needs the
 * gateway's key and is answered with a result number. Listing finds the member by a login token,
 * the others by the member's id. Changing the default and deleting both start from findCard, and
 * together they keep a single default among a member's cards.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import { hasKey } from '../../core/checks'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { openCardSession } from './cardPages'

/** The results of the payment gateway, whose replies have no envelope. */
const results = { done: 1, unknownMember: 10, refused: 99 }

/** The members' cards in the parking payment gateway. */
export function addCardWallet(app: FastifyInstance, context: Context): void {
  // A wrong key gives result 99 in an ordinary reply, without an HTTP error, so callers have to
  // read the result.
  const answer = (path: string, build: (request: FastifyRequest) => object) =>
    app.post(addresses.PARKING_PAYMENT_URL + path, request =>
      hasKey(request, 'PARKING_PAYMENT_API_KEY') ? build(request) : { result: results.refused },
    )

  answer('/listRegisteredCard', request => {
    const member = findSession(context.world, textOf(fieldsOf(request), 'memberToken'))
    if (!member) return { result: results.unknownMember }
    const own = context.world.cards.filter(({ memberId }) => memberId === member.memberId)
    const cardList = own.map(({ id, type, suffix, expiryDate, isDefault }) => ({
      cardId: id,
      cardType: type,
      cardSuffix: suffix,
      expiryDate: expiryDate ?? 'n/a',
      default: isDefault,
    }))
    return { result: results.done, cardList, payTypeList: [1, 2, 3] }
  })

  answer('/createTokenizationSession', request => {
    const fields = fieldsOf(request)
    const session = openCardSession(context, textOf(fields, 'memberId'), textOf(fields, 'locale'))
    // A session adds its sessionId and successIndicator to the reply, and both are needed to open
    // the card page. It is null for an unknown member.
    return session ? { result: results.done, ...session } : { result: results.unknownMember }
  })

  answer('/setDefaultCard', request => {
    const { card, own } = findCard(request, context)
    if (!card) return { result: results.refused }
    // One pass sets the chosen card's flag and clears the others, so there is no moment with two
    // defaults between requests.
    own.forEach(one => (one.isDefault = one === card))
    return { result: results.done }
  })

  answer('/deleteCard', request => {
    const { card, own } = findCard(request, context)
    if (!card) return { result: results.refused }
    context.world.cards = context.world.cards.filter(one => one !== card)
    // The list own was made before the removal and still contains the card, so it has to be
    // skipped. If the third of three cards was the default, the first takes over; after the last
    // card there is nothing to pass it to.
    const next = own.find(one => one !== card)
    if (card.isDefault && next) next.isDefault = true
    return { result: results.done }
  })
}

function findCard(request: FastifyRequest, { world }: Context) {
  const fields = fieldsOf(request)
  // The card is searched only among the member's own, so the id of another member's card finds
  // nothing. The filtered list holds the same objects as the world, which is why changing
  // isDefault on them takes effect.
  const own = world.cards.filter(({ memberId }) => memberId === textOf(fields, 'memberId'))
  return { own, card: own.find(({ id }) => id === textOf(fields, 'cardId')) }
}
