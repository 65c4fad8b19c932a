import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { FieldError } from './TextField'

type FieldGroupProps = {
  label: string
  /** Stands after the label, such as a button that explains the field. */
  accessory?: ReactNode
  /** Shown under the fields. The owner marks the one at fault with `isWrong`. */
  error?: string
  children: ReactNode
}

/** What a form asks for, over the field or the fields for it. */
export function FieldGroup({ label, accessory, error, children }: FieldGroupProps) {
  // A field alone has the label as its own.
  const isGroup = Children.count(children) > 1
  return (
    <View role={isGroup ? 'group' : undefined} aria-label={isGroup ? label : undefined}>
      <View style={styles.head}>
        <AppText look="groupLabel">{label}</AppText>
        {accessory}
      </View>
      <View style={styles.fields}>{children}</View>
      {error && <FieldError text={error} />}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  fields: { gap: 10 },
})
