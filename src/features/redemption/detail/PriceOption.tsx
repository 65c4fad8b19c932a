import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { colors, radii } from '@/ui/theme'

type PriceOptionProps = {
  text: string
  /** The member has too few points for it. */
  isTooMuch: boolean
  isChosen?: boolean
}

export function PriceOption({ text, isTooMuch, isChosen = true }: PriceOptionProps) {
  const state = (isTooMuch && 'tooMuch') || (isChosen && 'chosen') || 'open'
  return (
    <View style={[styles.block, styles[state]]}>
      <AppText look={isChosen ? 'groupLabel' : 'rowTitle'} style={{ color: wordColors[state] }}>
        {text}
      </AppText>
    </View>
  )
}

export function OnlyPrice({ points, balance }: { points: number; balance: number }) {
  return (
    <FieldGroup label={i18n.t('txt_reward_redeem_option')}>
      <View style={styles.only}>
        <PriceOption text={`${points}${i18n.t('txt_pts')}`} isTooMuch={points > balance} />
      </View>
    </FieldGroup>
  )
}

const wordColors = { tooMuch: colors.text, chosen: colors.brown, open: colors.goldText }

const styles = StyleSheet.create({
  block: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 15,
    paddingVertical: 6,
    borderWidth: 1.5,
    borderRadius: radii.field,
  },
  tooMuch: { borderColor: colors.disabled, backgroundColor: colors.disabled },
  chosen: { borderColor: colors.gold, backgroundColor: colors.gold },
  open: { borderColor: colors.gold, backgroundColor: colors.surface },
  only: { flexDirection: 'row' },
})
