import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, evenAddress, evenLines } from '@/ui/theme'
import { AppText } from './AppText'
import { Icon, RowArrow } from './Icon'
import { innerFocusRing, Touchable } from './Touchable'

/** For a row that is another control than a button, such as a tab. */
type RowControl = Omit<ComponentProps<typeof Touchable>, 'style' | 'heldStyle' | 'children'>

type ListRowProps = RowControl & {
  title: ReactNode
  /** A place below the title, with a pin before it. */
  place?: string
  /** The address of a round picture. The row is then 72 high, and its texts have one line each. */
  picture?: string | null
  /** For rows of which one is chosen: it is bold and has a tick. */
  isChosen?: boolean
  /** Marks malls that take part in the programme. */
  hasGoldEdge?: boolean
  /** Replaces the arrow at the right. */
  accessory?: ReactNode
  /** Leaves out the line below the row. */
  isLast?: boolean
}

export function ListRow({
  title,
  place,
  picture,
  onPress,
  isChosen,
  hasGoldEdge = false,
  accessory,
  isLast = false,
  ...control
}: ListRowProps) {
  const lines = picture === undefined ? undefined : 1
  const content = (
    <>
      {hasGoldEdge && <View style={styles.goldEdge} />}
      <View style={[styles.row, picture !== undefined && styles.tallRow, !isLast && styles.line]}>
        {picture !== undefined && <RemotePicture uri={picture} style={styles.picture} />}
        <View style={styles.texts}>
          <AppText
            look={isChosen ? 'groupLabel' : 'rowTitle'}
            numberOfLines={lines}
            style={isChosen && styles.chosen}
          >
            {title}
          </AppText>
          <PlaceLine text={place} numberOfLines={lines} />
        </View>
        {accessory ?? <RowMark isChosen={isChosen} isTappable={onPress !== undefined} />}
      </View>
    </>
  )
  if (!onPress) return <View>{content}</View>
  const choiceRole =
    isChosen === undefined ? null : ({ role: 'radio', 'aria-checked': isChosen } as const)
  return (
    <Touchable
      {...choiceRole}
      {...control}
      onPress={onPress}
      style={innerFocusRing}
      heldStyle={styles.held}
    >
      {content}
    </Touchable>
  )
}

function RowMark({ isChosen, isTappable }: { isChosen?: boolean; isTappable: boolean }) {
  if (isChosen) return <Icon name="tick" size={22} color={colors.deepGold} lineWidth={2} />
  if (isChosen === false || !isTappable) return null
  return <RowArrow />
}

type PlaceLineProps = {
  text?: string
  /** Null for a text that continues the line above. */
  icon?: 'place' | 'mall' | 'clock' | 'people' | null
  numberOfLines?: number
}

/** A place, a time or a number of people, in italics after an icon. Nothing if the text is empty. */
export function PlaceLine({ text, icon = 'place', numberOfLines }: PlaceLineProps) {
  if (!text) return null
  return (
    <View style={styles.place}>
      <View style={styles.sign}>
        {icon && <Icon name={icon} size={16} color={colors.quiet} lineWidth={1.6} />}
      </View>
      <AppText
        look="note"
        numberOfLines={numberOfLines}
        style={[icon === 'place' ? evenAddress : evenLines, styles.placeText]}
      >
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 20,
    paddingVertical: 8,
  },
  tallRow: { minHeight: 72 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.line },
  held: { backgroundColor: colors.tint },
  goldEdge: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    width: 4,
    backgroundColor: colors.gold,
  },
  picture: { width: 48, height: 48, borderRadius: 24 },
  texts: { flex: 1 },
  chosen: { color: colors.goldText },
  place: { flexDirection: 'row', gap: 4 },
  // As high as the first line of the text.
  sign: { width: 16, height: 18, justifyContent: 'center' },
  placeText: { flexShrink: 1 },
})
