import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Spinner } from '@/ui/display/Spinner'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'
import { FieldError, fieldStyles } from '@/ui/fields/TextField'
import { colors } from '@/ui/theme'

type MallPickerSectionProps<Item> = {
  caption: string
  /** Null while they are being loaded. */
  items: readonly Item[] | null
  selectedValue: number
  onSelected: (mallId: number) => void
  createPickerItem: (item: Item) => { value: number; label: string }
  errorText?: string | null
}

export function MallPickerSection<Item>({
  caption,
  items,
  selectedValue,
  onSelected,
  createPickerItem,
  errorText,
}: MallPickerSectionProps<Item>) {
  return (
    <View style={styles.section}>
      <AppText look="body" style={styles.caption}>
        {caption}
      </AppText>
      {items ? (
        <ActionSheetPicker
          prompt={caption}
          selectedValue={selectedValue}
          onValueChange={onSelected}
          isWrong={Boolean(errorText)}
        >
          {items.map(createPickerItem).map(({ value, label }) => (
            <ActionSheetPicker.Item key={value} value={value} label={label} />
          ))}
        </ActionSheetPicker>
      ) : (
        <View style={[fieldStyles.box, styles.loading]}>
          <Spinner size={20} />
        </View>
      )}
      <FieldError text={errorText} />
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  caption: { color: colors.ink },
  loading: { justifyContent: 'center' },
})
