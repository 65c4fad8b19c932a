import { addresses } from '../../addresses'
import { fieldsOf, textOf } from '../../core/bodies'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { findMall } from '../../world/malls'
import { balanceOf } from '../../world/points'
import type { LangText } from '../../world/texts'
import { html, type Html } from './html'
import { closeButton, type PageRequest, type Pages } from './page'

/** The pages of the member zone that know who opens them, or ask for something. */
export function addMemberPages(pages: Pages, context: Context): void {
  pages.add('/pages/points-conversion.html', page => ({
    title: page.t({ en: 'Points Conversion', tc: '積分轉換', sc: '积分转换' }),
    body: html`${greet(page, context)}${closeButton(page.t)}`,
  }))

  pages.add('/pages/zarvo-credit.html', page => ({
    title: page.t({
      en: 'HK$100 to Spend at Zarvo',
      tc: '澤孚 HK$100 購物額',
      sc: '泽孚 HK$100 购物额',
    }),
    body: html`${greet(page, context)}${closeButton(page.t)}`,
  }))

  pages.add('/pages/quilo-account.html', page => ({
    title: page.t({ en: 'Quilo Account', tc: 'Quilo 帳戶', sc: 'Quilo 账户' }),
    body: html`${greet(page, context)}${closeButton(page.t)}`,
  }))

  pages.add('/pages/comment-form.html', page => ({
    title: page.t({ en: 'Feedback & Complaints', tc: '意見及投訴', sc: '意见与投诉' }),
    // The app may open a page with POST, too: only a comment makes it a form that was sent.
    body: textOf(fieldsOf(page.request), 'comment')
      ? html`<p>${page.t(thanks)}</p>`
      : showCommentForm(page),
  }))

  // The app names the language behind the "#", which no server gets to see.
  pages.add(`${addresses.UPLOAD_BASE_URL}vipFunction/index.html`, ({ origin }) => ({
    title: 'The Vantor',
    body: html`<img src="${origin}/pictures/rewards/chocolate-box.jpg?w=780" alt="" />
      ${birthdayOffer.map(
        ([language, text]) =>
          html`<p class="translation" id="/${language}/BirthdayOffer">${text}</p>`,
      )}`,
  }))
}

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

/** Tells whether the page knows the member by the token in its address. */
function greet({ query, t }: PageRequest, context: Context): Html {
  const member = findSession(context.world, textOf(query, 'member_token'))
  if (!member) return html`<p>${t(guest)}</p>`
  const name = { en: member.firstNameLang1, tc: member.firstNameLang2, sc: member.firstNameLang2 }
  const points = balanceOf(member)
  const balance = {
    en: `You have ${points} points.`,
    tc: `您有${points}分。`,
    sc: `您有 ${points} 分。`,
  }
  return html`<p>${t(welcome)}${t(name) || member.memberId}</p>
    <p>${t(balance)}</p>`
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
const memberNumber: LangText = { en: 'Member ID: ', tc: '會員編號：', sc: '会员编号：' }
const comment: LangText = { en: 'Your comment', tc: '您的意見', sc: '您的意见' }
const thanks: LangText = {
  en: 'Thank you. We answer within three working days.',
  tc: '多謝您的意見，我們會於三個工作天內回覆。',
  sc: '感谢您的意见，我们会在三个工作日内回复。',
}
