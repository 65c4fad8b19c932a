import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService, type ScreenProps } from '@/core/navigation'
import { LONGEST_DELAY } from '@/core/requests/requireConnection'
import { stopwatch } from '@/core/stopwatch'
import { useSingleRun } from '@/core/useSingleRun'
import { offerBiometrics } from '@/features/account/biometrics/offerBiometrics'
import { CARD_TYPE_UNION } from '@/features/cards/gateway/paymentMethodTypes'
import { isValidExpiryDate } from '@/features/cards/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { type EnrolledCardType, useCardEnrolment } from '@/features/cards/gateway/useCardEnrolment'
import { CardTerms } from '@/features/payment/cards/CardTerms'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { AppText } from '@/ui/display/AppText'
import { TryAgain } from '@/ui/display/TryAgain'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { colors } from '@/ui/theme'
import { AddCardPanel } from './AddCardPanel'
import { cardSelectionReports } from './cardSelectionReports'
import { CreditCardListItem } from './CreditCardListItem'
import type { PaymentSubject } from './paymentSubject'
import { PricePanel } from './PricePanel'
import { useFoodOrderCharge } from './useFoodOrderCharge'
import { useRegisteredCards } from './useRegisteredCards'
import { useVisits } from './useVisits'

declare module '@/core/navigation' {
  interface RouteParams {
    PaymentMethodSelectCreditCardPage: PaymentSubject & {
      /** Set when the member returns from registering a card. */
      redirectToConfirmPage?: boolean
    }
  }
}

type Props = ScreenProps<'PaymentMethodSelectCreditCardPage'>

export function PaymentMethodSelectCreditCardScreen({ navigation, route }: Props) {
  const { redeemForm, redeemItemTitle, requirePrice } = route.params
  const { alert } = useDialogs()
  const { cards, areCardsMissing, selectedCard, selectCard, isLoading, load } = useRegisteredCards()
  const chargeFoodOrder = useFoodOrderCharge()
  const [openEnrolment, isEnrolling] = useCardEnrolment('PaymentMethodSelectCreditCardPage')

  const [confirm, isPaying] = useSingleRun(async (card: RegisteredCard | null) => {
    if (!card) return void alert(i18n.t('txt_empty_select_card_alert_message'))
    offerBiometrics()
    if (!isValidExpiryDate(card)) return void alert(i18n.t('txt_card_expiry_date_invalid'))
    const { isFoodOrderingAction, orderReferenceNum, nextRouteToReplace } = route.params
    if (isFoodOrderingAction) return chargeFoodOrder(orderReferenceNum ?? '', card)
    if (!nextRouteToReplace) return
    NavigationService.open(nextRouteToReplace, { redeemForm, selectedCard: card })
  })

  useVisits(redeemForm, 'G', () => {
    const { redirectToConfirmPage } = route.params
    if (redirectToConfirmPage) {
      // Reset, so that a later visit does not charge a card without a tap.
      navigation.setParams({ redirectToConfirmPage: undefined })
      selectCard(null)
    }
    const sinceReturn = stopwatch()
    void load().then(loaded => {
      const [only, ...others] = loaded ?? []
      // Hours later, if the phone has slept meanwhile, the member has to tap the button.
      const goesOn = redirectToConfirmPage && sinceReturn() < LONGEST_DELAY
      if (goesOn && only?.default && others.length === 0) void confirm(only)
    })
  })

  function choose(card: RegisteredCard) {
    selectCard(card.cardId)
    cardSelectionReports.selectCard(card)
  }

  function addCard(cardType: EnrolledCardType) {
    cardSelectionReports.addCard(cardType === CARD_TYPE_UNION ? 2 : 1)
    void openEnrolment(cardType)
  }

  return (
    <FormScreenFrame
      title={i18n.t('txt_select_payment_method_page_title').toUpperCase()}
      hideLeftButton={false}
      onRightButtonPress={() => void confirm(selectedCard)}
    >
      <PricePanel title={redeemItemTitle} price={requirePrice} />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <AppText look="groupLabel" role="heading" style={styles.caption}>
          {i18n.t('txt_payment_select_card_title_label')}
        </AppText>
        {areCardsMissing && <TryAgain onRetry={() => void load()} />}
        {cards.length === 0 && !isLoading && !areCardsMissing && (
          <AppText look="body" style={styles.noCard}>
            {i18n.t('txt_myWallet_empty_card_content')}
          </AppText>
        )}
        <View role="radiogroup" style={styles.cards}>
          {cards.map(card => (
            <CreditCardListItem
              key={card.cardId}
              role="radio"
              card={card}
              selectedCard={selectedCard}
              cardListItemOnClick={choose}
            />
          ))}
        </View>
        <View style={styles.foot}>
          <AddCardPanel onAdd={addCard} />
          <CardTerms />
        </View>
      </ScrollView>
      <LoadingOverlay
        isVisible={isLoading || isEnrolling || isPaying}
        onBack={isPaying ? undefined : navigation.goBack}
      />
    </FormScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground },
  content: { flexGrow: 1 },
  caption: { paddingHorizontal: 20, paddingTop: 24, paddingBottom: 12 },
  noCard: { paddingHorizontal: 20 },
  cards: { backgroundColor: colors.surface },
  foot: { gap: 20, marginTop: 'auto', paddingHorizontal: 20, paddingVertical: 24 },
})
