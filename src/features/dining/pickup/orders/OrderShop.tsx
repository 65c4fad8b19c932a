import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { openLink } from '@/core/links/openLink'
import { AppText } from '@/ui/display/AppText'
import { IconButton } from '@/ui/display/Button'
import { ActionSheet } from '@/ui/overlays/ActionSheet'
import { colors } from '@/ui/theme'
import type { PickupOrderDetail } from '../../partner/partnerReplies'

type OrderShopProps = { order: PickupOrderDetail; numbers: string[] }

export function OrderShop({ order, numbers }: OrderShopProps) {
  const [isChoosing, setIsChoosing] = useState(false)
  return (
    <View style={styles.shop}>
      <View style={styles.words}>
        <AppText look="groupLabel">{order.shopName}</AppText>
        <AppText look="body">{order.shopAddress}</AppText>
      </View>
      <IconButton
        icon="phone"
        label={i18n.t('txt_call')}
        onPress={() => setIsChoosing(true)}
        hasDisc
      />
      <ActionSheet
        isOpen={isChoosing}
        onClose={() => setIsChoosing(false)}
        onChoose={index => void openLink(`tel:${numbers[index]}`)}
        labels={numbers}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  shop: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 16,
    paddingVertical: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  words: { flex: 1, gap: 2 },
})
