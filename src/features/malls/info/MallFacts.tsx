import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import type { Mall } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { openMapLink } from '@/core/links/mapLinks'
import {
  getInfoByData,
  getInfoByLanguageData,
  getPhaseObjByData,
} from '@/features/malls/records/jsonTexts'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'
import { Fact } from './Fact'

export function MallFacts({ mall }: { mall: Mall }) {
  const networks = [
    {
      name: 'Facebook',
      url: mall.facebook_url,
      picture: require('@/assets/images/icon_social_fb.png') as ImageSourcePropType,
    },
    {
      name: 'Instagram',
      url: mall.instagram_url,
      picture: require('@/assets/images/icon_social_instagram.png') as ImageSourcePropType,
    },
    {
      name: 'Weibo',
      url: mall.weibo_url,
      picture: require('@/assets/images/icon_social_wei.png') as ImageSourcePropType,
    },
  ].filter(({ url }) => url !== '')
  const phones = getPhaseObjByData(mall.phase).flatMap(({ name, phone }) =>
    phone ? `${name && `${name} : `} ${phone}` : [],
  )
  return (
    <View style={styles.block}>
      <View style={styles.title}>
        <AppText look="itemHeading" role="heading">
          {getInfoByLanguageObj(mall.mallName)}
        </AppText>
        {networks.map(({ name, url, picture }) => (
          <Touchable key={name} role="link" label={name} onPress={() => void openMapLink(url)}>
            <Image source={picture} />
          </Touchable>
        ))}
      </View>
      <Fact icon="place" lines={[getInfoByLanguageData(mall.loc_long)]} />
      <Fact icon="clock" lines={[getInfoByLanguageData(mall.open_hour)]} />
      <Fact icon="phone" lines={phones} />
      <Fact icon="envelope" lines={getInfoByData<string>(mall.email)} />
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
})
