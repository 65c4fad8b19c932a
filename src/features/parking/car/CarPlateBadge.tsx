import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { colors } from '@/ui/theme'

export function CarPlateBadge({ carPlate }: { carPlate: string }) {
  return (
    <View style={styles.badge}>
      <AppText look="screenHeading" numberOfLines={1} style={styles.plate}>
        {carPlate}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 168,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1.5,
    borderColor: colors.gold,
    borderRadius: 8,
    backgroundColor: colors.ink,
    experimental_backgroundImage: 'linear-gradient(#4A4038, #2D2926)',
    boxShadow: '0 4px 10px rgba(45, 41, 38, 0.35)',
  },
  plate: { letterSpacing: 1.5, color: colors.surface },
})
