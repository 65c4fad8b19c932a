import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { FieldError } from './TextField'

type FieldGroupProps = {
  label: string
  /** Stands after the label, such as a button that explains the field. */
  accessory?: ReactNode
  /** Shown below the fields. Mark the field with the error by `isWrong`. */
  error?: string
  children: ReactNode
}

/** The label of a form's field or group of fields. */
export function FieldGroup({ label, accessory, error, children }: FieldGroupProps) {
  // A single field has this label itself.
  const isGroup = Children.count(children) > 1
  return (
    <View role={isGroup ? 'group' : undefined} aria-label={isGroup ? label : undefined}>
      <View style={styles.head}>
        <AppText look="groupLabel">{label}</AppText>
        {accessory}
      </View>
      <View style={styles.fields}>{children}</View>
      <FieldError text={error} />
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  fields: { gap: 10 },
})
