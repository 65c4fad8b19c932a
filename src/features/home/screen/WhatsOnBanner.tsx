import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { useAppSelector } from '@/core/state'
import { HomeWhatsOnBanner } from '@/features/home/banners/HomeWhatsOnBanner'
import { colors, radii } from '@/ui/theme'

/** What the programme promotes, and the place for it until that has come. */
export function WhatsOnBanner() {
  const width = useScreenWidth() * 0.9
  const { homeWhatsOnItems, isLoading } = useAppSelector(state => state.homeWhatsOn)
  if (!isLoading || homeWhatsOnItems.length > 0) return <HomeWhatsOnBanner />
  return <View style={[styles.place, { width, height: width / 1.5 }]} />
}

const styles = StyleSheet.create({
  place: {
    alignSelf: 'center',
    // The dots under the pictures.
    marginBottom: 30,
    borderRadius: radii.card,
    backgroundColor: colors.tint,
  },
})
