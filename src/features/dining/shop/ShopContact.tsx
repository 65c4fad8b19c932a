import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Fact } from '@/features/malls/info/Fact'
import { IconButton } from '@/ui/display/Button'
import { colors } from '@/ui/theme'

type ShopContactProps = { phone: string; hours: string; onCall?: () => void }

export const ShopContact = ({ phone, hours, onCall }: ShopContactProps) => (
  <View style={styles.contact}>
    <View style={styles.facts}>
      <Fact icon="phone" lines={[phone]} />
      <Fact icon="clock" lines={[hours]} />
    </View>
    {onCall && <IconButton icon="phone" label={i18n.t('txt_call')} onPress={onCall} hasDisc />}
  </View>
)

const styles = StyleSheet.create({
  contact: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    backgroundColor: colors.surface,
  },
  facts: { flex: 1, gap: 6 },
})
