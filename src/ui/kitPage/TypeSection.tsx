import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { iconPaths, type IconName } from '@/ui/display/iconPaths'
import { KitPiece, KitSection } from './KitSection'

export function TypeSection() {
  return (
    <KitSection title="Type">
      <KitPiece name="AppText" isFramed style={styles.type}>
        <AppText look="figure">12480</AppText>
        <AppText look="screenHeading">{i18n.t('txt_choose_favorite_mall')}</AppText>
        <AppText look="itemHeading">{i18n.t('txt_want_to_go')}</AppText>
        <AppText look="sectionTitle">{i18n.t('txt_home_feature_reward_title')}</AppText>
        <AppText look="groupLabel">{i18n.t('txt_points_range')}</AppText>
        <AppText look="rowTitle">{i18n.t('txt_my_rewards')}</AppText>
        <AppText look="body">{i18n.t('txt_choose_favroite_mall_desc')}</AppText>
        <AppText look="note">{i18n.t('txt_points_expiry_on', { date: '2026-12-31' })}</AppText>
        <AppText look="caption">{i18n.t('txt_pull_to_refresh')}</AppText>
      </KitPiece>
    </KitSection>
  )
}

export function IconsSection() {
  return (
    <KitSection title="Icons" note="24 grid, line 1.5">
      <KitPiece name="Icon" isFramed style={styles.icons}>
        {(Object.keys(iconPaths) as IconName[]).map(name => (
          <View key={name} style={styles.icon}>
            <Icon name={name} />
          </View>
        ))}
      </KitPiece>
    </KitSection>
  )
}

const styles = StyleSheet.create({
  type: { gap: 6, padding: 20 },
  icons: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 17, padding: 16 },
  icon: { width: `${100 / 9}%`, alignItems: 'center' },
})
