import { fireEvent, render, screen } from '@testing-library/react-native'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { AddCardPayTypeList } from './AddCardPayTypeList'
import { WalletCardList } from './WalletCardList'

const visa: RegisteredCard = {
  cardId: 'a',
  cardType: 1,
  cardSuffix: '4821',
  expiryDate: '2099/03',
  default: true,
}

test.each([
  { card: visa, expiry: '03 / 99', isDefault: true },
  { card: { ...visa, expiryDate: 'n/a', default: false }, expiry: null, isDefault: false },
  { card: { ...visa, expiryDate: undefined as never }, expiry: null, isDefault: true },
])('a card until $card.expiryDate', ({ card, expiry, isDefault }) => {
  const choose = jest.fn()
  render(<WalletCardList data={[card]} onCardItemPress={choose} />)
  expect(screen.queryByText(/^\d\d \/ \d\d$/)?.props.children ?? null).toBe(expiry)
  expect(screen.queryByText('(Default)') !== null).toBe(isDefault)
  fireEvent.press(screen.getByText('**** **** **** 4821'))
  expect(choose).toHaveBeenCalledWith(card)
})

test('the brands to add leave WeChat Pay out, and are told by their places', () => {
  const choose = jest.fn()
  render(
    <AddCardPayTypeList
      payTypeList={[1, 2, 3]}
      selectedCardIndex={1}
      onCardPress={choose}
      role="radio"
    />,
  )
  expect(screen.getAllByRole('radio')).toHaveLength(2)
  const unionPay = screen.getByRole('radio', { checked: true })
  fireEvent.press(unionPay)
  expect(choose).toHaveBeenCalledWith(1)
})
