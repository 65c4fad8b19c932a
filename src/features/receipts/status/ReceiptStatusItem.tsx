import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import type { SpendingTransaction } from '@/core/member/memberReplies'
import { AppText } from '@/ui/display/AppText'
import {
  ProcessingStatusLabel,
  RejectedStatusLabel,
  SuccessStatusLabel,
} from '@/ui/display/StatusLabel'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { centredText, colors, evenLines, radii } from '@/ui/theme'
import { getOutcome, getReceiptLines } from './receiptLines'

const looks = {
  W: { Label: ProcessingStatusLabel, word: 'txt_processing', color: colors.text },
  A: { Label: SuccessStatusLabel, word: 'txt_successful', color: colors.success },
  R: { Label: RejectedStatusLabel, word: 'txt_rejected', color: colors.error },
} as const

export function ReceiptStatusItem({ transaction }: { transaction: SpendingTransaction }) {
  const [isExpanded, setIsExpanded] = useState(false)
  const receipt = transaction.receiptList[0]
  const isKnown = transaction.status in looks
  return (
    <Touchable
      aria-expanded={isExpanded}
      onPress={() => setIsExpanded(!isExpanded)}
      style={[styles.row, isExpanded && styles.expanded]}
      heldStyle={styles.held}
    >
      <View style={styles.frame}>
        <RemotePicture uri={receipt?.mallLogo} resizeMode="contain" style={styles.logo} />
      </View>
      {isKnown && <Details transaction={transaction} isExpanded={isExpanded} />}
    </Touchable>
  )
}

type DetailsProps = { transaction: SpendingTransaction; isExpanded: boolean }

function Details({ transaction, isExpanded }: DetailsProps) {
  const { status, receiptList, approvedReason, rejectReason } = transaction
  const { Label, word, color } = looks[status]
  const remark = { W: null, A: approvedReason, R: rejectReason }[status]
  const outcome = isExpanded && getOutcome(transaction)
  return (
    <>
      <View style={styles.texts}>
        <AppText look="rowTitle">{receiptList[0]?.shopName}</AppText>
        {getReceiptLines(transaction, isExpanded).map(({ label, value }, index) => {
          // Colours the line with the date of the decision.
          const decided = isExpanded && index === 0 && status !== 'W' && { color }
          return (
            <AppText key={label} look="caption" style={[evenLines, decided]}>
              {`${i18n.t(label)} `}
              <AppText look="caption" style={[styles.value, decided]}>
                {value}
              </AppText>
            </AppText>
          )
        })}
        {Boolean(outcome) && (
          <AppText look="body" weight="bold" style={{ color }}>
            {outcome}
          </AppText>
        )}
      </View>
      <View style={styles.state}>
        <Label label={i18n.t(word).toUpperCase()} />
        {!isExpanded && Boolean(remark) && (
          <AppText look="caption" style={[styles.remark, { color }]}>
            {remark}
          </AppText>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    ...innerFocusRing,
    flexDirection: 'row',
    gap: 12,
    marginBottom: -1,
    paddingVertical: 16,
    paddingLeft: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  expanded: { backgroundColor: colors.surface },
  held: { backgroundColor: colors.tint },
  frame: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.picture,
    backgroundColor: colors.surface,
  },
  logo: { width: 74, height: 74, backgroundColor: colors.surface },
  texts: { flex: 1, gap: 6 },
  value: { color: colors.ink },
  state: { width: 68, gap: 8 },
  remark: { ...centredText, paddingRight: 4 },
})
