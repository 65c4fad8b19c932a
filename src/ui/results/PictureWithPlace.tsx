import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { centredText, colors, radii } from '@/ui/theme'

type PictureWithPlaceProps = { picture?: string | null; place?: string | null }

/** Shown above the thanks on a dark background: what the member has got, and in which mall. */
export const PictureWithPlace = ({ picture, place }: PictureWithPlaceProps) => (
  <>
    <RemotePicture uri={picture} style={styles.picture} />
    {Boolean(place) && (
      <View style={styles.place}>
        <Icon name="place" size={16} color={colors.surface} />
        <AppText look="note" style={styles.placeText}>
          {place}
        </AppText>
      </View>
    )}
  </>
)

const styles = StyleSheet.create({
  picture: { width: 60, height: 60, borderRadius: radii.field },
  place: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 8 },
  placeText: { ...centredText, color: colors.surface },
})
