import type { ComponentProps } from 'react'
import { i18n } from '@/core/language/i18n'
import { TextField } from '@/ui/fields/TextField'

/** Hides what is typed. It asks for the member's password unless it is told otherwise. */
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
