import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { useScreenWidth } from '@/core/screen'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, radii } from '@/ui/theme'

/** The mall's picture, with its logo on a disc over the lower edge. */
export function MallCover({ mall }: { mall: Mall }) {
  const { height } = useWindowDimensions()
  const width = useScreenWidth()
  const disc = { width: width / 4, height: width / 4, marginTop: -width / 8 }
  return (
    <View style={styles.frame}>
      <RemotePicture uri={mall.mall_logo2} style={[styles.picture, { height: height / 4 }]} />
      <View style={[styles.disc, disc]}>
        <RemotePicture
          uri={mall.mallLogo1}
          resizeMode="contain"
          style={[styles.logo, { width: width * 0.18, height: width * 0.18 }]}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center' },
  picture: { width: '100%' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radii.round,
    backgroundColor: colors.surface,
  },
  logo: { borderRadius: radii.round, backgroundColor: colors.surface },
})
