import { keyOf } from '../../keys'
import { orderHeaders, signedHeaders, startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeEach(async () => {
  backend = await startTestBackend()
})
afterEach(() => backend.close())

const memberId = '80426173'

type Answer = {
  result: string | number
  rtnMsg?: string
  content?: { message: string[] }
  redirectHtmlContent?: string
  responseRedirectUrl?: string
  prepayId?: string
  prepayid?: string
  orderId?: string
  orderReferenceNo?: string
  orderReferenceNum?: string
  octopusUri?: string
  payUrl?: string
  paymentStatus?: number
  paymentRecordList?: { referenceId?: string; orderReferenceNum?: string; status: number }[]
  sessionId?: string
  successIndicator?: string
  cardList?: { cardId: string; cardType: number; default: boolean }[]
}

const ask = (path: string, body: object, headers: Record<string, string> = {}) => {
  const key = path.startsWith('/parking') ? 'PARKING_PAYMENT_API_KEY' : 'REWARD_PAYMENT_API_KEY'
  return backend.json<Answer>(path, { headers: { 'x-api-key': keyOf(key), ...headers }, body })
}

/** Chooses on a page how it ends, and answers with what the page posts to the app. */
async function choose(address: string, choice: string, fields: Record<string, string> = {}) {
  const body = new FormData()
  Object.entries({ ...fields, choice }).forEach(([name, value]) => body.set(name, value))
  const page = await (await backend.call(address, { method: 'POST', body })).text()
  const [, message = 'null'] = /data-message-at-start="([^"]*)"/.exec(page) ?? []
  return JSON.parse(message.replaceAll('&quot;', '"')) as { result: unknown } | null
}

const tokenOf = (page = '') => /name="token" value="([^"]*)"/.exec(page)?.[1] ?? ''

/** The data that a redemption changes. */
async function readState(memberToken: string) {
  const history = await backend.askAs<{ content: { giftRedemptionTransactionList: unknown[] } }>(
    memberToken,
    '/member/giftredemptionhistory',
  )
  const profile = await backend.json<{ content: { bonusPointsBalance: { balance: number }[] } }>(
    '/aws-gateway/member/memberProfile',
    { headers: signedHeaders(memberToken), body: {} },
  )
  const { bonusPointsBalance } = profile.content
  const balance = bonusPointsBalance.reduce((sum, one) => sum + one.balance, 0)
  return { balance, gifts: history.content.giftRedemptionTransactionList.length }
}

const perfume = {
  rewardId: 'GG1004',
  rewardType: 'G',
  mallId: 5,
  qty: 2,
  tier: '1',
  password: 'Vantor88',
  locale: 'en_US',
}

test.each([
  { choice: 'paid', result: '1', points: 3200, gifts: 2 },
  { choice: 'refused', result: '-50', points: 0, gifts: 0 },
  { choice: 'cancelled', result: '100', points: 0, gifts: 0 },
])('a bank lets a card pay: $choice', async ({ choice, result, points, gifts }) => {
  const memberToken = await backend.logIn()
  const before = await readState(memberToken)
  const reply = await ask('/reward-payment/emall-pay/mpgs/gift/redemption/3ds', {
    ...perfume,
    memberToken,
    cardId: 'card-1',
  })
  expect(reply.redirectHtmlContent).toContain('HK$440')
  const token = tokenOf(reply.redirectHtmlContent)
  expect(await choose('/reward-payment/bank', choice, { token })).toEqual({ result })
  // The result can't be changed by going back to the page.
  expect(await choose('/reward-payment/bank', 'paid', { token })).toEqual({ result })
  expect(await readState(memberToken)).toEqual({
    balance: before.balance - points,
    gifts: before.gifts + gifts,
  })
})

test.each([
  { why: 'a wrong password', change: { password: 'else' }, result: '-29' },
  { why: 'too few pieces', change: { qty: 99 }, result: '-29' },
  { why: 'an expired card', change: { cardId: 'card-2' }, result: '-1' },
  { why: 'a login that is over', change: { memberToken: 'else' }, result: '-29' },
])('nothing is charged with $why', async ({ change, result }) => {
  const memberToken = await backend.logIn()
  const body = { ...perfume, memberToken, cardId: 'card-1', ...change }
  const reply = await ask('/reward-payment/emall-pay/mpgs/gift/redemption/3ds', body)
  expect(reply.result).toBe(result)
  expect(reply.rtnMsg ?? reply.content?.message[0]).toBeTruthy()
})

test('a reward paid by WeChat is known as paid once WeChat has the money', async () => {
  const memberToken = await backend.logIn()
  const base = '/reward-payment/emall-pay'
  const order = await ask(`${base}/wechatPay/gift/initial`, { ...perfume, memberToken })
  const enquire = async () => {
    const body = { orderReferenceNoList: [order.orderReferenceNo] }
    return (await ask(`${base}/paymentRecord/enquiry`, body)).paymentRecordList
  }
  expect(await enquire()).toEqual([{ referenceId: order.orderReferenceNo, status: 0 }])
  await choose(`/wechat/pay?token=${order.prepayId}`, 'paid')
  expect(await enquire()).toEqual([{ referenceId: order.orderReferenceNo, status: 10 }])
})

/** Logs in on the page that sells a flash deal, and returns the next page. */
function order(reward: string, password = 'Vantor88') {
  const body = new FormData()
  const login = { phonePrefix: '852', phone: '6000 0001', password }
  Object.entries(login).forEach(([name, value]) => body.set(name, value))
  return backend.call(`/flash-deal/buy/${reward}?lang=tc`, { method: 'POST', body })
}

test('a flash deal is sold once for each payment, until none is left', async () => {
  const memberToken = await backend.logIn()
  const before = await readState(memberToken)
  expect(await (await order('GG1002', 'else')).text()).toContain('手機號碼或密碼不正確')
  expect((await order('GG1001')).status).toBe(404)
  const pay = async (choice: string) => {
    const page = await order('GG1002')
    expect(await page.text()).toContain('HK$880')
    const address = page.url.replace(backend.origin, '')
    await choose(address, choice)
    await choose(address, 'paid')
  }
  await pay('cancelled')
  for (let left = 8; left > 0; left--) await pay('paid')
  expect(await readState(memberToken)).toEqual({ ...before, gifts: before.gifts + 8 })
  const soldOut = await (await order('GG1002')).text()
  expect(soldOut).toContain('已售罄')
  expect(soldOut).not.toContain('<form')
})

test('a food order is paid once, and leads back to the partner', async () => {
  const path = '/reward-payment/emall-pay/unionpay/common/payment/pay'
  const order = { memberId, orderReferenceNum: 'QF 7', cardId: 'card-3' }
  expect(await ask(path, order)).toEqual({ result: '-50' })
  const paid = await ask(path, order, orderHeaders())
  const { result, responseRedirectUrl = '' } = paid
  expect(result).toBe('1')
  const page = await backend.call(decodeURI(responseRedirectUrl).replace(backend.origin, ''))
  expect(await page.text()).toContain('QF 7')

  // A member who missed the answer gets it again, and does not pay twice.
  expect(await ask(path, order, orderHeaders())).toEqual(paid)
  const bank = '/reward-payment/emall-pay/mpgs/common/payment/3ds'
  const { redirectHtmlContent } = await ask(bank, { ...order, cardId: 'card-1' }, orderHeaders())
  expect(redirectHtmlContent).toContain('<h1>The payment is complete.</h1>')
  expect(tokenOf(redirectHtmlContent)).toBe('')
  const stranger = { ...order, memberId: '80426207' }
  expect(await ask(path, stranger, orderHeaders())).toMatchObject({ result: '-1' })
})

test('the bank knows the price of a meal, in the language in which it was ordered', async () => {
  const menu = await (await backend.call('/partners/pickup/order.html?lang=sc')).text()
  const [, orderReferenceNum] = /foodorderpayment\/(\w+)\/pickup\/62.5/.exec(menu) ?? []
  const body = { memberId, orderReferenceNum, cardId: 'card-1' }
  const path = '/reward-payment/emall-pay/mpgs/common/payment/3ds'
  const { redirectHtmlContent } = await ask(path, body, orderHeaders())
  expect(redirectHtmlContent).toContain('HK$62.50')
  expect(redirectHtmlContent).toContain('确认付款')
})

test('a food order that is cancelled takes no money, also not on a page that is still open', async () => {
  const base = '/reward-payment/emall-pay'
  const order = { memberId, orderReferenceNum: 'QF8', buyerType: 'ios' }
  const start = () =>
    ask(
      `${base}/wechatPay/common/payment/pay`,
      order,
      orderHeaders('FOOD_ORDERING_WECHAT_PAY_API_KEY'),
    )
  const { prepayId } = await start()
  const cancel = `${base}/paymentRecord/common/urlEnquiry/cancel`
  expect(await ask(cancel, order, orderHeaders())).toMatchObject({ result: '1' })
  await choose(`/wechat/pay?token=${prepayId}`, 'paid')
  const body = { orderReferenceNumList: ['QF8'] }
  const { paymentRecordList } = await ask(
    `${base}/paymentRecord/common/enquiry`,
    body,
    orderHeaders(),
  )
  expect(paymentRecordList).toEqual([{ orderReferenceNum: 'QF8', status: 20 }])
  expect(await start()).toMatchObject({ result: '-1' })
})

test('a parking fee is taken once, by card or by WeChat', async () => {
  const debtor = '80426213'
  const fee = { memberId: debtor, carRegMark: 'TR4406', orderReference: 'QP260931', amount: 96 }
  const pay = (body: object) => ask('/parking-payment/commitMGPSPayment', { ...fee, ...body })
  expect(await pay({ cardId: 'card-1' })).toEqual({ result: 3 })

  const start = () => ask('/parking-payment/startWeChatPayment', fee)
  const [first, second] = [await start(), await start()]
  const check = async ({ orderId }: Answer) =>
    (await ask('/parking-payment/checkPaymentStatus', { memberId: debtor, orderId })).paymentStatus
  expect(await check(first)).toBe(2)
  await choose(`/wechat/pay?token=${first.prepayid}`, 'paid')
  await choose(`/wechat/pay?token=${second.prepayid}`, 'paid')
  expect([await check(first), await check(second)]).toEqual([1, 3])
  expect(await start()).toEqual({ result: 3 })
})

test('a parked car is paid for with UnionPay or Octopus, and then owes nothing', async () => {
  const car = { memberId: '80426207', carRegMark: 'HK2046', carparkId: 52 }
  const startWith = (way: string) => ask(`/parking-payment/start${way}Payment`, car)
  const pathOf = (address = '') => address.replace(backend.origin, '')
  const { octopusUri, orderReferenceNum } = await startWith('Octopus')
  const askOctopus = () => {
    const fields = { ...car, orderReferenceNumList: [orderReferenceNum] }
    return ask('/parking-payment/octopusPaymentResult', fields)
  }
  const { payUrl, orderId } = await startWith('Union')
  await choose(pathOf(payUrl), 'cancelled')
  const order = { memberId: car.memberId, orderId }
  expect(await ask('/parking-payment/checkPaymentStatus', order)).toMatchObject({
    paymentStatus: 100,
  })
  expect(await askOctopus()).toEqual({ result: 3 })
  await choose(pathOf(octopusUri), 'paid')
  expect(await askOctopus()).toEqual({ result: 1 })
  expect(await startWith('Union')).toEqual({ result: 3 })
})

test("a member's first card is the one to pay with, and its page takes one card", async () => {
  const member = '80426207'
  const memberToken = await backend.logIn('60000007')
  const list = async () =>
    (await ask('/parking-payment/listRegisteredCard', { memberToken })).cardList
  const session = await ask('/parking-payment/createTokenizationSession', { memberId: member })
  const { sessionId, successIndicator } = session
  const page = `/parking-payment/hosted_checkout.html?sessionId=${sessionId}&successIndicator=${successIndicator}&memberId=`

  expect(await choose(page + memberId, 'visa')).toEqual({ result: 3 })
  expect(await choose(page + member, 'visa')).toEqual({ result: 1 })
  expect(await choose(page + member, 'visa')).toEqual({ result: 3 })
  const unionPay = `/parking-payment/appgw/enroll?memberId=${member}&lang=Zh_HK`
  expect(await choose(unionPay, 'cancelled')).toEqual({ result: 100 })
  expect(await choose(unionPay, 'unionpay')).toEqual({ result: 1 })
  expect(await list()).toMatchObject([
    { cardType: 1, default: true },
    { cardType: 3, default: false },
  ])
})
