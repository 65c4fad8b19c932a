import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { PointBalance } from '@/core/member/memberReplies'
import { getReceiptDate } from '@/core/values/dates'
import { AppText } from '@/ui/display/AppText'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { mapPieces } from '@/ui/pieces'
import { colors } from '@/ui/theme'
import { PointsAmount } from './PointsAmount'

const FIRST_ROWS = 6

/** The points by their expiry dates. The sixth row is faded, and a tap on it shows the others. */
export function PointExpiryList({ balances }: { balances: readonly PointBalance[] }) {
  const [isExpanded, setIsExpanded] = useState(false)

  function findPress(index: number) {
    if (index === FIRST_ROWS - 1) return isExpanded ? undefined : () => setIsExpanded(true)
    const isEnd = isExpanded && index === balances.length - 1
    return isEnd ? () => setIsExpanded(false) : undefined
  }

  return mapPieces(balances.slice(0, isExpanded ? undefined : FIRST_ROWS), (balance, index) => {
    const onPress = findPress(index)
    const row = <BalanceRow balance={balance} hasLine={index > 0} />
    if (!onPress) return <View key={index}>{row}</View>
    return (
      <Touchable key={index} onPress={onPress} aria-expanded={isExpanded} style={innerFocusRing}>
        {row}
        {!isExpanded && <LinearGradient colors={['#FFFFFF80', '#FFFFFF']} style={styles.fade} />}
      </Touchable>
    )
  })
}

type BalanceRowProps = { balance: PointBalance; hasLine: boolean }

function BalanceRow({ balance: { balance, expiryDate }, hasLine }: BalanceRowProps) {
  return (
    <View style={[styles.row, hasLine && styles.line]}>
      <PointsAmount amount={balance} />
      {expiryDate !== '' && (
        <AppText look="note" style={styles.date}>
          {i18n.t('txt_points_expiry_on', { date: getReceiptDate(expiryDate) })}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: 20,
  },
  line: { borderTopWidth: 1, borderTopColor: colors.line },
  date: { flexShrink: 1, textAlign: 'right' },
  // Does not cover the line above the row.
  fade: { position: 'absolute', inset: 0, top: 1, pointerEvents: 'none' },
})
