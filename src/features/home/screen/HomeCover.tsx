import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { useAppSelector } from '@/core/state'
import { Picture } from '@/ui/pictures/Picture'
import { colors, radii } from '@/ui/theme'
import { HomeMallPicker } from './HomeMallPicker'

const PROPORTION = 1.506

/** Welcomes to all malls, with the choice of one. */
export function HomeCover() {
  const width = useScreenWidth()
  const { zarvoJson } = useAppSelector(state => state.zarvoPointsConversion)
  const uri = zarvoJson?.home_cover_img
  return (
    <View style={[styles.cover, { height: width / PROPORTION }]}>
      {uri && <Picture source={{ uri }} style={styles.whole} />}
      <View style={styles.picker}>
        <HomeMallPicker />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    overflow: 'hidden',
    borderBottomLeftRadius: radii.cover,
    borderBottomRightRadius: radii.cover,
    backgroundColor: colors.tint,
  },
  whole: { position: 'absolute', width: '100%', height: '100%' },
  // The picker's own bar has some air round it.
  picker: { position: 'absolute', left: 16, right: 16, bottom: 9 },
})
