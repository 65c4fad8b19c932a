import { Children, isValidElement, useState, type ReactNode } from 'react'
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { colors, radii } from '@/ui/theme'
import { ActionSheet } from './ActionSheet'
import { AppText } from './AppText'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

type ItemProps<Value> = { label: string; value: Value }

type ActionSheetPickerProps<Value> = {
  selectedValue: Value
  onValueChange: (value: Value, index: number) => void
  /** The heading of the list. */
  prompt?: string
  /** Shown while the value is the empty text. */
  placeHolder?: string
  cancelLabel?: string
  enabled?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** `ActionSheetPicker.Item` elements. */
  children?: ReactNode
}

/** A field that offers its choices in an action sheet. Its owner passes the chosen value back. */
export function ActionSheetPicker<Value>({
  selectedValue,
  onValueChange,
  prompt,
  placeHolder = '',
  cancelLabel,
  enabled = true,
  style,
  textStyle,
  children,
}: ActionSheetPickerProps<Value>) {
  const [isOpen, setIsOpen] = useState(false)
  const items = Children.toArray(children).flatMap(child =>
    isValidElement<ItemProps<Value>>(child) ? [child.props] : [],
  )
  const labels = items.map(item => item.label)
  const selectedIndex = items.findIndex(item => item.value === selectedValue)
  const isEmpty = selectedValue === ''
  const shownText = isEmpty ? placeHolder : (labels[selectedIndex] ?? '')

  const choose = (index: number) => {
    const item = items[index]
    if (item) onValueChange(item.value, index)
  }

  return (
    <>
      <Touchable
        role="combobox"
        label={[prompt, shownText].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        disabled={!enabled}
        onPress={() => setIsOpen(true)}
        style={[styles.field, !enabled && styles.disabled, style]}
      >
        <AppText
          look="field"
          numberOfLines={1}
          ellipsizeMode="tail"
          style={[styles.text, isEmpty && styles.placeHolder, textStyle]}
        >
          {shownText}
        </AppText>
        <Icon name="chevronDown" size={18} />
      </Touchable>
      <ActionSheet
        isOpen={isOpen}
        title={prompt}
        labels={labels}
        selectedIndex={selectedIndex}
        cancelLabel={cancelLabel}
        onClose={() => setIsOpen(false)}
        onChoose={choose}
      />
    </>
  )
}

/** One choice. It draws nothing itself: the picker reads it. */
ActionSheetPicker.Item = function Item<Value>(_props: ItemProps<Value>) {
  return null
}

const styles = StyleSheet.create({
  field: {
    minHeight: 45,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 13,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radii.field,
    backgroundColor: colors.surface,
  },
  disabled: { borderColor: '#F0F0F0', backgroundColor: '#F0F0F0' },
  text: { flex: 1, color: colors.ink },
  placeHolder: { color: colors.quiet },
})
