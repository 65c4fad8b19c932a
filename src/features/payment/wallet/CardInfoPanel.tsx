import type { ComponentProps } from 'react'
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { i18n } from '@/core/language/i18n'
import { cardBrands } from '@/features/cards/gateway/paymentMethodTypes'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { getCardIcon, getDisplayCardExpiryDate } from '@/features/parking/member/memberParkingUtil'
import { AppText } from '@/ui/display/AppText'
import { Picture } from '@/ui/pictures/Picture'
import { colors } from '@/ui/theme'
import { MaskedCardNo } from './MaskedCardNo'

type CardInfoPanelProps = Pick<RegisteredCard, 'cardType' | 'cardSuffix' | 'expiryDate'> & {
  style?: StyleProp<ViewStyle>
}

export function CardInfoPanel({ cardType, cardSuffix, expiryDate, style }: CardInfoPanelProps) {
  return (
    <View style={style}>
      <AppText look="caption">{i18n.t('txt_card_no_caption')}</AppText>
      <View style={styles.divider} />
      <MaskedCardNoWithIcon
        icon={getCardIcon(cardType)}
        brand={cardBrands[cardType]}
        last4Digits={cardSuffix}
        style={styles.value}
      />
      {expiryDate && expiryDate !== 'n/a' && (
        <>
          <AppText look="caption">{i18n.t('txt_card_expiry_caption')}</AppText>
          <View style={styles.divider} />
          <AppText look="rowTitle" style={styles.value}>
            {getDisplayCardExpiryDate(expiryDate)}
          </AppText>
          <View style={styles.divider} />
        </>
      )}
    </View>
  )
}

type MaskedCardNoWithIconProps = ComponentProps<typeof MaskedCardNo> & {
  icon: ImageSourcePropType
  /** The text of the icon, for screen readers. */
  brand?: string
}

function MaskedCardNoWithIcon({ icon, brand, style, ...number }: MaskedCardNoWithIconProps) {
  return (
    <View style={[styles.numberAndIcon, style]}>
      <MaskedCardNo {...number} />
      <Picture source={icon} alt={brand} />
    </View>
  )
}

const styles = StyleSheet.create({
  divider: { height: 1, marginTop: 8, backgroundColor: colors.line },
  value: { marginVertical: 16 },
  numberAndIcon: { flexDirection: 'row', alignItems: 'center', gap: 15 },
})
