import { act, fireEvent, screen } from '@testing-library/react-native'
import type { RouteParams } from '@/core/navigation'
import { WECHAT_PAYMENT_TYPE_PARKING } from '@/core/settings/appConstants'
import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import type { Move } from '@/core/testNavigation'
import { parkingService } from '@/features/parking/service/parkingService'
import type { RegisteredCard } from '@/features/payment/gateway/registeredCard'
import { unionPay, visa } from '@/features/payment/methods/testPayments'
import {
  forgetWeChatOrder,
  getWeChatOrder,
  keepWeChatOrder,
} from '@/features/payment/weChat/weChatOrders'
import { weChat } from '@/platform/weChat'
import { renderScreen, settle } from '@/ui/renderScreen'
import { OnlinePaymentSelectScreen } from './OnlinePaymentSelectScreen'
import type { ParkingFee } from './parkingFee'
import type { ParkingPaymentStatus } from './parkingPaymentStatus'
import { answerDebt, carFee, debt, parkedCar, startParkingFees } from './testParkingFees'

const startWeChat = jest.spyOn(parkingService, 'startWeChatPayment')
const check = jest.spyOn(parkingService, 'checkPaymentStatus')
const openWeChat = jest.spyOn(weChat, 'openBusinessWebView')

beforeEach(async () => {
  jest.clearAllMocks()
  openWeChat.mockResolvedValue()
  await setStorageText(storageKeys.WECHAT_REGISTER_STATUS, 'SUCCESS')
  await forgetWeChatOrder(WECHAT_PAYMENT_TYPE_PARKING)
})

type Params = RouteParams['OnlinePaymentSelectPage']

async function open(params: Params, cards: RegisteredCard[] = [visa], cars = [parkedCar]) {
  const store = startParkingFees(cards, cars)
  const moves = renderScreen(OnlinePaymentSelectScreen, params)
  await settle()
  return { store, moves }
}

const press = async (name: string | RegExp, wait?: number) => {
  fireEvent.press(screen.getAllByRole('button', { name })[0]!)
  await settle(wait)
}
/** A dialog takes its time to go. */
async function expectAlert(text: string | RegExp) {
  expect(screen.getByText(text)).toBeOnTheScreen()
  await press('OK', 350)
}
const keep = (parkingFee: ParkingFee) =>
  keepWeChatOrder(WECHAT_PAYMENT_TYPE_PARKING, { reference: 'W1', parkingFee, memberId: 7 })
const answerOrder = (...statuses: number[]) =>
  statuses.forEach(paymentStatus => check.mockResolvedValueOnce({ result: 1, paymentStatus }))

/** Opens the cards, and has the page there tell how a payment has ended. */
async function payByCard(moves: Move[], status: ParkingPaymentStatus, isAnswerLost = false) {
  await press('Credit Card')
  const [route, params] = moves.pop()!
  expect(route).toBe('OnlinePayment')
  const page = params as RouteParams['OnlinePayment']
  await act(() => page.callbackHandlePaymentStatusChange(status, isAnswerLost))
  return page
}

const notComplete = 'Incomplete transaction.'
const invalidCard = /Check your card details/

test.each([
  { status: 'FAILED', text: notComplete },
  { status: 'INVALID_CAR_NUMBER', text: notComplete },
  { status: 'INVALID_SECURITY_CODE', text: invalidCard },
  { status: 'INVALID_EXPIRY_DATE', text: invalidCard },
  { status: 'PROCESSING', text: null },
  { status: 'USER_CANCEL', text: null },
] as const)('a payment that has ended as $status: $text', async ({ status, text }) => {
  const { moves } = await open(carFee)
  await payByCard(moves, status)
  expect(moves).toEqual([])
  if (text) await expectAlert(text)
  else expect(screen.queryByRole('button', { name: 'OK' })).toBeNull()
  expect(screen.getByRole('button', { name: 'WeChat' })).toBeOnTheScreen()
})

test('a parked car owes what it owes by now, and is found by its plate', async () => {
  const other = { ...parkedCar, lpn: 'VN882', outstandingAmt: 64 }
  const { store, moves } = await open({ ...carFee, parkedCarIndex: 0 }, [], [other, parkedCar])
  expect(screen.getByText('$32')).toBeOnTheScreen()
  const carPlateList = { ...store.getState().memberParking.carPlateList, parkedCarList: [other] }
  act(() => store.have({ memberParking: { carPlateList } }))
  expect(screen.getByText('$32')).toBeOnTheScreen()

  await payByCard(moves, 'SUCCESS')
  expect(moves).toEqual([['Parking']])
  expect(store.getState().memberParking.gracePeriod).toBe(15)
  expect(screen.queryByRole('button', { name: 'WeChat' })).toBeNull()
})

test.each([
  { outstandingAmt: 0, memId: '7', isLeft: true },
  { outstandingAmt: 96, memId: '7', isLeft: false },
  { outstandingAmt: 0, memId: '8', isLeft: false },
])('a paid debt, of which $memId has $outstandingAmt left', async ({ isLeft, ...left }) => {
  answerDebt(left.outstandingAmt, left.memId)
  const { moves } = await open({ ...debt, hideCancelButton: true })
  expect(screen.getByText('$96')).toBeOnTheScreen()
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull()
  await payByCard(moves, 'SUCCESS')
  expect(moves.map(([name]) => name)).toEqual(isLeft ? ['RESET', 'Parking'] : [])
  // It can't be paid a second time, nor does it hold the member any longer.
  expect(screen.queryByRole('button', { name: 'WeChat' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Back' })).toBeOnTheScreen()
})

test('a debt whose payment seems to have failed may be paid all the same', async () => {
  answerDebt(0)
  const { moves } = await open(debt)
  await payByCard(moves, 'FAILED')
  expect(moves.map(([name]) => name)).toEqual(['RESET', 'Parking'])
  expect(screen.queryByText(notComplete)).toBeNull()
})

test.each([carFee, debt])('a fee whose payment got no answer is not paid twice', async fee => {
  const { moves } = await open(fee, [visa], [{ ...parkedCar, outstandingAmt: 32 }])
  const getCars = jest.spyOn(parkingService, 'getContactlessParkingInfo')
  getCars.mockRejectedValue('offline')
  jest.spyOn(parkingService, 'getAutopayStatus').mockRejectedValue('offline')
  const page = await payByCard(moves, 'FAILED', true)
  // Nobody knows yet whether it is paid: neither page may say so, or pay again.
  expect(screen.queryByText(notComplete)).toBeNull()
  expect(await act(() => page.isStillOwed())).toBe(false)
  await press('WeChat')
  expect(startWeChat).not.toHaveBeenCalled()
  expect(moves).toEqual([])

  getCars.mockResolvedValue({ status: 0, carList: [{ ...parkedCar, outstandingAmt: 0 }] })
  answerDebt(0)
  expect(await act(() => page.isStillOwed())).toBe(false)
  expect(moves.at(-1)).toEqual(['Parking'])
})

test('WeChat is asked once for two taps, and its order is kept without the member’s token', async () => {
  await open(debt)
  startWeChat.mockResolvedValueOnce({ result: 1, orderId: 'W1', prepayid: 'pre' })
  fireEvent.press(screen.getByRole('button', { name: 'WeChat' }))
  await press('WeChat')
  expect(startWeChat).toHaveBeenCalledTimes(1)
  expect(startWeChat).toHaveBeenCalledWith({
    ...{ memberId: 7, amount: 96, carParkId: 51, mallId: 5, lpn: 'QE1068' },
    ...{ locale: 'zh_HK', deviceType: 'ios', orderReference: 'QP1' },
  })
  expect(openWeChat).toHaveBeenCalledWith({ type: 1, query: { token: 'pre' } })
  const kept = await getWeChatOrder(WECHAT_PAYMENT_TYPE_PARKING)
  expect(kept).toMatchObject({ reference: 'W1', parkingFee: { orderId: 'QP1' } })
  expect(JSON.stringify(kept)).not.toContain('verifyToken')
})

test('a fee that WeChat does not begin is not paid', async () => {
  await open(carFee)
  startWeChat.mockResolvedValueOnce({ result: 3 })
  await press('WeChat')
  await expectAlert(notComplete)
  expect(openWeChat).not.toHaveBeenCalled()
})

test.each(['WeChat', 'Credit Card'])(
  'who has paid, and comes back without WeChat’s link, does not pay again by %s',
  async way => {
    await keep(carFee)
    const { moves } = await open(carFee)
    answerOrder(1)
    await press(way)
    expect(moves).toEqual([['Parking']])
    expect(startWeChat).not.toHaveBeenCalled()
  },
)

test('the order of another fee says nothing about this one', async () => {
  await keep(debt)
  const { moves } = await open(carFee, [visa], [])
  await press('Credit Card')
  expect(moves).toMatchObject([['OnlinePayment', carFee]])
  expect(check).not.toHaveBeenCalled()
})

test('after a restart, WeChat’s link finds the fee and waits until it is paid', async () => {
  jest.useFakeTimers()
  try {
    await keep(carFee)
    answerOrder(2, 2, 1)
    startParkingFees([], [])
    const moves = renderScreen(OnlinePaymentSelectScreen, { outTradeNo: 'outTradeNo' })
    await act(() => jest.advanceTimersByTimeAsync(100))
    expect(check).toHaveBeenCalledTimes(1)
    expect(screen.getByText('QE1068')).toBeOnTheScreen()
    expect(screen.getByText('Loading...')).toBeOnTheScreen()
    await act(() => jest.advanceTimersByTimeAsync(6000))
    expect(check).toHaveBeenCalledTimes(3)
    expect(moves).toEqual([['Parking']])
  } finally {
    jest.useRealTimers()
  }
})

test('WeChat’s link tells of the fee that WeChat took, whichever the page shows', async () => {
  await keep({ ...debt, carInfo: { ...debt.carInfo, verifyToken: undefined } })
  answerOrder(1)
  const askDebt = answerDebt(0)
  const { moves } = await open({ ...carFee, outTradeNo: 'outTradeNo' })
  expect(moves.map(([name]) => name)).toEqual(['RESET', 'Parking'])
  expect(askDebt).toHaveBeenCalledWith(7, 'v')
  expect(screen.getByText('$96')).toBeOnTheScreen()
})

test('a link that is followed a second time asks nothing and leads back', async () => {
  const { moves } = await open({ outTradeNo: 'outTradeNo' })
  expect(moves).toEqual([['GO_BACK']])
  expect(check).not.toHaveBeenCalled()
  expect(screen.queryByRole('button', { name: 'WeChat' })).toBeNull()
})

test('members without a default card can still pay by card', async () => {
  const { moves } = await open(carFee, [unionPay])
  await press('Credit Card')
  expect(moves).toMatchObject([['OnlinePayment', { orderId: null }]])
})
