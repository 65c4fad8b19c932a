import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import type { Mall } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { createMapLink, openMapLink } from '@/core/links/mapLinks'
import type { ParamList } from '@/core/navigation'
import { useScreenWidth } from '@/core/screen'
import { getInfoByData } from '@/features/malls/records/jsonTexts'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'

export function ContactButtons({ mall }: { mall: Mall }) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const phoneNumbers = getInfoByData<string>(mall.phone)
  const [email = mall.email_for_comment_form] = getInfoByData<string>(mall.email)
  const mapLink = createMapLink(
    getInfoByLanguageObj(mall.mallName),
    getInfoByLanguageObj(mall.loc_short),
  )
  return (
    <View style={styles.row}>
      {phoneNumbers.length > 0 && (
        <ContactButton
          label={i18n.t('txt_call')}
          picture={require('@/assets/images/icon_gold_phone.png') as ImageSourcePropType}
          onPress={() => navigation.navigate('PopUp', { phoneNumbers })}
        />
      )}
      <ContactButton
        label={i18n.t('txt_direction')}
        picture={require('@/assets/images/icon_gold_direction.png') as ImageSourcePropType}
        onPress={() => void openMapLink(mapLink)}
      />
      {mall.website_url !== '' && (
        <ContactButton
          label={i18n.t('txt_website')}
          picture={require('@/assets/images/icon_gold_website.png') as ImageSourcePropType}
          onPress={() => void openMapLink(mall.website_url)}
        />
      )}
      {mall.email_for_comment_form !== '' && (
        <ContactButton
          label={i18n.t('txt_email0')}
          picture={require('@/assets/images/icon_gold_email.png') as ImageSourcePropType}
          onPress={() => void openMapLink(`mailto:${email}`)}
        />
      )}
    </View>
  )
}

type ContactButtonProps = { label: string; picture: ImageSourcePropType; onPress: () => void }

function ContactButton({ label, picture, onPress }: ContactButtonProps) {
  const size = useScreenWidth() * 0.13
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <Image source={picture} style={{ width: size, height: size }} />
      <AppText look="caption" style={styles.label}>
        {label}
      </AppText>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginHorizontal: 16,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  button: { width: '25%', alignItems: 'center', gap: 4 },
  label: { color: colors.text },
})
