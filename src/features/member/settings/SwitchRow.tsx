import { type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { ListRow } from '@/ui/display/ListRow'
import { Switch } from '@/ui/fields/Choice'

type SwitchRowProps = {
  title: string
  /** The title as a link, where it leads somewhere. */
  link?: ReactNode
  isOn: boolean
  isDisabled?: boolean
  onPress: () => void
}

export function SwitchRow({ title, link, ...choice }: SwitchRowProps) {
  return (
    <ListRow
      title={link ?? title}
      accessory={<Switch label={title} {...choice} style={styles.switch} />}
    />
  )
}

const styles = StyleSheet.create({
  // Its target is higher than what is seen of it, and would make the row higher than others.
  switch: { marginVertical: -4 },
})
