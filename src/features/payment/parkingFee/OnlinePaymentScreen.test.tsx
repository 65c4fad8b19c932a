import { act, fireEvent, screen } from '@testing-library/react-native'
import { parkingService } from '@/features/parking/service/parkingService'
import { registeredCardList } from '@/features/payment/cards/registeredCardListActions'
import type { RegisteredCard } from '@/features/payment/gateway/registeredCard'
import { oldMastercard, unionPay, visa } from '@/features/payment/methods/testPayments'
import { renderScreen, settle } from '@/ui/renderScreen'
import { OnlinePaymentScreen } from './OnlinePaymentScreen'
import type { ParkingFee } from './parkingFee'
import { carFee, debt, parkedCar, startParkingFees } from './testParkingFees'

const commit = jest.spyOn(parkingService, 'commitMGPSPayment')
const tellOutcome = jest.fn()

beforeEach(() => {
  jest.clearAllMocks()
  tellOutcome.mockResolvedValue(undefined)
})

function open(fee: ParkingFee, cards: RegisteredCard[], params?: object) {
  const store = startParkingFees(cards, [{ ...parkedCar, lpn: 'VN882' }, parkedCar])
  const callbackHandlePaymentStatusChange = tellOutcome
  const isStillOwed = () => Promise.resolve(true)
  const page = { parkedCarIndex: 0, callbackHandlePaymentStatusChange, isStillOwed }
  const given = { ...fee, ...page, ...params }
  return { store, moves: renderScreen(OnlinePaymentScreen, given) }
}

const choose = ({ cardSuffix }: RegisteredCard) =>
  fireEvent.press(screen.getByRole('radio', { name: new RegExp(cardSuffix) }))
const checkOut = () => screen.getByRole('button', { name: 'Check Out' })

test('two quick taps pay once; after a refusal, another tap pays again', async () => {
  open(carFee, [visa])
  commit.mockResolvedValueOnce({ result: 3 }).mockResolvedValueOnce({ result: 1, gracePeriod: 15 })
  fireEvent.press(checkOut())
  fireEvent.press(checkOut())
  await settle()
  expect(commit).toHaveBeenCalledTimes(1)
  expect(commit).toHaveBeenLastCalledWith({
    ...{ memberId: 7, amount: 32, carParkId: 51, mallId: 5, lpn: 'QE1068' },
    ...{ cardId: 'v1', orderReference: null },
  })
  fireEvent.press(checkOut())
  await settle()
  expect(tellOutcome.mock.calls).toEqual([
    ['FAILED', false],
    ['SUCCESS', false],
  ])
  expect(checkOut()).toBeDisabled()
  expect(screen.getByText('There is nothing left to pay.')).toBeOnTheScreen()
})

test('a payment whose answer is lost is told as such, and nothing is paid that is paid', async () => {
  const isStillOwed = jest.fn().mockResolvedValueOnce(true).mockResolvedValueOnce(false)
  open(carFee, [visa], { isStillOwed })
  commit.mockRejectedValueOnce('offline')
  fireEvent.press(checkOut())
  await settle()
  fireEvent.press(checkOut())
  await settle()
  expect(commit).toHaveBeenCalledTimes(1)
  expect(tellOutcome.mock.calls).toEqual([['FAILED', true]])
})

test('a card that has expired is not charged, one without a date is', async () => {
  open(debt, [{ ...visa, default: false }, oldMastercard, unionPay])
  commit.mockResolvedValue({ result: 1 })
  fireEvent.press(checkOut())
  await settle()
  choose(oldMastercard)
  fireEvent.press(checkOut())
  await settle()
  expect(screen.getByText('Credit card has expired')).toBeOnTheScreen()
  expect(commit).not.toHaveBeenCalled()

  fireEvent.press(screen.getByRole('button', { name: 'OK' }))
  await settle(350)
  choose(unionPay)
  fireEvent.press(checkOut())
  await settle()
  const fee = { amount: 96, orderReference: 'QP1', cardId: 'u1' }
  expect(commit).toHaveBeenCalledWith(expect.objectContaining(fee))
})

test('after a card was added, the new list begins with its default card', async () => {
  const { store } = open(carFee, [visa, unionPay], { redirectToConfirmPage: true })
  choose(unionPay)
  expect(screen.getByRole('radio', { checked: true, name: /2204/ })).toBeOnTheScreen()
  expect(await screen.findByRole('radio', { checked: true, name: /4821/ })).toBeOnTheScreen()
  act(() => store.have({ paymentInfo: { cardList: [] } }))
  fireEvent.press(checkOut())
  await settle()
  expect(commit).not.toHaveBeenCalled()
})

test('cards that did not come are asked for again before a new one is added', async () => {
  const { store } = open(carFee, [visa])
  const getCards = jest.spyOn(parkingService, 'getRegisteredCardList')
  getCards.mockRejectedValueOnce('offline')
  act(() => void store.dispatch(registeredCardList.request('token')))
  await settle()
  expect(screen.queryByRole('radio')).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }))
  expect(await screen.findByRole('radio', { checked: true, name: /4821/ })).toBeOnTheScreen()
})
