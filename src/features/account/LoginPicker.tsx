import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { actionCreators } from '@/features/home/homeActions'
import { controlLabel } from '@/ui/controlLabels'
import { ActionSheetPicker } from '@/ui/display/ActionSheetPicker'
import { Spinner } from '@/ui/display/Spinner'
import { colors } from '@/ui/theme'

type LoginPickerProps = {
  selectedValue: string
  onValueChange: (phonePrefix: string) => void
  /** "Hong Kong +852" in place of "852". */
  hasPlaceNames?: boolean
}

const getNumber = (name: string) => name.slice(name.indexOf('+') + 1)

/** The phone prefixes that the member service knows. */
export function LoginPicker({
  selectedValue,
  onValueChange,
  hasPlaceNames = false,
}: LoginPickerProps) {
  const dispatch = useAppDispatch()
  const prefixes = useAppSelector(state => state.mallInfo.enumValuesInfo?.PhonePrefix)
  const areMissing = prefixes === undefined
  useEffect(() => {
    // The start of the app may have asked for them in vain.
    if (areMissing) dispatch(actionCreators.fetchEnumValues())
  }, [areMissing, dispatch])

  const width = !hasPlaceNames && styles.narrow
  if (!prefixes) {
    return (
      <View style={[styles.waiting, width]}>
        <Spinner size={20} color={colors.quiet} />
      </View>
    )
  }
  return (
    <ActionSheetPicker
      prompt={controlLabel('phonePrefix')}
      selectedValue={selectedValue}
      onValueChange={onValueChange}
      style={width}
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

const styles = StyleSheet.create({
  narrow: { width: 92 },
  waiting: { height: 45, alignItems: 'center', justifyContent: 'center' },
})
