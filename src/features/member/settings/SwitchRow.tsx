import { type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { TextButton } from '@/ui/display/Button'
import { ListRow } from '@/ui/display/ListRow'
import { Switch } from '@/ui/fields/Choice'

type SwitchRowProps = {
  title: string
  /** Shown instead of the title, as a link. */
  link?: ReactNode
  isOn: boolean
  /** Given if the state is unknown: shows a button to try again instead of the switch. */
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
  // The touch area is higher than the visible switch, and would make the row higher than others.
  control: { marginVertical: -4 },
})
