import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { colors, radii } from '@/ui/theme'

export function KitSection({
  title,
  note,
  children,
}: {
  title: string
  note?: string
  children: ReactNode
}) {
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <AppText look="sectionTitle" weight="bold" role="heading" style={styles.title}>
          {title}
        </AppText>
        {note && <AppText look="caption">{note}</AppText>}
      </View>
      {children}
    </View>
  )
}

type KitPieceProps = {
  name: string
  note?: string
  /** For components that reach from edge to edge of a screen. */
  isFramed?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

export function KitPiece({ name, note, isFramed = false, style, children }: KitPieceProps) {
  return (
    <View style={styles.piece}>
      <View style={styles.pieceHead}>
        <AppText look="caption" weight="bold" role="heading" aria-level={3} style={styles.name}>
          {name}
        </AppText>
        {note && (
          <AppText look="caption" style={styles.note}>
            {note}
          </AppText>
        )}
      </View>
      <View style={[isFramed && styles.frame, style]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 14 },
  piece: { gap: 6 },
  pieceHead: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  name: { fontSize: 14, lineHeight: 18, color: colors.goldText },
  note: { flexShrink: 1, fontSize: 12 },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  // The titles are always English, so they keep the English font.
  title: {
    fontFamily: 'Lato-Bold',
    fontSize: 14,
    lineHeight: 18,
    letterSpacing: 1.5,
    color: colors.brown,
  },
  frame: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.picture,
    backgroundColor: colors.surface,
  },
})
