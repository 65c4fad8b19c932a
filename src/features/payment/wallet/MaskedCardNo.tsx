import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'

type MaskedCardNoProps = {
  last4Digits: string
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

export function MaskedCardNo({ last4Digits, style, textStyle }: MaskedCardNoProps) {
  return (
    <View style={style}>
      <AppText look="rowTitle" style={[{ letterSpacing: 0.5 }, textStyle]}>
        {`${i18n.t('txt_hidden_card_no')} ${last4Digits}`}
      </AppText>
    </View>
  )
}
