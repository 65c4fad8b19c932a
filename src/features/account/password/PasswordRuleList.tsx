import { type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { Picture } from '@/ui/pictures/Picture'
import { colors } from '@/ui/theme'
import { passwordRules } from './passwordRules'

const pictures = {
  open: require('@/assets/images/icon_pwd_check_null.png') as ImageSourcePropType,
  met: require('@/assets/images/icon_pwd_check_correct.png') as ImageSourcePropType,
  broken: require('@/assets/images/icon_pwd_check_wrong.png') as ImageSourcePropType,
}

type PasswordRuleListProps = {
  /** For each rule, whether the new password breaks it; undefined before one is typed. */
  broken: readonly boolean[] | undefined
}

export function PasswordRuleList({ broken }: PasswordRuleListProps) {
  return (
    <View style={styles.list}>
      <AppText look="body" style={styles.heading}>
        {i18n.t('txt_password_requirement_1')}
      </AppText>
      {passwordRules.map(({ text }, index) => {
        const state = broken ? (broken[index] ? 'broken' : 'met') : 'open'
        return (
          <View key={text} style={styles.rule}>
            <Picture
              source={pictures[state]}
              alt={state === 'open' ? undefined : controlLabel(state)}
              style={styles.mark}
            />
            <AppText look="body" style={[styles.text, styles[state]]}>
              {i18n.t(text)}
            </AppText>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  heading: { color: colors.ink },
  rule: { flexDirection: 'row', gap: 8 },
  // Centres the mark on the first line.
  mark: { marginTop: 2 },
  text: { flex: 1 },
  open: { color: colors.quiet },
  met: { color: colors.success },
  broken: { color: colors.error },
})
