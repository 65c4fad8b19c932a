import { StyleSheet, View, type ViewProps } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { useFootInset } from '@/ui/display/useFootInset'
import { centredText, colors } from '@/ui/theme'

type FormFootProps = ViewProps & {
  onCancel?: () => void
  onConfirm?: () => void
  onReset?: () => void
  cancelLabel?: string
  confirmLabel?: string
  hasReset?: boolean
  hasCancel?: boolean
  /** Disables both buttons. */
  isDisabled?: boolean
  /** Disables only Confirm. */
  isConfirmDisabled?: boolean
  /** A warning of what can't be undone; small phones may hide the end of the page above. */
  note?: string
}

/** The bottom of a form, down to the end of the screen: Cancel and Confirm side by side, Reset above them. */
export function FormFoot({
  onCancel,
  onConfirm,
  onReset,
  cancelLabel = i18n.t('txt_cancel'),
  confirmLabel = i18n.t('txt_confirm'),
  hasReset = false,
  hasCancel = true,
  isDisabled = false,
  isConfirmDisabled = isDisabled,
  note,
  ...view
}: FormFootProps) {
  const inset = useFootInset()
  const toLowerEdge = { minHeight: 60 + inset, paddingBottom: inset }
  return (
    <View {...view}>
      {note !== undefined && (
        <View style={styles.note}>
          <AppText look="caption" style={styles.noteText}>
            {note}
          </AppText>
        </View>
      )}
      {hasReset && (
        <Touchable
          onPress={onReset}
          style={[styles.cell, styles.reset]}
          heldStyle={styles.heldDark}
        >
          <AppText look="button" weight="regular" style={styles.light}>
            {i18n.t('txt_reset')}
          </AppText>
        </Touchable>
      )}
      <View style={styles.row}>
        {hasCancel && (
          <Touchable
            onPress={onCancel}
            disabled={isDisabled}
            style={[styles.cell, styles.half, toLowerEdge]}
            heldStyle={styles.heldDark}
          >
            <AppText
              look="button"
              weight="regular"
              style={[styles.light, isDisabled && styles.disabled]}
            >
              {cancelLabel}
            </AppText>
          </Touchable>
        )}
        <Touchable
          onPress={onConfirm}
          disabled={isConfirmDisabled}
          style={[
            styles.cell,
            styles.half,
            styles.confirm,
            isConfirmDisabled && styles.disabledConfirm,
            toLowerEdge,
          ]}
          heldStyle={styles.heldGold}
        >
          <AppText
            look="button"
            style={[styles.confirmLabel, isConfirmDisabled && styles.disabledLabel]}
          >
            {confirmLabel}
          </AppText>
        </Touchable>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // Pale, because Confirm would not stand out from a golden page.
  note: { paddingHorizontal: 24, paddingVertical: 12, backgroundColor: colors.tint },
  noteText: { ...centredText, color: colors.ink },
  row: { flexDirection: 'row' },
  disabled: { opacity: 0.45 },
  disabledConfirm: { backgroundColor: colors.disabled },
  disabledLabel: { color: colors.text },
  cell: {
    ...innerFocusRing,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    backgroundColor: colors.cancel,
  },
  half: { flex: 1 },
  reset: { borderBottomWidth: 1, borderBottomColor: 'rgba(255, 255, 255, 0.16)' },
  confirm: { backgroundColor: colors.gold },
  heldDark: { backgroundColor: '#2F230D' },
  heldGold: { backgroundColor: '#B89A69' },
  light: { color: colors.surface, textAlign: 'center' },
  confirmLabel: { color: colors.brown, textAlign: 'center' },
})
