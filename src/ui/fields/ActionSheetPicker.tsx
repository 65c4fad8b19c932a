import { Children, isValidElement, useState, type ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import type { IconName } from '@/ui/display/iconPaths'
import { ActionSheet } from '@/ui/overlays/ActionSheet'
import { PickerField } from './PickerField'

type ItemProps<Value> = { label: string; value: Value }

type ActionSheetPickerProps<Value> = {
  selectedValue: Value
  onValueChange: (value: Value, index: number) => void
  /** The heading of the list. */
  prompt?: string
  /** Shown while nothing is chosen. */
  placeHolder?: string
  /** Stands in the field before the choice. */
  icon?: IconName
  cancelLabel?: string
  enabled?: boolean
  /** Turns the field red, for an error message that is shown elsewhere. */
  isWrong?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  /** `ActionSheetPicker.Item` elements. */
  children?: ReactNode
}

/** A field that shows its choices in an action sheet. The parent component keeps the value. */
export function ActionSheetPicker<Value>({
  selectedValue,
  onValueChange,
  prompt,
  placeHolder,
  icon,
  cancelLabel,
  enabled = true,
  isWrong,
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
  // The asterisk of a required field belongs only in the label above it.
  const heading = prompt?.replace(/\*$/, '')

  const choose = (index: number) => {
    const item = items[index]
    if (item) onValueChange(item.value, index)
  }

  return (
    <>
      <PickerField
        label={heading}
        text={labels[selectedIndex]}
        placeHolder={placeHolder}
        icon={icon}
        onPress={() => setIsOpen(true)}
        isOpen={isOpen}
        isDisabled={!enabled}
        isWrong={isWrong}
        style={style}
        textStyle={textStyle}
      />
      <ActionSheet
        isOpen={isOpen}
        title={heading}
        labels={labels}
        selectedIndex={selectedIndex}
        cancelLabel={cancelLabel}
        onClose={() => setIsOpen(false)}
        onChoose={choose}
      />
    </>
  )
}

/** One choice. It renders nothing itself: the picker reads its props. */
ActionSheetPicker.Item = function Item<Value>(_props: ItemProps<Value>) {
  return null
}
