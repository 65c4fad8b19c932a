import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import { colors } from '@/ui/theme'

/** A detail of a mall or a shop with an icon; nothing if the text is empty. */
export function Fact({ icon, lines }: { icon: IconName; lines: string[] }) {
  if (lines.join('') === '') return null
  return (
    <View style={styles.fact}>
      <View style={styles.icon}>
        <Icon name={icon} size={18} color={colors.quiet} />
      </View>
      <AppText look="body" selectable style={styles.lines}>
        {lines.join('\n')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', gap: 12 },
  icon: { height: 22, justifyContent: 'center' },
  lines: { flex: 1 },
})
