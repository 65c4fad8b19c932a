import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

type MallNameBarProps = {
  mall: Mall | null
  /** Shown at the right end; without it, the name is centred. */
  children?: ReactNode
}

/** The name of the mall that a page is about, below the header. */
export function MallNameBar({ mall, children }: MallNameBarProps) {
  return (
    <View style={[styles.bar, !children && styles.centred]}>
      <AppText look={children ? 'rowTitle' : 'body'} numberOfLines={1} style={styles.name}>
        {getInfoByLanguageObj(mall?.mallName)}
      </AppText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 16,
    backgroundColor: '#EFE9DF',
  },
  centred: { justifyContent: 'center' },
  name: { flexShrink: 1, color: colors.ink },
})
