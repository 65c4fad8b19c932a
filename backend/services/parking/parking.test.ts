/*
 * Sends the parking requests of a member's app to a test backend and checks its answers. The
 * backend is started once and reset before each test, so cars, plates and points changed by one
 * test don't reach the next. Requests to the parking address are signed by ask with the current
 * Date.now, which pass moves forward to let fees grow and cars come and go; the mock is removed
 * after each test. Within a test the order of steps matters, as later answers depend on what
 * earlier requests changed.
 */
import dayjs from 'dayjs'
import { sha256 } from '../../core/checks'
import { keyOf } from '../../keys'
import { startTestBackend, type Reply, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
beforeEach(() => backend.call('/_control/reset', { method: 'POST' }))
afterEach(() => jest.restoreAllMocks())
afterAll(() => backend.close())

const MINUTE = 60_000
const julian = '80426173'

type Car = { lpn: string; mallId: number; outstandingAmt: number; parkingTime: string }
type Answer = { status?: string | number; message?: string; carList?: Car[]; freeHrTill?: string }

/**
 * The same time goes into the header and the signature, because the backend rebuilds the signature
 * from the header. Another key changes both the key header and the signature.
 */
function ask<Reply = Answer>(path: string, body: object, key = keyOf('PARKING_API_KEY')) {
  const time = String(Date.now())
  const headers = {
    'x-cpms-key': key,
    'x-cpms-timestamp': time,
    'x-cpms-sign': sha256(`${key}_${time}`),
  }
  return backend.json<Reply>(`/parking-${path}`, { headers, body })
}
const askForCars = (memberToken: string, key?: string) =>
  ask('contactless/parkingInfo', { memberToken }, key)

/** Moves the stand-in's clock forward. */
function pass(minutes: number) {
  // Date.now may be mocked already, so calls add up: pass(1) and then pass(11) end 12 minutes
  // after the first moment. Between the calls the mocked clock stands still. Code that reads the
  // time through new Date() doesn't notice the mock.
  const later = Date.now() + minutes * MINUTE
  jest.spyOn(Date, 'now').mockReturnValue(later)
}

test("a member's car stays parked, costs more and more, and nobody else learns where", async () => {
  const token = await backend.logIn()
  const { status, carList } = await askForCars(token)
  expect(status).toBe(0)
  expect(carList).toMatchObject([{ lpn: 'QE1068', mallId: 5, outstandingAmt: 28 }])
  // Any time from 01:40 to 01:49 is accepted, so the test doesn't depend on the exact minute in
  // which it runs.
  expect(carList?.[0]?.parkingTime).toMatch(/^01:4\d$/)
  // An empty token passes the signature check and fails at the session, while a wrong key fails
  // before the token is looked at; hence two different codes.
  expect(await askForCars('')).toMatchObject({ status: 'F002' })
  expect(await askForCars(token, 'another key')).toMatchObject({ status: 'F003' })
  const other = await backend.logIn('60000007')
  expect((await askForCars(other)).carList?.map(({ lpn }) => lpn)).toEqual(['HK2046', 'LM808'])
  // Five minutes raise the fee from 28 to 32, and a second car of the member, VN882, is now listed
  // with a fee of 4.
  pass(5)
  expect((await askForCars(token)).carList).toMatchObject([
    { lpn: 'QE1068', outstandingAmt: 32 },
    { lpn: 'VN882', outstandingAmt: 4 },
  ])
})

test('free hours cost points or receipts, once in a stay, and the car that is paid for leaves', async () => {
  const token = await backend.logIn()
  // These fields are shared by both ways to get free hours. The backend takes the member from
  // lmsToken and the car from lpn and carParkId.
  const car = { memberId: julian, lpn: 'QE1068', carParkId: 51, mallId: 5, lmsToken: token }
  const gifts = (redeemType: string) =>
    backend.askAs<{ content: { giftList: { giftId: number; extraData: object }[] } }>(
      token,
      '/gift/matchedlist',
      { mallId: 5, redeemType },
    )
  const [oneHour] = (await gifts('B')).content.giftList
  expect(oneHour?.extraData).toMatchObject({ carParkRedeemHours: 1 })
  const redeem = (fields = {}) =>
    ask('contactless/giftreservebybonuspoint', {
      ...car,
      giftId: oneHour?.giftId,
      qty: 1,
      ...fields,
    })
  // HK2046 is listed for another member, so no car is found for this one and the answer is
  // notParked.
  expect(await redeem({ lpn: 'HK2046', carParkId: 52 })).toEqual({ status: 6 })
  // The gift is checked before anything is spent, so this failed try doesn't count as the one
  // exchange of the stay.
  expect(await redeem({ giftId: 1 })).toEqual({ status: 4 })
  const reserved = await redeem()
  expect(reserved.status).toBe(0)
  expect(reserved.freeHrTill).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d$/)
  // The first exchange set the car's pointMinutes, and a value above 0 makes the same request a
  // duplicate.
  expect(await redeem()).toEqual({ status: 2 })

  const earned = (await gifts('S')).content.giftList[0]
  const today = dayjs().format('YYYY-MM-DD')
  const receipt = { shop: { shopId: 5001 }, amount: 320.5, type: 'T' }
  const sent = { mallId: 5, transactionDate: today, receiptList: [receipt] }
  const upload = () => backend.askAs<Reply>(token, '/spending/receiptupload', sent)
  const { submittedTransactionId } = (await upload()).content as { submittedTransactionId: number }
  // The id from the upload is read at each call, so the identical request can be sent before and
  // after the clock moves.
  const spend = () =>
    ask('contactless/giftreservebyspending', {
      ...car,
      giftId: earned?.giftId,
      transactionDate: today,
      spendingTransactionIdList: [submittedTransactionId],
    })
  // A receipt counts only with status 'A'. Right after the upload the request is refused, which
  // marks nothing, and a minute later the same request succeeds.
  expect(await spend()).toEqual({ status: 5 })
  pass(1)
  expect(await spend()).toMatchObject({ status: 0 })
  // Each request filled its own counter with 60 minutes. Together they cover the stay of less than
  // two hours, so nothing is left to pay.
  expect((await askForCars(token)).carList).toMatchObject([
    { outstandingAmt: 0, redeemedMins: 60, redeemedBonusMins: 60 },
  ])

  const headers = { 'x-api-key': keyOf('PARKING_PAYMENT_API_KEY') }
  // With an empty memberId the backend finds the driver through the registered plate.
  const body = { memberId: '', carRegMark: 'QE1068', carparkId: 51, mallId: 5 }
  const checkOut = () =>
    backend.json<object>('/parking-payment/checkoutMGPSPayment', { headers, body })
  expect(await checkOut()).toEqual({ result: 1, gracePeriod: 15 })
  // Eleven minutes after the checkout the car has left, within the 15 minutes of grace, so a
  // second checkout finds no car and gets 98.
  pass(11)
  expect((await askForCars(token)).carList?.map(({ lpn }) => lpn)).toEqual(['VN882'])
  expect(await checkOut()).toEqual({ result: 98 })
})

test('a new plate is found by its card at once, or drives in soon; some are refused', async () => {
  const [token, memberId] = [await backend.logIn(), julian]
  const card = { cardno: '12345678', cardType: 1 }
  const register = (lpn: string, cardno = card.cardno) =>
    ask('contactless/registration', { memberId, lpn, cardType: 1, cardno })
  const plates = async () =>
    (await ask<{ lpnList: object[] }>('contactless/licensePlateList', { memberToken: token }))
      .lpnList
  expect(await ask('card/parkingInfo', card)).toMatchObject({ carList: [{ lpn: 'KV7214' }] })
  // Both refusals come from the plate itself and not from the limit, since the next registration
  // still succeeds.
  expect(await register('NO4040')).toMatchObject({ status: 1 })
  expect(await register('HK2046')).toMatchObject({ status: 1 })
  // KV7214 is already parked with this very card, as the request before showed, so the plate is
  // validated at once.
  expect(await register('KV7214')).toEqual({ status: 0, message: '' })
  expect((await plates()).at(-1)).toEqual({ lpn: 'KV7214', validationSts: true })
  // KV7214 took the member's last place, so a further plate is refused by the limit.
  expect((await register('AB1234')).message).toContain('3 vehicle plates')

  // Removing a plate frees the place that AB1234 needs. Its car isn't parked yet, so it starts
  // without validation.
  await ask('contactless/removeVehicle', { memberId, lpn: 'KV7214' })
  await register('AB1234')
  expect((await plates()).at(-1)).toEqual({ lpn: 'AB1234', validationSts: false })
  // The arrival is planned 60 seconds after the registration; two minutes are past that.
  pass(2)
  expect((await askForCars(token)).carList?.at(-1)).toMatchObject({ lpn: 'AB1234', mallId: 5 })
  const gate = () => backend.json<object>('/_control/gate', { body: { plate: 'AB1234' } })
  // The gate turns the car's state round: it is parked now, so the first call drives it out and
  // the second one in again.
  expect(await gate()).toEqual({ driven: 'out' })
  expect(await gate()).toEqual({ driven: 'in' })
  // Sets the length of the stay directly, without moving the clock; 20 minutes cost 8.
  await backend.json('/_control/parked', { body: { plate: 'AB1234', minutes: 20 } })
  expect((await askForCars(token)).carList?.at(-1)).toMatchObject({ outstandingAmt: 8 })
})

test('each car park answers in the way of its maker', async () => {
  const { parking } = await backend.json<{ parking: Record<string, string>[] }>('/content/12.json')
  const fetchText = async (url = '') => (await fetch(url)).text()
  // The car parks are told apart by their order in the content, so this order has to stay as it
  // is.
  const [cameras, cards, list] = parking
  expect(cameras?.api).toMatch(/GetCarLocInfo$/)
  // One car park answers with XML and the next with a JSON list whose count is a string, so both
  // are compared as raw text.
  expect(await fetchText(cards?.get_vacancy_api)).toMatch(/<car><vacancyinfo vacancy="\d+"/)
  expect(await fetchText(list?.get_vacancy_api)).toMatch(/^\[{"AvailableBay":"\d+"}]$/)
  expect(await fetchText(`${cards?.api}KV7214`)).toContain('license_plate="KV7214"')
  expect(await fetchText(`${cards?.api}LM808`)).toBe('<car></car>')
  expect((await fetch(cameras!.api!, { method: 'POST' })).status).toBe(401)
})

test('only the member who owes a fee is told of it', async () => {
  // The member who logs in and the member who is asked about are separate, so that one can ask
  // about another with a valid token of their own.
  const askFor = async (vid: string, memId: string) => {
    const login = await backend.json<{ verifytoken: string }>('/home-fresh/login', {
      body: { vid },
    })
    const body = { memId, verifytoken: login.verifytoken }
    return backend.json<object>('/autopay/AppCheckStatus', { body })
  }
  const debtor = '80426213'
  const owed = { FA: 1, outstandingAmt: 96, outstandingRecords: [{ lpn: 'TR4406' }] }
  expect(await askFor(debtor, debtor)).toMatchObject(owed)
  expect(await askFor(julian, julian)).toMatchObject({ FA: 0, outstandingRecords: [] })
  // Julian's token doesn't fit the debtor's id, and the answer must not contain the sum at all.
  expect(await askFor(julian, debtor)).not.toHaveProperty('outstandingAmt')
})

test('autopay stays off until the member switches it on again', async () => {
  const login = await backend.json<{ verifytoken: string }>('/home-fresh/login', {
    body: { vid: julian },
  })
  const askAutopay = (path: string, fields = {}) => {
    const body = { memId: julian, verifytoken: login.verifytoken, ...fields }
    return backend.json<{ FA: number }>(`/autopay/${path}`, { body })
  }
  // In each round an update without an Autopay field follows the change; it must leave the value
  // as it was, for 2 as well as for 0.
  for (const Autopay of [2, 0]) {
    expect(await askAutopay('AppUpdateStatus', { Autopay })).toMatchObject({ FA: Autopay })
    await askAutopay('AppUpdateStatus', { update: 1 })
    expect(await askAutopay('AppCheckStatus')).toMatchObject({ FA: Autopay })
  }
})
