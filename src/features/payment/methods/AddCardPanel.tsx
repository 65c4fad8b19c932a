import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { CARD_TYPE_UNION, CARD_TYPE_VISA } from '@/features/cards/gateway/paymentMethodTypes'
import type { EnrolledCardType } from '@/features/cards/gateway/useCardEnrolment'
import { AddCardPayTypeList } from '@/features/payment/wallet/AddCardPayTypeList'
import { AppText } from '@/ui/display/AppText'

export function AddCardPanel({ onAdd }: { onAdd: (cardType: EnrolledCardType) => void }) {
  return (
    <View style={styles.panel}>
      <AppText look="sectionTitle" role="heading">
        {i18n.t('txt_add_cards')}
      </AppText>
      <AddCardPayTypeList
        payTypeList={[1, 3]}
        selectedCardIndex={null}
        onCardPress={index => onAdd(index === 0 ? CARD_TYPE_VISA : CARD_TYPE_UNION)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ panel: { gap: 12 } })
