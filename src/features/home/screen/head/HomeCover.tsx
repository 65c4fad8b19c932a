import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { useSplashPhase } from '@/core/splash'
import { useAppSelector } from '@/core/state'
import { lazyPart } from '@/ui/lazyScreen'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, radii } from '@/ui/theme'

const PROPORTION = 1.506

const CoverVideo = lazyPart(() => import('./CoverVideo'), 'CoverVideo', null)

/** The welcome picture for all malls, with the mall picker at the bottom. */
export function HomeCover({ children }: { children: ReactNode }) {
  const width = useScreenWidth()
  const { zarvoJson } = useAppSelector(state => state.zarvoPointsConversion)
  const picture = zarvoJson?.home_cover_img
  const video = zarvoJson?.home_cover_video
  // The splash video is over: two videos at the same time are too much for a slow phone.
  const isSeen = useSplashPhase() === 'over'
  return (
    <View style={[styles.cover, { height: width / PROPORTION }]}>
      {picture && <RemotePicture uri={picture} style={styles.picture} />}
      {video && isSeen && <CoverVideo key={video} uri={video} />}
      <View style={styles.foot}>{children}</View>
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
  picture: { position: 'absolute', width: '100%', height: '100%' },
  // Allows for the margin around the mall picker.
  foot: { position: 'absolute', left: 16, right: 16, bottom: 9 },
})
