import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'
import { KitPiece, KitSection } from './KitSection'

type ColorName = keyof typeof colors

const lightColors: ColorName[] = [
  'ground',
  'surface',
  'tint',
  'gold',
  'deepGold',
  'line',
  'edge',
  'iconFill',
  'disabled',
]

export function ColoursSection() {
  return (
    <KitSection title="Colour">
      <KitPiece name="colors" isFramed style={styles.swatches}>
        {(Object.keys(colors) as ColorName[]).map(name => {
          const words = { color: lightColors.includes(name) ? colors.ink : colors.surface }
          return (
            <View key={name} style={[styles.swatch, { backgroundColor: colors[name] }]}>
              <AppText look="caption" weight="bold" style={words}>
                {name}
              </AppText>
              <AppText look="caption" style={words}>
                {colors[name]}
              </AppText>
            </View>
          )
        })}
      </KitPiece>
    </KitSection>
  )
}

const styles = StyleSheet.create({
  swatches: { flexDirection: 'row', flexWrap: 'wrap' },
  swatch: { width: `${100 / 3}%`, minHeight: 46, paddingHorizontal: 10, paddingVertical: 7 },
})
