import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation'
import { foodOrderingPaymentService } from '@/features/cards/gateway/foodOrderingPaymentService'
import { loadCards } from '@/features/cards/loadCards'
import { parkingService } from '@/features/parking/service/parkingService'
import { PaymentMethodSelectCreditCardScreen } from '@/features/payment/methods/PaymentMethodSelectCreditCardScreen'
import {
  endPayments,
  listCards,
  meal,
  press,
  unionPay,
  visa,
} from '@/features/payment/methods/testPayments'
import { OnlinePaymentScreen } from '@/features/payment/parkingFee/OnlinePaymentScreen'
import { carFee, forgetFees, startParkingFees } from '@/features/payment/parkingFee/testParkingFees'
import { MyPaymentWalletSelectActivateCardScreen } from '@/features/payment/wallet/MyPaymentWalletSelectActivateCardScreen'
import { renderScreen, settle } from '@/ui/renderScreen'

const cardList = [visa, unionPay]
const lists = [jest.spyOn(parkingService, 'getRegisteredCardList'), listCards]
/** Functions that answer the requests, each with the list that is set at that time. */
const answers: (() => void)[] = []

beforeEach(async () => {
  await forgetFees()
  startParkingFees([])
  answers.length = 0
  const answerLate = () =>
    new Promise<never>(resolve => {
      answers.push(() => resolve({ result: 1, cardList: [...cardList] } as never))
    })
  lists.forEach(list => list.mockImplementation(answerLate))
})
afterEach(endPayments)

const pages = [
  {
    pays: 'a parking fee',
    open() {
      renderScreen(OnlinePaymentScreen, carFee)
      // The pages before this one have also loaded the cards.
      void loadCards()
      void loadCards()
    },
    button: 'Check Out',
    charge: jest.spyOn(parkingService, 'commitMGPSPayment').mockResolvedValue({ result: 1 }),
    charged: [expect.objectContaining({ cardId: unionPay.cardId })],
  },
  {
    pays: 'fees by itself',
    open() {
      const params = { handleAutopay: true, completeCallback: () => {} }
      renderScreen(MyPaymentWalletSelectActivateCardScreen, params)
      void loadCards()
    },
    button: 'Confirm',
    charge: jest.spyOn(parkingService, 'setDefaultCard').mockResolvedValue({ result: 99 }),
    charged: [{ memberId: 7, cardId: unionPay.cardId }],
  },
  {
    pays: 'a meal',
    async open() {
      renderScreen(PaymentMethodSelectCreditCardScreen, meal)
      await settle()
      // Opens another page over this one and closes it, which loads the cards again.
      const navigator = NavigationService.getNavigator()
      act(() => navigator?.dispatch(StackActions.push('Tested', meal)))
      await settle()
      act(() => navigator?.dispatch(StackActions.pop()))
    },
    button: 'Confirm',
    charge: jest
      .spyOn(foodOrderingPaymentService, 'postFoodOrderingUnionpayRequest')
      .mockResolvedValue({ result: '-50' }),
    charged: ['QF1', 7, unionPay.cardId],
  },
]

test.each(pages)('the card that pays $pays stays chosen when a late list comes', async page => {
  await page.open()
  await settle()
  act(() => answers[0]!())
  await settle()
  fireEvent.press(screen.getByRole('radio', { name: /2204/ }))
  answers.forEach(answer => answer())
  await settle()
  expect(screen.getByRole('radio', { checked: true, name: /2204/ })).toBeOnTheScreen()
  await press(page.button)
  expect(page.charge.mock.calls).toEqual([page.charged])
})
