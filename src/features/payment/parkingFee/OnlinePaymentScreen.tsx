import { useEffect, useEffectEvent } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { isValidExpiryDate } from '@/features/cards/gateway/paymentUtils'
import { useCardEnrolment } from '@/features/cards/gateway/useCardEnrolment'
import { loadCards } from '@/features/cards/loadCards'
import { useChosenCard } from '@/features/cards/useChosenCard'
import { onlinePaymentActions } from '@/features/parking/fee/onlinePaymentActions'
import { ParkingInfoCard } from '@/features/parking/member/ParkingInfoCard'
import { AddCardPanel } from '@/features/payment/methods/AddCardPanel'
import { WalletCardList } from '@/features/payment/wallet/WalletCardList'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { TryAgain } from '@/ui/display/TryAgain'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { useBackKey } from '@/ui/headers/useBackKey'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { colors } from '@/ui/theme'
import { payByCard } from './feePayments'
import { NothingToPay } from './NothingToPay'
import type { ParkingFee } from './parkingFee'
import { useFeePayment } from './useFeePayment'
import { isFeeDue, useParkingInfo } from './useParkingInfo'

declare module '@/core/navigation' {
  interface RouteParams {
    OnlinePayment: ParkingFee & {
      parkedCarIndex?: number
      /** Set when the member returns from registering a card. */
      redirectToConfirmPage?: boolean
    }
  }
}

export function OnlinePaymentScreen({ navigation, route }: ScreenProps<'OnlinePayment'>) {
  const { orderId = null, parkedCarIndex } = route.params
  const carInfo = useParkingInfo(route.params.carInfo, parkedCarIndex) ?? route.params.carInfo
  const { cardList, payTypeList, cardListLoading } = useAppSelector(state => state.paymentInfo)
  // Otherwise members with cards would see an empty list, and add a card again.
  const areCardsMissing = payTypeList.length === 0 && !cardListLoading
  const [selectedCard, selectCard] = useChosenCard(cardList)
  const [addCard, isEnrolling] = useCardEnrolment('OnlinePayment')
  const { pay } = useFeePayment()
  const { alert } = useDialogs()
  const dispatch = useAppDispatch()

  const [checkOut, isPaying] = useSingleRun(async () => {
    if (!selectedCard) return
    if (!isValidExpiryDate(selectedCard)) {
      return void alert(i18n.t('txt_card_expiry_date_invalid'))
    }
    const fee = { carInfo, orderId }
    const { cardId } = selectedCard
    await pay(fee, payment => payByCard(fee, { ...payment, cardId }))
  })

  const { redirectToConfirmPage } = route.params
  const showNewCard = useEffectEvent(() => {
    navigation.setParams({ redirectToConfirmPage: undefined })
    selectCard(null)
    void loadCards()
  })
  useEffect(() => {
    if (redirectToConfirmPage) showNewCard()
  }, [redirectToConfirmPage])
  const findMissingCards = useEffectEvent(() => {
    if (areCardsMissing) void loadCards()
  })
  useEffect(() => {
    findMissingCards()
    return () => void dispatch(onlinePaymentActions.resetPaymentResult())
  }, [dispatch])

  // Leaving the page by accident would hide the result of the payment, so only the buttons lead back.
  useBackKey(() => undefined)
  const isOwed = isFeeDue(carInfo)

  return (
    <FormScreenFrame
      title={i18n.t('txt_parking_online_payment').toUpperCase()}
      hideLeftButton={false}
      onRightButtonPress={() => void checkOut()}
      customRightButtonLabel={i18n.t('txt_online_payment_checkout_btn_label')}
      disableRightButton={!isOwed || !selectedCard}
    >
      <ParkingInfoCard {...carInfo} />
      {isOwed ? (
        <ScrollView style={styles.page}>
          {areCardsMissing && <TryAgain onRetry={() => void loadCards()} />}
          <View style={styles.cards}>
            <WalletCardList
              data={cardList.map(card => ({ ...card, greenTick: card === selectedCard }))}
              onCardItemPress={({ cardId }) => selectCard(cardId)}
              alwaysHasDivider
              role="radio"
            />
          </View>
          <View style={styles.adding}>
            <AddCardPanel onAdd={cardType => void addCard(cardType)} />
          </View>
        </ScrollView>
      ) : (
        <NothingToPay carInfo={carInfo} />
      )}
      <LoadingOverlay
        isVisible={cardListLoading || isPaying || isEnrolling}
        onBack={isPaying ? undefined : navigation.goBack}
      />
    </FormScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground },
  cards: { backgroundColor: colors.surface },
  adding: { padding: 20 },
})
