import type { FastifyInstance, FastifyRequest } from 'fastify'
import { randomUUID } from 'node:crypto'
import { campaignAddresses } from '../../addresses'
import { decodeText, fieldsOf, textOf } from '../../core/bodies'
import { isSame } from '../../core/checks'
import type { Context } from '../../core/context'
import { findSession } from '../../core/sessions'
import { keyOf } from '../../keys'
import type { Member } from '../../world/members'
import type { LangText } from '../../world/texts'
import { findMember } from '../../world/world'
import { html, type Html } from '../pages/html'
import { postButton, type PageRequest, type Pages } from '../pages/page'

type Family = {
  addresses: readonly string[]
  password: string
  title: LangText
  /** In the folder `offers/`. */
  picture: string
  /** The app shows these without a header. */
  isAlone?: true
}

const families: Family[] = [
  {
    addresses: campaignAddresses.CAMPAIGN_ESTAMP_URLS,
    password: 'CAMPAIGN_ESTAMP_PASSWORD',
    title: { en: 'Winter Stamps', tc: '冬日印花', sc: '冬日集章' },
    picture: 'winter-warmers',
  },
  {
    addresses: campaignAddresses.CAMPAIGN_GAME_URLS,
    password: 'CAMPAIGN_GAME_PASSWORD',
    title: { en: 'Lucky Draw', tc: '幸運抽獎', sc: '幸运抽奖' },
    picture: 'lunar-new-year',
  },
  {
    addresses: campaignAddresses.CAMPAIGN_STAMP_URLS,
    password: 'CAMPAIGN_STAMP_PASSWORD',
    title: { en: 'Stamp Card', tc: '印花卡', sc: '集章卡' },
    picture: 'art-month',
    isAlone: true,
  },
  {
    addresses: campaignAddresses.CAMPAIGN_BANK_REWARDS_URLS,
    password: 'CAMPAIGN_BANK_REWARDS_PASSWORD',
    title: { en: 'Bank Rewards', tc: '銀行獎賞', sc: '银行奖励' },
    picture: 'rainy-days',
    isAlone: true,
  },
  {
    addresses: campaignAddresses.CAMPAIGN_POINTS_DAY_URLS,
    password: 'CAMPAIGN_POINTS_DAY_PASSWORD',
    title: { en: 'Points Day', tc: '積分日', sc: '积分日' },
    picture: 'spring-garden',
    isAlone: true,
  },
  {
    addresses: campaignAddresses.CAMPAIGN_CARD_FESTIVAL_URLS,
    password: 'CAMPAIGN_CARD_FESTIVAL_PASSWORD',
    title: { en: 'Card Festival', tc: '信用卡購物節', sc: '信用卡购物节' },
    picture: 'autumn-edit',
    isAlone: true,
  },
]

/**
 * The campaign sites. Each exchanges the member's token for one of its own, which its pages use. The last
 * type of site uses the member token directly.
 */
export function addCampaigns(app: FastifyInstance, pages: Pages, context: Context): void {
  for (const family of families) {
    const doors = new Set(family.addresses.map(tokenAddressOf))
    doors.forEach(door => addTokenDoor(app, context, door, family.password))
    family.addresses.forEach(address =>
      pages.add(address, page => ({
        title: page.t(address.endsWith('mission.php') ? mission : family.title),
        picture: `offers/${family.picture}`,
        isAlone: family.isAlone,
        body: showStamps(page, findPageMember(page, context)),
      })),
    )
  }

  campaignAddresses.CAMPAIGN_MEMBER_URLS.forEach(address =>
    pages.add(address, page => {
      const member = findSession(context.world, readPostedToken(page.request))
      return {
        title: page.t({ en: 'Member Days', tc: '會員日', sc: '会员日' }),
        picture: 'offers/sweet-february',
        body: showStamps(page, member),
      }
    }),
  )
}

const mission: LangText = { en: 'Missions', tc: '任務', sc: '任务' }

function tokenAddressOf(address: string): string {
  if (address.endsWith('/game/')) return address.replace('/game/', '/api/')
  return address.replace(/(card|mission)\.php$/, '') + 'requesttoken.php'
}

function addTokenDoor(app: FastifyInstance, context: Context, door: string, password: string) {
  app.post(door, request => {
    const form = fieldsOf(request)
    if (!isSame(textOf(form, 'pw'), keyOf(password))) return { error: 'The password is wrong.' }
    const member = findSession(context.world, textOf(form, 'apptoken'))
    if (!member || member.memberId !== textOf(form, 'vid')) return { error: 'Unknown member.' }
    const token = randomUUID()
    context.world.pageTokens.set(token, member.memberId)
    return { token }
  })
}

function findPageMember({ query }: PageRequest, { world }: Context): Member | null {
  const memberId = world.pageTokens.get(textOf(query, 'token'))
  const isOwn = memberId !== undefined && memberId === textOf(query, 'vid')
  return (isOwn && findMember(world, memberId)) || null
}

/** A phone posts only the token; a browser's form sends it as a field without a value. */
function readPostedToken({ body }: FastifyRequest): string {
  return typeof body === 'string' ? decodeText(body.replace(/=$/, '')) : ''
}

const STAMPS = 10

function showStamps({ query, t }: PageRequest, member: Member | null): Html {
  if (!member) {
    const text = {
      en: 'Log in to The Vantor to collect stamps.',
      tc: '登入 The Vantor 即可儲印花。',
      sc: '登录 The Vantor 即可集章。',
    }
    return html`<p>${t(text)}</p>`
  }
  const collected = Number(member.memberId) % STAMPS
  const stamps = Array.from({ length: STAMPS }, (_, index) => index + 1)
  const isLocated = textOf(query, 'hasLocation')
  const name = t({
    en: member.firstNameLang1,
    tc: member.firstNameLang2,
    sc: member.firstNameLang2,
  })
  return html`<p>${name} · ${member.memberId}</p>
    <div class="stamps">
      ${stamps.map(stamp => html`<span class="${stamp <= collected && 'full'}">${stamp}</span>`)}
    </div>
    ${isLocated === 'n' && askForLocation(t)}`
}

function askForLocation(t: PageRequest['t']): Html {
  const text = {
    en: 'Show missions near me',
    tc: '顯示附近的任務',
    sc: '显示附近的任务',
  }
  return postButton({ eventName: 'locationChecking' }, t(text))
}
