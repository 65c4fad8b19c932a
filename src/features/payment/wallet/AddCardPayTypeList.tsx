import { Fragment } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { withColon } from '@/core/language/colon'
import { i18n } from '@/core/language/i18n'
import { cardBrands, type PayType } from '@/features/cards/gateway/paymentMethodTypes'
import { getCardIconFromCardType } from '@/features/parking/member/memberParkingUtil'
import { Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'

/** The payment methods with a card. WeChat Pay needs none. */
export const getCardPayTypes = (payTypeList: readonly PayType[]) =>
  payTypeList.filter(payType => payType !== 2)

const brands = { 1: `${cardBrands[1]}, ${cardBrands[2]}`, 3: cardBrands[3] }

type AddCardPayTypeListProps = {
  payTypeList: readonly PayType[]
  /** The position among the cards that are shown. */
  selectedCardIndex: number | null
  onCardPress: (index: number) => void
  /** For a choice that needs another tap to continue; by default a tap on a logo continues. */
  role?: 'radio'
  style?: StyleProp<ViewStyle>
}

export function AddCardPayTypeList({
  payTypeList,
  selectedCardIndex,
  onCardPress,
  role,
  style,
}: AddCardPayTypeListProps) {
  return (
    <View role={role && 'radiogroup'} style={[styles.list, style]}>
      {getCardPayTypes(payTypeList).map((payType, index) => (
        <Fragment key={payType}>
          {index > 0 && <View style={styles.divider} />}
          <PayTypeIcon
            index={index}
            active={index === selectedCardIndex}
            icon={getCardIconFromCardType(payType)}
            brand={brands[payType]}
            onCardPress={onCardPress}
            role={role}
          />
        </Fragment>
      ))}
    </View>
  )
}

type PayTypeIconProps = Pick<AddCardPayTypeListProps, 'onCardPress' | 'role'> & {
  index: number
  /** Whether it has a frame. */
  active: boolean
  icon: ImageSourcePropType
  /** The text of the icon, for screen readers. */
  brand: string
}

function PayTypeIcon({ index, active, icon, brand, onCardPress, role }: PayTypeIconProps) {
  return (
    <Touchable
      label={role ? brand : withColon(i18n.t('txt_online_payment_screen_title'), brand)}
      role={role}
      aria-checked={role && active}
      onPress={() => onCardPress(index)}
      style={[styles.icon, active && styles.active]}
      heldStyle={styles.held}
    >
      <Image source={icon} aria-hidden />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  divider: { width: 1, height: 40, backgroundColor: colors.line },
  icon: {
    flex: 1,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radii.field,
  },
  active: { borderColor: colors.gold },
  held: { backgroundColor: colors.tint },
})
