import { Image, type ImageSourcePropType } from 'react-native'
import { ListRow } from '@/ui/display/ListRow'
import type { RegionNode } from './regionTree'

const marks = {
  more: require('@/assets/images/china_list_arrow_right.png') as ImageSourcePropType,
  unfolded: require('@/assets/images/china_list_arrow_down.png') as ImageSourcePropType,
  chosen: require('@/assets/images/china_list_bullet_on.png') as ImageSourcePropType,
  notChosen: require('@/assets/images/china_list_bullet_off.png') as ImageSourcePropType,
}

type PlaceRowProps = {
  place: RegionNode
  isChosen: boolean
  /** Given if the places in this one are listed below it. */
  isUnfolded?: boolean
  onPress: () => void
}

export function PlaceRow({ place, isChosen, isUnfolded, onPress }: PlaceRowProps) {
  if (place.children?.length) {
    const mark = isUnfolded ? marks.unfolded : marks.more
    return (
      <ListRow
        title={place.name}
        accessory={<Image source={mark} />}
        aria-expanded={isUnfolded}
        onPress={onPress}
      />
    )
  }
  const mark = isChosen ? marks.chosen : marks.notChosen
  return (
    <ListRow
      title={place.name}
      isChosen={isChosen}
      accessory={<Image source={mark} />}
      onPress={onPress}
    />
  )
}
