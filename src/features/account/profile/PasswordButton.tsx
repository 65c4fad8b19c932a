import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { Button } from '@/ui/display/Button'

export function PasswordButton() {
  return (
    <Button
      kind="outline"
      label={i18n.t('txt_change_password')}
      onPress={() => NavigationService.navigate('ChangePassword')}
      style={styles.button}
    />
  )
}

const styles = StyleSheet.create({ button: { marginTop: 8 } })
