import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { MemberProfile } from '@/core/member/memberReplies'
import { getSalutationByIndex } from '@/core/member/salutations'
import { useScreenWidth } from '@/core/screen'
import { QrCode } from '@/ui/codes/QrCode'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { commonImages } from '@/ui/images'
import { PictureGround } from '@/ui/pictures/PictureGround'
import { colors, radii } from '@/ui/theme'
import { FlipCard } from './FlipCard'
import { getMemberName } from './memberName'

const pictures = {
  back: require('@/assets/images/card_back.png') as ImageSourcePropType,
  edit: require('@/assets/images/icon_edit_profile.png') as ImageSourcePropType,
  qrCode: require('@/assets/images/qr_code_icon.png') as ImageSourcePropType,
}

const CARD_WIDTH = 342

type MemberCardProps = { profile: MemberProfile; onOpenCode: () => void; onEditProfile: () => void }

export function MemberCard({ profile, onOpenCode, onEditProfile }: MemberCardProps) {
  const memberId = String(profile.memberId)
  const name = getMemberName(profile)
  const width = Math.min(CARD_WIDTH, useScreenWidth() - 48)
  const codeSize = Math.min(145, width / 1.5 - 60)
  return (
    <FlipCard
      style={{ ...styles.card, width }}
      front={
        <PictureGround source={commonImages.IMG_MEMBER_CARD} style={[styles.face, styles.front]}>
          <Touchable
            label={i18n.t('txt_my_qr_code')}
            onPress={onOpenCode}
            style={[StyleSheet.absoluteFill, styles.corners]}
          >
            <Image source={pictures.qrCode} style={styles.codeIcon} />
          </Touchable>
          <View pointerEvents="none">
            <AppText look="caption" style={styles.label}>
              {i18n.t('txt_member_id')}
            </AppText>
            <AppText look="itemHeading" weight="regular" style={[styles.text, styles.number]}>
              {memberId}
            </AppText>
          </View>
          <View role="heading" pointerEvents="box-none" style={styles.member}>
            <Touchable
              label={`${i18n.t('more_edit_profile')}, ${name}`}
              onPress={onEditProfile}
              style={styles.nameRow}
            >
              <AppText look="caption" style={styles.label}>
                {getSalutationByIndex(i18n.t('txt_salute'), profile.title) ?? 'MR'}
              </AppText>
              <View style={styles.nameLine}>
                <Image source={pictures.edit} />
                <AppText look="rowTitle" numberOfLines={2} style={[styles.text, styles.name]}>
                  {name || i18n.t('more_edit_profile')}
                </AppText>
              </View>
            </Touchable>
          </View>
        </PictureGround>
      }
      back={
        <PictureGround source={pictures.back} style={[styles.face, styles.back]}>
          <View style={styles.paper}>
            <QrCode value={memberId} size={codeSize} />
          </View>
          <AppText look="body" style={[styles.text, styles.backNumber]}>
            {memberId}
          </AppText>
        </PictureGround>
      }
    />
  )
}

const styles = StyleSheet.create({
  card: { aspectRatio: 1.5, alignSelf: 'center' },
  // A dark background, so that the light text can be read before the picture is loaded.
  face: {
    flex: 1,
    borderRadius: radii.card,
    boxShadow: '0 10px 24px rgba(66, 51, 25, 0.3)',
    backgroundColor: colors.brown,
  },
  front: {
    justifyContent: 'flex-end',
    gap: 16,
    paddingHorizontal: 22,
    paddingBottom: 12,
  },
  corners: { borderRadius: radii.card },
  codeIcon: { position: 'absolute', top: 14, right: 16 },
  label: { color: '#E8D9B9' },
  text: { color: colors.surface },
  number: { letterSpacing: 1.5 },
  member: { alignItems: 'flex-start' },
  nameRow: { minHeight: 44, borderRadius: radii.tickBox, outlineColor: colors.surface },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontSize: 20, lineHeight: 26, textTransform: 'uppercase' },
  back: { alignItems: 'center', justifyContent: 'center', gap: 8 },
  paper: {
    padding: 12.5,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  backNumber: { letterSpacing: 1.5 },
})
