import {
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ReactElement,
  type Ref,
} from 'react'
import {
  Image,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { colors } from '@/ui/theme'
import { outOfReach } from './outOfReach'
import { Touchable } from './Touchable'

const FIRST_MOVE_DELAY = 500
const MOVE_INTERVAL = 3000
/** Scrolling has come to rest when no scroll event followed for this long; browsers tell of no end. */
const REST_DELAY = 80

export type ImageCarouselHandle = { resetIndex: (index: number) => void }

type ImageCarouselProps<Item> = {
  data: readonly Item[]
  renderItem: (info: { item: Item; index: number }) => ReactElement
  style?: StyleProp<ViewStyle>
  paginationStyle?: StyleProp<ViewStyle>
  autoplay?: boolean
  /** The slide to open on, read once. */
  customFirstItemIndex?: number
  onSnapToItem?: (index: number) => void
  ref?: Ref<ImageCarouselHandle>
}

/**
 * Slides as wide as the window that go round for ever: the strip holds the slides three times, and
 * whenever it comes to rest outside the middle copy it jumps, unseen, to the same slide there.
 */
export function ImageCarousel<Item>({
  data,
  renderItem,
  style,
  paginationStyle,
  autoplay = true,
  customFirstItemIndex = 0,
  onSnapToItem,
  ref,
}: ImageCarouselProps<Item>) {
  const { width } = useWindowDimensions()
  const count = data.length
  const [activeIndex, setActiveIndex] = useState(Math.max(0, customFirstItemIndex))
  const strip = useRef<ScrollView>(null)
  const [startPosition] = useState(count > 1 ? (count + activeIndex) * width : 0)
  const position = useRef(startPosition)
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isHeld = useRef(false)
  const canMove = count > 1

  const scrollToSlide = useCallback(
    (slide: number, animated: boolean) => {
      if (!animated) position.current = slide * width
      strip.current?.scrollTo({ x: slide * width, animated })
    },
    [width],
  )

  const settle = () => {
    if (isHeld.current || count === 0) return
    const slide = Math.round(position.current / width)
    const index = slide % count
    const copiesToMiddle = canMove ? 1 - Math.floor(slide / count) : 0
    // A finger may rest between two slides, so the strip keeps how far it stands from them.
    if (copiesToMiddle) scrollToSlide(position.current / width + copiesToMiddle * count, false)
    if (index === activeIndex) return
    setActiveIndex(index)
    onSnapToItem?.(index)
  }
  const followScroll = (x: number) => {
    position.current = x
    clearTimeout(restTimer.current)
    restTimer.current = setTimeout(() => latestSettle.current(), REST_DELAY)
  }
  const latestSettle = useRef(settle)
  useEffect(() => {
    latestSettle.current = settle
  })
  useEffect(() => () => clearTimeout(restTimer.current), [])

  useEffect(() => {
    if (!autoplay || !canMove) return
    const moveOn = () => {
      if (!isHeld.current) scrollToSlide(Math.round(position.current / width) + 1, true)
    }
    let interval: ReturnType<typeof setInterval> | undefined
    const start = setTimeout(() => {
      moveOn()
      interval = setInterval(moveOn, MOVE_INTERVAL)
    }, FIRST_MOVE_DELAY)
    return () => {
      clearTimeout(start)
      clearInterval(interval)
    }
  }, [autoplay, canMove, scrollToSlide, width])

  useImperativeHandle(ref, () => ({
    resetIndex(index) {
      setActiveIndex(index)
      scrollToSlide(canMove ? count + index : index, false)
    },
  }))

  const slides = canMove ? [...data, ...data, ...data] : data
  return (
    <View style={[{ width }, style]}>
      <ScrollView
        ref={strip}
        testID="carousel-strip"
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: startPosition, y: 0 }}
        // Browsers know no contentOffset: the strip is put into place once it has its width.
        onContentSizeChange={() => scrollToSlide(canMove ? count + activeIndex : 0, false)}
        scrollEventThrottle={16}
        onScroll={event => followScroll(event.nativeEvent.contentOffset.x)}
        onScrollBeginDrag={() => (isHeld.current = true)}
        onScrollEndDrag={event => {
          isHeld.current = false
          followScroll(event.nativeEvent.contentOffset.x)
        }}
      >
        {slides.map((item, slide) => {
          const index = slide % count
          // The copies exist for the eye alone.
          const isCopy = canMove && Math.floor(slide / count) !== 1
          return (
            <View key={slide} style={{ width }} {...(isCopy && outOfReach)}>
              {renderItem({ item, index })}
            </View>
          )
        })}
      </ScrollView>
      <View style={[styles.pagination, paginationStyle]} role="tablist">
        {data.map((_item, index) => (
          <Touchable
            key={index}
            role="tab"
            label={`${index + 1} / ${count}`}
            aria-selected={index === activeIndex}
            onPress={() => scrollToSlide(canMove ? count + index : index, true)}
            style={styles.dotTarget}
          >
            <View style={[styles.dot, index === activeIndex && styles.activeDot]} />
          </Touchable>
        ))}
      </View>
    </View>
  )
}

type SlideInputs<Item> = {
  getItemImage: (item: Item) => ImageSourcePropType
  onItemPress?: (item: Item) => void
  /** What screen readers say for a picture; its place in the row where nothing is given. */
  getItemLabel?: (item: Item) => string
  imageStyle?: StyleProp<ImageStyle>
}

type ImageCarouselListProps<Item> = SlideInputs<Item> & {
  data: readonly Item[]
  style?: StyleProp<ViewStyle>
  paginationStyle?: StyleProp<ViewStyle>
  imageContainerStyle?: StyleProp<ViewStyle>
}

export function ImageCarouselList<Item>({
  data,
  style,
  paginationStyle,
  imageContainerStyle,
  ...slideInputs
}: ImageCarouselListProps<Item>) {
  return (
    <ImageCarousel
      data={data}
      style={style}
      paginationStyle={paginationStyle}
      renderItem={({ item, index }) => (
        <ImageCarouselSlide
          item={item}
          place={`${index + 1} / ${data.length}`}
          style={imageContainerStyle}
          {...slideInputs}
        />
      )}
    />
  )
}

type ImageCarouselSlideProps<Item> = SlideInputs<Item> & {
  item: Item
  place?: string
  style?: StyleProp<ViewStyle>
}

export function ImageCarouselSlide<Item>({
  item,
  place,
  getItemImage,
  getItemLabel,
  onItemPress,
  style,
  imageStyle,
}: ImageCarouselSlideProps<Item>) {
  const { width } = useWindowDimensions()
  return (
    <Touchable
      label={getItemLabel?.(item) ?? place}
      onPress={() => onItemPress?.(item)}
      heldStyle={null}
      style={[{ width, height: width * 0.67 }, style]}
    >
      <Image source={getItemImage(item)} style={[styles.picture, imageStyle]} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  pagination: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 40,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  dotTarget: { height: 44, justifyContent: 'center', paddingHorizontal: 4, marginBottom: -19 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.surface },
  activeDot: { width: 20, backgroundColor: colors.gold },
  picture: { width: '100%', height: '100%' },
})
