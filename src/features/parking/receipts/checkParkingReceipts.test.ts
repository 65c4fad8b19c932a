import { checkParkingReceipts } from './checkParkingReceipts'
import { emptyReceipt, noPanelErrors, type ReceiptPanel } from './receiptPanel'

const gift = (carParkMinSpendingAmount: number) => ({
  giftId: carParkMinSpendingAmount,
  extraData: { carParkRedeemHours: 2, carParkMinSpendingAmount },
})
const orderedGifts = [gift(500), gift(200), gift(100)]

const empty: ReceiptPanel = { ...emptyReceipt, isExpanded: true }
const complete = (invoiceAmountText: string): ReceiptPanel => ({
  isExpanded: true,
  selectedShopId: 7,
  invoiceAmountText,
  selectedReceiptImage: 'photo',
  selectedPaymentSlipImage: 'slip photo',
})
const uploaded = (path: string) => ({ path, url: path })
const images = {
  Receipt1_receiptImage: uploaded('r1'),
  Receipt1_paymentSlipImage: uploaded('s1'),
  Receipt2_receiptImage: uploaded('r2'),
  Receipt2_paymentSlipImage: uploaded('s2'),
}
const check = (first: ReceiptPanel, second: ReceiptPanel, termsConditionChecked = true) =>
  checkParkingReceipts({ panels: [first, second], images, orderedGifts, termsConditionChecked })

const tooLittle = 'The total spending amount must exceed the minimum'
const noPhotos = {
  imageUploadErrorText: 'Merchants Machine-printed receipt upload error',
  imageUploadErrorPaymentSlipText: 'Electronic Payment Slip upload error',
}
const noAmount = { invoiceAmountErrorText: 'Please input invoice amount.' }
const allErrors = { pickerShopErrorText: 'Shop', invoiceAmountErrorText: tooLittle, ...noPhotos }

test.each([
  { amounts: ['150', '60'], tier: 200 },
  { amounts: ['120.5', ''], tier: 100 },
])('receipts of $amounts earn the hours for $tier', ({ amounts, tier }) => {
  const [first, second] = amounts.map(text => (text ? complete(text) : empty))
  const checked = check(first!, second!)
  expect(checked.tier).toEqual({ giftId: tier, carParkRedeemHours: 2 })
  expect(checked.errors.panels).toEqual([noPanelErrors, noPanelErrors])
  expect(checked.receipts[0]).toMatchObject({
    entry: { shop: { shopId: 7 }, receiptTransactionImage: 'r1' },
    textAmount: amounts[0],
  })
})

test.each([
  {
    entered: 'a receipt, and the shop of another',
    panels: [complete('200'), { ...empty, selectedShopId: 7 }],
    errors: [noPanelErrors, { ...noPanelErrors, ...noAmount, ...noPhotos }],
  },
  {
    entered: 'a receipt for too little',
    panels: [complete('99.9'), empty],
    errors: [{ ...noPanelErrors, invoiceAmountErrorText: tooLittle }, allErrors],
  },
  { entered: 'nothing', panels: [empty, empty], errors: [allErrors, allErrors] },
])('$entered is not enough', ({ panels: [first, second], errors }) => {
  const checked = check(first!, second!)
  expect(checked.tier).toBeNull()
  expect(checked.errors.panels).toEqual(errors)
})

test('without the terms, they are all that is wrong with good receipts', () => {
  const { tier, errors } = check(complete('200'), empty, false)
  expect(tier).toBeNull()
  expect(errors).toEqual({
    termsAgreementErrorText: 'Please read and accept the Terms & Conditions',
    panels: [noPanelErrors, noPanelErrors],
  })
})

test('a picture whose upload has not ended is missing', () => {
  const panels = [complete('200'), empty]
  const waiting = { ...images, Receipt1_receiptImage: null }
  const checked = checkParkingReceipts({
    panels,
    images: waiting,
    orderedGifts,
    termsConditionChecked: true,
  })
  expect(checked.errors.panels[0]).toEqual({
    ...noPanelErrors,
    imageUploadErrorText: noPhotos.imageUploadErrorText,
  })
})
