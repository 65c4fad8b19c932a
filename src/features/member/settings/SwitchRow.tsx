import { type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { TextButton } from '@/ui/display/Button'
import { ListRow } from '@/ui/display/ListRow'
import { Switch } from '@/ui/fields/Choice'

type SwitchRowProps = {
  title: string
  /** The title as a link, where it leads somewhere. */
  link?: ReactNode
  isOn: boolean
  /** Where nobody knows whether it is on: a switch would say yes or no. */
  onRetry?: () => void
  isDisabled?: boolean
  onPress: () => void
}

export function SwitchRow({ title, link, onRetry, ...choice }: SwitchRowProps) {
  return (
    <ListRow
      title={link ?? title}
      accessory={
        onRetry ? (
          <TextButton label={i18n.t('txt_try_again')} onPress={onRetry} style={styles.control} />
        ) : (
          <Switch label={title} {...choice} style={styles.control} />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  // Its target is higher than what is seen of it, and would make the row higher than others.
  control: { marginVertical: -4 },
})
