import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { Spinner } from '@/ui/display/Spinner'

type StripPlaceProps = {
  /** Of the cards' pictures, in parts of the screen's width. */
  pictureHeight: number
  /** Of what usually stands under them. */
  textHeight: number
}

/** Keeps free what a strip of cards will need: what is below would else move under the finger. */
export function StripPlace({ pictureHeight, textHeight }: StripPlaceProps) {
  const height = useScreenWidth() * pictureHeight + textHeight
  return (
    <View style={[styles.place, { height }]}>
      <Spinner />
    </View>
  )
}

const styles = StyleSheet.create({ place: { alignItems: 'center', justifyContent: 'center' } })
