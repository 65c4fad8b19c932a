import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Switch } from '@/ui/fields/Choice'
import { Stepper } from '@/ui/fields/Stepper'
import { colors } from '@/ui/theme'

type FormRowProps = {
  label: string
  note?: ReactNode
  children: ReactNode
}

export const ruled = {
  paddingBottom: 20,
  borderBottomWidth: 1,
  borderBottomColor: colors.line,
} as const

const FormRow = ({ label, note, children }: FormRowProps) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <AppText look="groupLabel">{label}</AppText>
      {note && <AppText look="body">{note}</AppText>}
    </View>
    {children}
  </View>
)

type PartySizeRowProps = {
  value: number
  min: number
  max: number
  onChange: (value: number) => void
}

export function PartySizeRow(count: PartySizeRowProps) {
  const label = i18n.t('txt_dining_no_of_person')
  return (
    <FormRow label={label}>
      <Stepper label={label} {...count} />
    </FormRow>
  )
}

type ReminderRowProps = {
  /** When the reminder comes. */
  note: ReactNode
  isOn: boolean
  onPress: () => void
}

export function ReminderRow({ note, ...choice }: ReminderRowProps) {
  const label = i18n.t('txt_dining_push_notification_label')
  return (
    <FormRow label={label} note={note}>
      <Switch label={label} {...choice} />
    </FormRow>
  )
}

const styles = StyleSheet.create({
  row: { ...ruled, flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, gap: 4 },
})
