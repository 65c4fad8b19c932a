import { useState } from 'react'
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { trackClick } from '@/core/reports/tracking'
import { AppText } from '@/ui/display/AppText'
import { commonImages } from '@/ui/images'
import { kitPictures } from '@/ui/pictures/kitPictures'
import { colors, commonStyles } from '@/ui/theme'
import { FloatingActionMenu } from './FloatingActionMenu'

/** For each option, the route and the name in analytics reports. */
const options = {
  btn_cash_dollar: { route: 'CashDollar', event: 'point_dollar_click' },
  btn_upload_receipt: { route: 'Receipt', event: 'upload_receipt_click' },
  btn_qr_code: { route: 'MyQRCodeScreen', event: 'member_qr_click' },
} as const

function openOption(name: string) {
  const option = options[name as keyof typeof options]
  NavigationService.navigate(option.route)
  trackClick(option.event)
}

/** The gold disc in the tab bar, with what members need when they pay in a shop. */
export function MemberMenu({ style }: { style?: StyleProp<ViewStyle> }) {
  const [isOpen, setIsOpen] = useState(false)
  const mainPicture = isOpen
    ? commonImages.IMG_CROSS_ICON
    : commonImages.IMG_CLICKABLE_THE_VANTOR_LOGO
  return (
    <FloatingActionMenu
      style={style}
      rotation="0deg"
      toggleMenu={setIsOpen}
      onPress={openOption}
      actions={[
        {
          name: '',
          icon: (
            <View style={[commonStyles.menuBtn, styles.tile, styles.mainTile]}>
              <Image source={mainPicture} style={isOpen ? styles.cross : undefined} />
            </View>
          ),
        },
        {
          name: 'btn_cash_dollar',
          // The currency keeps its English name in every language.
          icon: <OptionTile picture={kitPictures.pointDollar} label="Point Dollar" />,
        },
        {
          name: 'btn_upload_receipt',
          icon: (
            <OptionTile
              picture={commonImages.IMG_UPLOAD_RECEIPT_TAB}
              label={i18n.t('txt_upload_receipt')}
            />
          ),
        },
        {
          name: 'btn_qr_code',
          icon: <OptionTile picture={kitPictures.qrCode} label={i18n.t('txt_member_id')} />,
        },
      ]}
    />
  )
}

function OptionTile({ picture, label }: { picture: ImageSourcePropType; label: string }) {
  return (
    <View style={[commonStyles.menuBtn, styles.tile]}>
      <Image source={picture} style={styles.optionPicture} />
      <AppText look="caption" numberOfLines={2} style={[styles.label, commonStyles.menuBtnTxt]}>
        {label}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  mainTile: { backgroundColor: colors.gold },
  cross: { width: 34, height: 34, tintColor: colors.surface },
  optionPicture: { width: 24, height: 24 },
  label: { paddingHorizontal: 5, lineHeight: 12, color: colors.ink },
})
