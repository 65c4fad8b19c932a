import { CommonActions } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService, type RouteParams } from '@/core/navigation'
import { WECHAT_PAYMENT_TYPE_COMMON as FOOD } from '@/core/settings/appConstants'
import { setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { foodOrderingPaymentService } from '@/features/payment/gateway/foodOrderingPaymentService'
import { paymentGatewayService } from '@/features/payment/gateway/paymentGatewayService'
import { forgetWeChatOrder, keepWeChatOrder } from '@/features/payment/weChat/weChatOrders'
import { adobeAnalytics } from '@/platform/adobeAnalytics'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import { weChat } from '@/platform/weChat'
import { renderScreen, settle } from '@/ui/renderScreen'
import { PaymentMethodSelectScreen } from './PaymentMethodSelectScreen'
import { answerCards, formWithTier, listCards, startPayments, unionPay, visa } from './testPayments'

const payByWeChat = jest.spyOn(foodOrderingPaymentService, 'postFoodOrderingWechatPayRequest')
const cancel = jest.spyOn(
  foodOrderingPaymentService,
  'postFoodOrderingCreditCardCancelPaymentRequest',
)
const enquire = jest.spyOn(paymentGatewayService, 'postPaymentCommonRecordEnquiry')
const openWeChat = jest.spyOn(weChat, 'openBusinessWebView')

type Params = RouteParams['PaymentMethodSelectPage']

const reward: Params = {
  redeemForm: formWithTier('1'),
  requirePrice: 59.7,
  redeemItemTitle: 'Silver Vase',
  skipPopToTop: true,
}
const meal: Params = { isFoodOrderingAction: true, orderReferenceNum: 'QF1', requirePrice: '62.5' }
const partnerPage = 'https://partner.example/paid%20order'
const kept = { reference: 'QF1', responseRedirectUrl: partnerPage, requirePrice: '62.5' }
const keep = () => keepWeChatOrder(FOOD, { ...kept, memberId: 7 })
const answerRecord = (status: number) =>
  enquire.mockResolvedValue({
    result: '1',
    paymentRecordList: [{ orderReferenceNum: 'QF1', status }],
  })

beforeEach(async () => {
  jest.clearAllMocks()
  answerCards(visa, unionPay)
  openWeChat.mockResolvedValue()
  await forgetWeChatOrder(FOOD)
  await setStorageText(storageKeys.WECHAT_REGISTER_STATUS, 'SUCCESS')
})

async function open(params: Params, isGuest = false) {
  startPayments(isGuest)
  const moves = renderScreen(PaymentMethodSelectScreen, params)
  await settle()
  return moves
}

const press = async (name: string | RegExp, wait?: number) => {
  fireEvent.press(screen.getByRole('button', { name }))
  await settle(wait)
}
const follow = (params: object, merge: boolean) =>
  act(() =>
    NavigationService.getNavigator()?.dispatch(CommonActions.navigate('Tested', params, { merge })),
  )

const paidOrder = [
  ['POP_TO_TOP'],
  ['Browser', { webUrl: 'https://partner.example/paid order', isFoodOrderingAction: true }],
]
const failurePage = [
  'PaymentResponsePage',
  {
    paymentFinishRedirectObject: { redirectFailurePage: 'DiningMainScreen' },
    responseObject: {
      title: 'SORRY!',
      content: 'We cannot complete your payment at this time.',
    },
  },
]

describe('a reward', () => {
  const redemption = (tier: string, requirePrice: number) => ({
    skipPopToTop: true,
    redeemForm: formWithTier(tier),
    nextRouteToReplace: 'PointCashRewardRedeemConfirm',
    requirePrice,
    redeemItemTitle: 'Silver Vase',
  })

  test.each([
    { tier: '1', cash: 59.7, page: 'PaymentMethodSelectCreditCardPage' },
    { tier: '2', cash: 0, page: 'PointCashRewardRedeemConfirm' },
  ])('for HK$$cash is led on to $page, guests over the login', async ({ tier, cash, page }) => {
    const params = { ...reward, redeemForm: formWithTier(tier) }
    const moves = await open(params)
    await press(/4821/)
    expect(moves).toEqual([[page, redemption(tier, cash)]])
    screen.unmount()

    answerCards()
    const guestMoves = await open(params, true)
    await press('Credit Card')
    const login = { nextRouteToReplace: page, nextRouteParams: redemption(tier, cash) }
    expect(guestMoves).toEqual([['Login', login]])
  })

  test('is paid by WeChat on its confirmation', async () => {
    const moves = await open(reward)
    await press('WeChat')
    const { redeemForm, skipPopToTop } = reward
    const params = { redeemForm, skipPopToTop, selectedCard: visa, isCallFromWeChat: true }
    expect(moves).toEqual([['PointCashRewardRedeemConfirm', params]])
    expect(payByWeChat).not.toHaveBeenCalled()
  })

  test('gives way to a food order that a link brings, and to nothing else', async () => {
    await open({})
    follow(reward, false)
    const octopus = { isFoodOrderingAction: true, orderReferenceNum: 'QF9', isFromDeeplink: true }
    follow(octopus, true)
    await settle()
    expect(screen.getByText('Silver Vase')).toBeOnTheScreen()
    expect(screen.getByText('59.7')).toBeOnTheScreen()

    follow(meal, false)
    expect(screen.queryByText('Silver Vase')).toBeNull()
    expect(screen.getByText('62.5')).toBeOnTheScreen()
    payByWeChat.mockResolvedValue({ result: '-50' })
    await press('WeChat')
    expect(payByWeChat).toHaveBeenCalledWith(7, 'QF1', 'ios')
  })

  test('is reported as the page opens, and each time it is seen', async () => {
    const trackState = jest.spyOn(adobeAnalytics, 'trackState')
    const logEvent = jest.spyOn(firebaseAnalytics, 'logEvent')
    await open(meal)
    expect(trackState).not.toHaveBeenCalled()
    await open(reward)
    expect(trackState.mock.calls).toEqual([
      [
        'reward_card_select',
        {
          'qeloMall.theVantor.action.event': 'Pageview',
          'qeloMall.theVantor.content.pageName': 'reward_card_select',
          'qeloMall.theVantor.user.memberID': '7',
          'qeloMall.theVantor.user.loginStatus': 'logged-in',
          'qeloMall.theVantor.content.mallName': 'ALL MALLS',
          'qeloMall.theVantor.content.mallId': '0',
          'qeloMall.theVantor.rewards.rewardType': 'GG',
          'qeloMall.theVantor.rewards.rewardID': 'GG1',
          'qeloMall.theVantor.rewards.rewardName': 'Silver Vase',
        },
      ],
    ])
    expect(logEvent.mock.calls).toEqual([['reward_card_select', { MemberID: '7_GG1_5_G' }]])
  })
})

describe('the cards', () => {
  test('none of which is the default are chosen on the next page', async () => {
    answerCards(unionPay)
    const moves = await open(meal)
    expect(screen.queryByText(/2204/)).toBeNull()
    await press('Credit Card')
    expect(moves).toEqual([['PaymentMethodSelectCreditCardPage', meal]])
  })

  test.each([
    { result: 10, alert: null, leads: [['LoginConfirm']] },
    { result: '1', alert: 'ERROR', leads: [] },
  ])('answered with $result are none', async ({ result, alert, leads }) => {
    listCards.mockResolvedValue({ result, cardList: [visa] })
    const moves = await open(meal)
    expect(moves).toEqual(leads)
    expect(screen.queryByText(/4821/)).toBeNull()
    expect(screen.queryByText('ERROR') !== null).toBe(alert !== null)
  })
})

describe('a food order', () => {
  test('waits for a guest to log in', async () => {
    const moves = await open(meal, true)
    expect(listCards).not.toHaveBeenCalled()
    await press('Credit Card')
    expect(moves).toEqual([['Login', { nextRoute: 'PaymentMethodSelectPage' }]])
  })

  test('is handed to WeChat once, however often the row is tapped', async () => {
    payByWeChat.mockRejectedValueOnce('offline')
    payByWeChat.mockResolvedValue({ result: '1', prepayId: 'P1', responseRedirectUrl: partnerPage })
    await open(meal)
    await press('WeChat')
    expect(openWeChat).not.toHaveBeenCalled()

    const row = screen.getByRole('button', { name: 'WeChat' })
    fireEvent.press(row)
    fireEvent.press(row)
    await settle()
    expect(payByWeChat).toHaveBeenCalledTimes(2)
    expect(openWeChat.mock.calls).toEqual([[{ type: 1, query: { token: 'P1' } }]])
  })

  test.each([
    { result: 10, leads: [['LoginConfirm']] },
    { result: 1, leads: [failurePage] },
    { result: '-50', leads: [failurePage] },
  ])('is not paid by WeChat that answers $result', async ({ result, leads }) => {
    payByWeChat.mockResolvedValue({ result })
    const moves = await open(meal)
    await press('WeChat')
    expect(moves).toEqual(leads)
    expect(openWeChat).not.toHaveBeenCalled()
  })

  test('that is paid already is not paid again by who came back without the link', async () => {
    await keep()
    const moves = await open(meal)
    enquire.mockRejectedValueOnce('offline')
    await press('WeChat')
    expect(moves).toEqual([])
    answerRecord(10)
    await press('WeChat')
    expect(moves).toEqual(paidOrder)
    expect(payByWeChat).not.toHaveBeenCalled()
  })

  test('is still to be paid when an earlier one is', async () => {
    await keep()
    answerRecord(10)
    payByWeChat.mockResolvedValue({ result: '1', prepayId: 'P2' })
    const moves = await open({ ...meal, orderReferenceNum: 'QF2' })
    await press('WeChat')
    expect(moves).toEqual([])
    expect(openWeChat).toHaveBeenCalledTimes(1)
  })

  test('is cancelled only after a question, and only if the gateway agrees', async () => {
    const moves = await open(meal)
    await press('Back')
    await press('Cancel', 350)
    expect(cancel).not.toHaveBeenCalled()

    cancel.mockResolvedValueOnce({ result: '-1' })
    await press('Back')
    await press('OK', 350)
    expect(screen.getByText('ERROR')).toBeOnTheScreen()
    await press('OK', 350)
    expect(moves).toEqual([])

    const cancelRedirectUrl = 'https://partner.example/no%20order'
    cancel.mockResolvedValueOnce({ result: '1', cancelRedirectUrl })
    await press('Back')
    await press('OK', 350)
    expect(cancel).toHaveBeenLastCalledWith('QF1')
    expect(moves).toEqual([
      ['POP_TO_TOP'],
      ['Browser', { isFoodOrderingCancelAction: true, webUrl: cancelRedirectUrl }],
    ])
  })
})

describe('the way back from WeChat', () => {
  const back = { outTradeNo: 'outTradeNo' }

  test('leads on from a paid order, once', async () => {
    await keep()
    answerRecord(10)
    const moves = await open(meal)
    follow(back, true)
    await settle()
    expect(moves).toEqual(paidOrder)
    follow(back, true)
    await settle()
    expect(enquire).toHaveBeenCalledTimes(1)
    expect(moves).toEqual(paidOrder)
  })

  test('brings an order back that was not paid, though the app was started anew', async () => {
    await keep()
    answerRecord(20)
    const moves = await open(back)
    expect(screen.getByText('Transaction failed. Please try again.')).toBeOnTheScreen()
    await press('OK', 350)
    expect(screen.getByText('62.5')).toBeOnTheScreen()
    await press(/4821/)
    expect(moves).toEqual([['PaymentMethodSelectCreditCardPage', meal]])
  })

  test('asks nothing where no payment is open', async () => {
    const moves = await open(back)
    expect(moves).toEqual([['GO_BACK']])
    expect(enquire).not.toHaveBeenCalled()
    expect(screen.queryByRole('button', { name: 'WeChat' })).toBeNull()
  })
})
