import dayjs from 'dayjs'
import { FLASH_DEAL_PATH } from '../../addresses'
import { textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { isRefusal } from '../../core/replies'
import { findMall } from '../../world/malls'
import type { Credentials } from '../../world/members'
import { hasStock } from '../../world/redemptions'
import {
  FLASH_DEAL_DAYS,
  findReward,
  isFlashDeal,
  rewards,
  type FlashDeal,
} from '../../world/rewards'
import { joinTexts, sameText, text } from '../../world/texts'
import { logIn } from '../member/account'
import { FLASH_DEAL_PAYMENT } from '../payment/paymentPages'
import { sellReward } from '../payment/rewardSale'
import { readAccountForm, showAccountForm } from './accountForm'
import { html } from './html'
import type { NextPage, Page, PageRequest, Pages } from './page'
import { listPrices, toDollars, type Priced } from './priceList'

/** The site of the flash deals. They can only be bought here, not in the app. */
export function addFlashDealPages(pages: Pages, context: Context): void {
  pages.add(`${FLASH_DEAL_PATH}*`, page => showSale(page, context))
  pages.add(`${FLASH_DEAL_PATH}buy/:id`, page => {
    const deal = findReward(textOf(page.request.params as { id: string }, 'id'))
    return deal && isFlashDeal(deal) ? showOrder(deal, page, context) : null
  })
}

/**
 * The sale, after a waiting room. Leaving the waiting room gives a token, with which the shopper can return
 * without waiting.
 */
function showSale(page: PageRequest, context: Context): Page {
  const { request, t } = page
  const isOpen = /[?&]noq_t=./.test(request.url)
  const enter = text('Enter the sale', '進入搶購', '进入抢购')
  const last = dayjs().add(FLASH_DEAL_DAYS[1], 'day')
  const until = text(
    `Until ${last.format('D MMMM')}, while stocks last.`,
    `優惠至${last.format('M月D日')}，售完即止。`,
    `优惠至${last.format('M月D日')}，售完为止。`,
  )
  const deals = rewards.filter(isFlashDeal).map(deal => {
    const priced = toPriced(deal, context)
    // Deals can only be opened after the waiting room.
    return isOpen ? { ...priced, ...linksOf(deal, page, context) } : priced
  })
  return {
    title: t(text('Flash Deals', '限時搶購', '限时抢购')),
    picture: 'offers/new-year-countdown',
    body: html`<p>${t(until)}</p>
      ${!isOpen && html`<a class="main" href="${toSale(page)}">${t(enter)}</a>`}
      ${listPrices(deals, page)}`,
  }
}

const toSale = ({ language }: PageRequest) =>
  `${FLASH_DEAL_PATH}sale?lang=${language}&noq_t=turn-${Date.now()}`

const isSoldOut = (deal: FlashDeal, { world }: Context) => !hasStock(deal, 0, world.redemptions)

function toPriced(deal: FlashDeal, context: Context): Priced {
  const [before, now] = deal.dollars.map(toDollars) as [string, string]
  const soldOut = text(`${now} · Sold out`, `${now} · 已售罄`, `${now} · 已售罄`)
  return {
    picture: `rewards/${deal.picture}`,
    name: deal.name,
    price: isSoldOut(deal, context) ? soldOut : sameText(now),
    before,
  }
}

function linksOf(deal: FlashDeal, { language }: PageRequest, context: Context): Partial<Priced> {
  const { id, dollars, mallIds } = deal
  const price = toDollars(dollars[1])
  return {
    link: `dizeveredid://flashdealdetail/${mallIds[0]}/${id}`,
    message: { eventName: 'flashdeal_view', eventParams: id },
    ...(!isSoldOut(deal, context) && {
      order: {
        link: `${FLASH_DEAL_PATH}buy/${id}?lang=${language}`,
        label: text(`Buy for ${price}`, `以 ${price} 購買`, `以 ${price} 购买`),
      },
    }),
  }
}

/** The app does not send the member's data, so buyers have to log in first. */
function showOrder(deal: FlashDeal, page: PageRequest, context: Context): Page | NextPage {
  const { language, request, t } = page
  const account = readAccountForm(request)
  const answer = account && buy(deal, account, context)
  if (answer && !isRefusal(answer)) {
    return { next: `${FLASH_DEAL_PAYMENT}?lang=${language}&token=${answer.token}` }
  }
  const mistakes = answer ? { password: answer.text } : {}
  const mall = findMall(deal.mallIds[0] ?? 0)
  const form = html`${mall && html`<p>${t(joinTexts(collection, '', mall.name))}</p>`}
  ${showAccountForm(page, { button: toPayment, mistakes })}`
  return {
    title: t(text('Your Order', '您的訂單', '您的订单')),
    body: html`${listPrices([toPriced(deal, context)], page)} ${!isSoldOut(deal, context) && form}
      <p><a href="${toSale(page)}">${t(others)}</a></p>`,
  }
}

function buy(deal: FlashDeal, account: Credentials, context: Context) {
  const member = logIn(context.world, account)
  if (isRefusal(member)) return member
  const order = { reward: deal, points: 0, dollars: deal.dollars[1], action: 'N' } as const
  const fields = { mallId: deal.mallIds[0] ?? 0, qty: 1, password: account.password }
  return sellReward(order, { fields, member }, context)
}

const collection = text('To be collected at ', '領取地點：', '领取地点：')
const others = text('All Flash Deals', '所有限時搶購', '所有限时抢购')
const toPayment = text('Log In and Pay', '登入並付款', '登录并支付')
