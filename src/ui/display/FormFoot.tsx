import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { colors } from '@/ui/theme'
import { AppText } from './AppText'
import { innerFocusRing, Touchable } from './Touchable'

type FormFootProps = {
  onCancel?: () => void
  onConfirm?: () => void
  onReset?: () => void
  cancelLabel?: string
  confirmLabel?: string
  hasReset?: boolean
  hasCancel?: boolean
  /** Neither button does anything yet. */
  isDisabled?: boolean
}

/** The foot of a form, edge to edge: Cancel and Confirm side by side, Reset above them. */
export function FormFoot({
  onCancel,
  onConfirm,
  onReset,
  cancelLabel = i18n.t('txt_cancel'),
  confirmLabel = i18n.t('txt_confirm'),
  hasReset = false,
  hasCancel = true,
  isDisabled = false,
}: FormFootProps) {
  return (
    <View>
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
      <View style={[styles.row, isDisabled && styles.disabled]}>
        {hasCancel && (
          <Touchable
            onPress={onCancel}
            disabled={isDisabled}
            style={[styles.cell, styles.half]}
            heldStyle={styles.heldDark}
          >
            <AppText look="button" weight="regular" style={styles.light}>
              {cancelLabel}
            </AppText>
          </Touchable>
        )}
        <Touchable
          onPress={onConfirm}
          disabled={isDisabled}
          style={[styles.cell, styles.half, styles.confirm]}
          heldStyle={styles.heldGold}
        >
          <AppText look="button" style={styles.confirmLabel}>
            {confirmLabel}
          </AppText>
        </Touchable>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  disabled: { opacity: 0.45 },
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
