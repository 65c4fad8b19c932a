import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { enumValues } from '@/features/settings/settingsActions'
import { controlLabel } from '@/ui/controlLabels'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'

type LoginPickerProps = {
  selectedValue: string
  onValueChange: (phonePrefix: string) => void
  /** "Hong Kong +852" in place of "852". */
  hasPlaceNames?: boolean
}

const getNumber = (name: string) => name.slice(name.indexOf('+') + 1)

/** The phone prefixes of the member service. */
export function LoginPicker({
  selectedValue,
  onValueChange,
  hasPlaceNames = false,
}: LoginPickerProps) {
  const dispatch = useAppDispatch()
  const known = useAppSelector(state => state.mallInfo.enumValuesInfo?.PhonePrefix)
  const areMissing = known === undefined
  useEffect(() => {
    // The request at the app's start may have failed. This one shows an alert, as the page says nothing.
    if (areMissing) dispatch(enumValues.request({ isSilent: false }))
  }, [areMissing, dispatch])

  // Most members keep the current prefix, and need not wait for the others.
  const prefixes = known?.length ? known : [{ value: selectedValue, name: selectedValue }]
  return (
    <ActionSheetPicker
      prompt={controlLabel('phonePrefix')}
      selectedValue={selectedValue}
      onValueChange={onValueChange}
      style={!hasPlaceNames && styles.narrow}
    >
      {prefixes.map(({ value, name }) => (
        <ActionSheetPicker.Item
          key={value}
          value={value}
          label={hasPlaceNames ? name : getNumber(name)}
        />
      ))}
    </ActionSheetPicker>
  )
}

const styles = StyleSheet.create({ narrow: { width: 92 } })
