import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { rewardImages } from '@/ui/rewardImages'
import { colors } from '@/ui/theme'
import { AppText } from './AppText'
import { innerFocusRing, Touchable } from './Touchable'

type FoldingSectionProps = {
  title: string
  /** The parent component keeps this, together with the choices inside. */
  isOpen: boolean
  /** Without it the section can't be folded. */
  onToggle?: () => void
  children: ReactNode
}

export function FoldingSection({ title, isOpen, onToggle, children }: FoldingSectionProps) {
  const arrow = isOpen ? rewardImages.IMG_BTN_COLLAPSE_OFF : rewardImages.IMG_BTN_COLLAPSE_ON
  return (
    <View>
      <Touchable
        label={title}
        aria-expanded={isOpen}
        disabled={!onToggle}
        onPress={onToggle}
        style={styles.head}
      >
        <AppText look="groupLabel" style={styles.title}>
          {title}
        </AppText>
        <Image source={arrow} />
      </Touchable>
      {isOpen && children}
    </View>
  )
}

const styles = StyleSheet.create({
  head: {
    ...innerFocusRing,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  title: { flex: 1 },
})
