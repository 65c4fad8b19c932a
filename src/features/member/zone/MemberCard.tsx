import { ImageBackground, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { MemberProfile } from '@/core/member/memberReplies'
import { getSalutationByIndex } from '@/core/member/salutations'
import { AppText } from '@/ui/display/AppText'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import { getMemberName } from './memberName'

/** The member's card of the programme. */
export function MemberCard({ profile }: { profile: MemberProfile }) {
  const name = getMemberName(profile)
  const salutation = getSalutationByIndex(i18n.t('txt_salute'), profile.title)
  return (
    <ImageBackground
      source={commonImages.IMG_MEMBER_CARD}
      style={styles.card}
      imageStyle={styles.picture}
    >
      <View>
        <AppText look="caption" style={styles.label}>
          {i18n.t('txt_member_id')}
        </AppText>
        <AppText look="itemHeading" weight="regular" style={[styles.text, styles.number]}>
          {profile.memberId}
        </AppText>
      </View>
      {name !== '' && (
        <View>
          <AppText look="caption" style={styles.label}>
            {salutation ?? i18n.t('txt_hello')}
          </AppText>
          <AppText
            look="rowTitle"
            role="heading"
            numberOfLines={2}
            style={[styles.text, styles.name]}
          >
            {name}
          </AppText>
        </View>
      )}
    </ImageBackground>
  )
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 342,
    aspectRatio: 1.5,
    alignSelf: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    paddingHorizontal: 22,
    paddingBottom: 16,
  },
  picture: { width: '100%', height: '100%' },
  label: { color: '#E8D9B9' },
  text: { color: colors.surface },
  number: { letterSpacing: 1.5 },
  name: { fontSize: 20, lineHeight: 26, textTransform: 'uppercase' },
})
