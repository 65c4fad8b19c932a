import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'

declare module '@/core/navigation' {
  interface RouteParams {
    CardLessParking: undefined
  }
}

/** A placeholder for parking without a card. */
export function CardLessParkingScreen() {
  return (
    <View style={styles.centre}>
      <AppText look="body">CardLessParking Screen</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
