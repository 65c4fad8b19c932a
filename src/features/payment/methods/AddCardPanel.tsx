import { type ImageSourcePropType, Image, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { CARD_TYPE_UNION, CARD_TYPE_VISA } from '@/features/payment/gateway/paymentMethodTypes'
import type { EnrolledCardType } from '@/features/payment/gateway/useCardEnrolment'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { rewardImages } from '@/ui/images'
import { colors, radii } from '@/ui/theme'

/** The two kinds of cards that can be registered, each on a page of its own. */
export function AddCardPanel({ onAdd }: { onAdd: (cardType: EnrolledCardType) => void }) {
  return (
    <View style={styles.panel}>
      <AppText look="sectionTitle" role="heading">
        {i18n.t('txt_add_cards')}
      </AppText>
      <View style={styles.kinds}>
        <Kind
          names="Visa, Mastercard"
          icons={[rewardImages.IMG_VISA_CARD_ICON, rewardImages.IMG_MASTER_CARD_ICON]}
          onPress={() => onAdd(CARD_TYPE_VISA)}
        />
        <Kind
          names="UnionPay"
          icons={[rewardImages.IMG_UNIONPAY_CARD_ICON]}
          onPress={() => onAdd(CARD_TYPE_UNION)}
        />
      </View>
    </View>
  )
}

type KindProps = { names: string; icons: ImageSourcePropType[]; onPress: () => void }

function Kind({ names, icons, onPress }: KindProps) {
  return (
    <Touchable
      label={`${i18n.t('txt_online_payment_screen_title')}: ${names}`}
      onPress={onPress}
      style={styles.kind}
      heldStyle={styles.held}
    >
      {icons.map((icon, index) => (
        <Image key={index} source={icon} aria-hidden />
      ))}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 12 },
  kinds: { flexDirection: 'row', gap: 12 },
  kind: {
    flex: 1,
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  held: { borderColor: colors.gold, backgroundColor: colors.tint },
})
