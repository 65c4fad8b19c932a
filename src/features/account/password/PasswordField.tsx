import type { ComponentProps } from 'react'
import { i18n } from '@/core/language/i18n'
import { TextField } from '@/ui/fields/TextField'

export function PasswordField(props: ComponentProps<typeof TextField>) {
  return (
    <TextField
      placeholder={i18n.t('txt_password')}
      secureTextEntry
      autoCapitalize="none"
      autoComplete="current-password"
      {...props}
    />
  )
}
