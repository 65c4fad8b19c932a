import { answered } from '@/core/runWorkers'
import { clearLoginData } from '@/core/session/memberSlice'
import { startTestStore } from '@/core/testStore'
import { isMemberInvalid } from '@/features/cards/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { registeredCardListActions } from '@/features/cards/registeredCardListActions'
import { parkingService } from '@/features/parking/service/parkingService'
import { payment } from '@/features/payment/feature'
import { cardInfoActions } from './cardInfoActions'

const visa: RegisteredCard = {
  cardId: 'a',
  cardType: 1,
  cardSuffix: '4821',
  expiryDate: '2030/05',
  default: true,
}
const getList = jest.spyOn(parkingService, 'getRegisteredCardList')
const deleteCard = jest.spyOn(parkingService, 'deleteCard')
const setDefaultCard = jest.spyOn(parkingService, 'setDefaultCard')

test.each([
  { reply: { result: 1, cardList: [visa] }, cardList: [visa], payTypeList: [1, 2, 3] },
  { reply: { cardList: [visa] }, cardList: [visa], payTypeList: [1, 2, 3] },
  { reply: { result: 1, cardList: [] }, cardList: [], payTypeList: [1, 2, 3] },
  { reply: { cardList: [] }, cardList: [], payTypeList: [] },
  { reply: { result: 10, cardList: [visa] }, cardList: [], payTypeList: [] },
  { reply: null, cardList: [], payTypeList: [] },
])('the cards after the answer $reply', async ({ reply, ...lists }) => {
  const { dispatch, getState } = startTestStore(payment)
  if (reply) getList.mockResolvedValueOnce(reply)
  else getList.mockRejectedValueOnce('offline')
  const loading = answered(dispatch(registeredCardListActions.requestRegisteredCardList('token')))
  expect(getState().paymentInfo).toMatchObject({ cardList: [], cardListLoading: true })
  await loading
  const { error, ...state } = getState().paymentInfo
  expect(state).toEqual({ ...lists, cardListLoading: false })
  expect(isMemberInvalid(error)).toBe(reply?.result === 10)
})

test('the next member sees no card of the last one, also when it comes late', async () => {
  const { dispatch, getState } = startTestStore(payment)
  getList.mockResolvedValue({ result: 1, cardList: [visa] })
  const ask = () => dispatch(registeredCardListActions.requestRegisteredCardList('token'))
  await answered(ask())
  dispatch(cardInfoActions.initCardInfo({ ...visa, isDefault: true }))
  const late = answered(ask())
  dispatch(clearLoginData())
  await late
  expect(getState().paymentInfo.cardList).toEqual([])
  expect(getState().myPaymentWalletCardDetail).toMatchObject({ cardId: 0, cardSuffix: '' })
})

test('a card stays as it is when the gateway refuses to change it', async () => {
  const { dispatch, getState } = startTestStore(payment)
  const detail = () => getState().myPaymentWalletCardDetail
  dispatch(cardInfoActions.initCardInfo({ ...visa, isDefault: false }))
  const card = { memberId: 7, cardId: 'a' }

  setDefaultCard.mockResolvedValueOnce({ result: 99 })
  const refused = answered(dispatch(cardInfoActions.setDefaultCard(card)))
  expect(detail()).toMatchObject({ isUpdating: true })
  expect(await refused).toMatchObject({ type: 'SET_CARD_DEFAULT_FAILED' })
  expect(detail()).toMatchObject({ isUpdating: false, isDefault: false, error: { result: 99 } })

  setDefaultCard.mockResolvedValueOnce({})
  await answered(dispatch(cardInfoActions.setDefaultCard(card)))
  expect(detail()).toMatchObject({ isUpdating: false, isDefault: true })

  deleteCard.mockRejectedValueOnce('offline')
  const lost = answered(dispatch(cardInfoActions.deleteCard(card)))
  expect(detail()).toMatchObject({ isRemoving: true })
  expect(await lost).toMatchObject({ type: 'DELETE_CARD_FAILED' })
  expect(detail()).toMatchObject({ isRemoving: false, error: 'offline' })
})
