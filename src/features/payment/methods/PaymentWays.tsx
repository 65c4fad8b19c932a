import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { buildSettings } from '@/core/settings/buildSettings'
import { checkIsDefaultCard } from '@/features/cards/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { weChat } from '@/platform/weChat'
import { AppText } from '@/ui/display/AppText'
import { rewardImages } from '@/ui/rewardImages'
import { colors } from '@/ui/theme'
import { CreditCardListItem } from './CreditCardListItem'
import { PaymentMethodRow } from './PaymentMethodRow'

type PaymentWaysProps = {
  cards: readonly RegisteredCard[]
  onWeChatPress: () => void
  onCardPress: () => void
}

export function PaymentWays({ cards, onWeChatPress, onCardPress }: PaymentWaysProps) {
  const defaultCards = cards.filter(checkIsDefaultCard)
  return (
    <ScrollView style={styles.page}>
      <AppText look="groupLabel" role="heading" style={styles.caption}>
        {i18n.t('txt_payment_select_card_title_label')}
      </AppText>
      <View style={styles.ways}>
        {weChat.hasKit && buildSettings.WECHAT_APP_ID !== '' && (
          <PaymentMethodRow
            icon={rewardImages.IMG_WECHATICON}
            label={i18n.t('txt_wechat_payment_select_item_label')}
            onPress={onWeChatPress}
          />
        )}
        {/* Without a default card, the next page offers to choose or add one. */}
        {(defaultCards.length > 0 ? defaultCards : [null]).map(card => (
          <View key={card?.cardId ?? ''} style={card && styles.cardWay}>
            <PaymentMethodRow
              icon={rewardImages.IMG_CREDITICON}
              label={i18n.t('txt_receipt_credit_card')}
              onPress={onCardPress}
              isLast
            />
            {card && (
              <CreditCardListItem
                card={card}
                selectedCard={card}
                cardListItemOnClick={onCardPress}
                hideBottomDivider
              />
            )}
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground },
  caption: { paddingHorizontal: 20, paddingTop: 24, paddingBottom: 12 },
  ways: { backgroundColor: colors.surface },
  cardWay: { paddingBottom: 20 },
})
