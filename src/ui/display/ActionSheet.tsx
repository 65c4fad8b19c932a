import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { colors, radii } from '@/ui/theme'
import { AppText } from './AppText'
import { RisingPanel } from './Sheet'
import { innerFocusRing, Touchable } from './Touchable'
import { useBottomInset } from './useBottomInset'

type ActionSheetProps = {
  isOpen: boolean
  title?: string
  labels: string[]
  selectedIndex?: number
  cancelLabel?: string
  onChoose: (index: number) => void
  onCancel: () => void
}

/** A list of answers over the foot of the screen, for phones and browsers that have none of their own. */
export function ActionSheet({
  isOpen,
  title,
  labels,
  selectedIndex,
  cancelLabel = i18n.t('txt_cancel'),
  onChoose,
  onCancel,
}: ActionSheetProps) {
  const bottom = useBottomInset()
  return (
    <RisingPanel
      isOpen={isOpen}
      onClose={onCancel}
      style={[styles.panel, { paddingBottom: 8 + bottom }]}
    >
      <View style={styles.block}>
        {Boolean(title) && (
          <AppText look="caption" style={styles.title}>
            {title}
          </AppText>
        )}
        <ScrollView style={styles.answers}>
          {labels.map((label, index) => (
            <Touchable
              key={`${index} ${label}`}
              onPress={() => onChoose(index)}
              aria-selected={index === selectedIndex}
              style={[styles.answer, (index > 0 || Boolean(title)) && styles.line]}
              heldStyle={styles.held}
            >
              <AppText
                look="button"
                weight={index === selectedIndex ? 'bold' : 'regular'}
                style={styles.label}
              >
                {label}
              </AppText>
            </Touchable>
          ))}
        </ScrollView>
      </View>
      <Touchable onPress={onCancel} style={[styles.block, styles.answer]} heldStyle={styles.held}>
        <AppText look="button" style={styles.label}>
          {cancelLabel}
        </AppText>
      </Touchable>
    </RisingPanel>
  )
}

const styles = StyleSheet.create({
  panel: { maxHeight: '80%', gap: 8, paddingHorizontal: 8 },
  block: {
    flexShrink: 1,
    overflow: 'hidden',
    borderRadius: radii.picture,
    backgroundColor: colors.surface,
  },
  title: { paddingHorizontal: 20, paddingVertical: 12, textAlign: 'center' },
  answers: { flexGrow: 0 },
  answer: {
    ...innerFocusRing,
    minHeight: 57,
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 8,
  },
  line: { borderTopWidth: 1, borderTopColor: colors.line },
  held: { backgroundColor: colors.tint },
  label: { color: colors.goldText, textAlign: 'center' },
})
