import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { findMall } from '../../world/malls'
import { balanceOf } from '../../world/points'
import { isAtMall, rewards, type Reward } from '../../world/rewards'
import { sameText, text, type LangText } from '../../world/texts'
import { html, type Html } from './html'
import { memberNumber, type PageRequest, type Pages } from './page'
import { listPrices, toPoints, type Priced } from './priceList'

const ZARVO = 2

/** The pages of the member zone that use the member's data or contain a form. */
export function addMemberPages(pages: Pages, context: Context): void {
  pages.add('/pages/points-conversion.html', page => ({
    title: page.t(text('Points Conversion', '積分轉換', '积分转换')),
    picture: 'malls/zarvo-cover',
    isAlone: true,
    body: html`${greet(page, context)}
      <h2>${page.t(text('What your points become', '積分可轉換為', '积分可转换为'))}</h2>
      ${listPrices(rewards.filter(isForPointsAtZarvo).map(toPriced), page)}`,
  }))

  pages.add('/pages/zarvo-credit.html', page => ({
    title: page.t(zarvoCredit.name),
    picture: 'malls/zarvo-cover',
    isAlone: true,
    body: html`${greet(page, context)} ${listPrices([zarvoCredit], page)}
      <p>${page.t(creditTerms)}</p>`,
  }))

  pages.add('/pages/quilo-account.html', page => ({
    title: page.t(text('Quilo Account', 'Quilo 帳戶', 'Quilo 账户')),
    picture: 'offers/autumn-edit',
    isAlone: true,
    body: html`${greet(page, context)}
      <p>${page.t(clubIntroduction)}</p>
      <h2>${page.t(text('Your prices at Zarvo', '您在澤孚的專享價', '您在泽孚的专享价'))}</h2>
      ${listPrices(clubPrices, page)}`,
  }))

  pages.add('/pages/comment-form.html', page => ({
    title: page.t({ en: 'Feedback & Complaints', tc: '意見及投訴', sc: '意见与投诉' }),
    // The app may also open the page with POST, so only a comment shows that the form was submitted.
    body: textOf(fieldsOf(page.request), 'comment')
      ? html`<p>${page.t(thanks)}</p>`
      : showCommentForm(page),
  }))

  // The language is behind the "#", which is not sent to the server.
  pages.add(`${addresses.UPLOAD_BASE_URL}vipFunction/index.html`, () => ({
    title: 'The Vantor',
    picture: 'rewards/chocolate-box',
    body: html`${birthdayOffer.map(
      ([language, words]) =>
        html`<p class="translation" id="/${language}/BirthdayOffer">${words}</p>`,
    )}`,
  }))
}

const isForPointsAtZarvo = (reward: Reward) =>
  'points' in reward && !reward.isFor && isAtMall(reward, ZARVO)

const toPriced = (reward: Reward): Priced => ({
  picture: `rewards/${reward.picture}`,
  name: reward.name,
  price: toPoints('points' in reward ? reward.points : 0),
  link: `dizeveredid://rewards/${ZARVO}/${reward.id}`,
})

const zarvoCredit: Priced = {
  picture: 'rewards/gift-card',
  name: text('HK$100 to Spend at Zarvo', '澤孚 HK$100 購物額', '泽孚 HK$100 购物额'),
  price: toPoints(1000),
}
const creditTerms = text(
  'All shops and restaurants of Zarvo take it. Change it at the customer care counter on Level 1.',
  '適用於澤孚所有商店及餐廳，請到一樓顧客服務中心換領。',
  '适用于泽孚所有店铺和餐厅，请到一楼顾客服务中心兑换。',
)

const clubIntroduction = text(
  'The members’ club of Zarvo: what you spend there brings points by itself, without a receipt.',
  '澤孚會員俱樂部：在澤孚消費自動賺取積分，毋須上載收據。',
  '泽孚会员俱乐部：在泽孚消费自动赚积分，无需上传小票。',
)
const clubPrices: Priced[] = [
  {
    picture: 'rewards/parking-weekend',
    name: text('Valet parking', '代客泊車', '代客泊车'),
    price: sameText('HK$60'),
    before: 'HK$90',
  },
  {
    picture: 'rewards/afternoon-tea',
    name: text('Tea for two in the lounge', '貴賓室二人下午茶', '贵宾室双人下午茶'),
    price: sameText('HK$168'),
    before: 'HK$268',
  },
  {
    picture: 'rewards/leather-bag',
    name: text('An hour with a personal shopper', '私人購物顧問一小時', '私人购物顾问一小时'),
    price: text('Free', '免費', '免费'),
    before: 'HK$300',
  },
]

const birthdayOffer = [
  [
    'en',
    'Happy birthday! All month long you earn double points, and a box of chocolates waits for you at every customer care counter. Just show your member code.',
  ],
  [
    'zh-tw',
    '生日快樂！生日月份內消費可賺雙倍積分，更可憑會員二維碼於任何顧客服務中心領取朱古力一盒。',
  ],
  [
    'zh-cn',
    '生日快乐！生日当月消费可赚双倍积分，还可凭会员二维码在任意顾客服务中心领取巧克力一盒。',
  ],
] as const

/** Shows whether the page has recognised the member by the token in its address. */
function greet({ query, t }: PageRequest, context: Context): Html {
  const member = findSession(context.world, textOf(query, 'member_token'))
  if (!member) return html`<p>${t(guest)}</p>`
  const name = { en: member.firstNameLang1, tc: member.firstNameLang2, sc: member.firstNameLang2 }
  const points = toPoints(balanceOf(member))
  const balance = text(`You have ${points.en}.`, `您有${points.tc}。`, `您有 ${points.sc}。`)
  return html`<p>${t(welcome)}${t(name) || member.memberId}<br />${t(balance)}</p>`
}

function showCommentForm({ query, t }: PageRequest): Html {
  const mall = findMall(Number(textOf(query, 'mid')))
  const isAboutMall = textOf(query, 'mallType') !== 'theVantor'
  const memberId = textOf(query, 'vipNum')
  return html`<form method="post" enctype="multipart/form-data">
    <p>${t(question)}<b>${isAboutMall ? t(mall?.name ?? anyMall) : 'The Vantor'}</b></p>
    ${memberId && html`<p>${t(memberNumber)}${memberId}</p>`}
    <textarea name="comment" rows="6" required aria-label="${t(comment)}"></textarea>
    <button>${t({ en: 'Send', tc: '傳送', sc: '发送' })}</button>
  </form>`
}

const guest: LangText = {
  en: 'Please log in to take part.',
  tc: '請先登入以參加。',
  sc: '请先登录再参加。',
}
const welcome: LangText = { en: 'Welcome, ', tc: '歡迎，', sc: '欢迎，' }
const question: LangText = {
  en: 'Tell us what you think about ',
  tc: '請告訴我們您的意見：',
  sc: '请告诉我们您的意见：',
}
const anyMall: LangText = { en: 'our malls', tc: '旗下商場', sc: '旗下商场' }
const comment: LangText = { en: 'Your comment', tc: '您的意見', sc: '您的意见' }
const thanks: LangText = {
  en: 'Thank you. We answer within three working days.',
  tc: '多謝您的意見，我們會於三個工作天內回覆。',
  sc: '感谢您的意见，我们会在三个工作日内回复。',
}
