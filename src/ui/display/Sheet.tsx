import { useEffect, useState, type ReactNode } from 'react'
import {
  Animated,
  Easing,
  Modal,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { colors, radii } from '@/ui/theme'
import { AppText } from './AppText'
import { IconButton } from './Button'
import { sheetDuration, useNativeDriver } from './motion'

type RisingPanelProps = {
  isOpen: boolean
  onClose: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Slides up from the foot over the dimmed screen; a tap beside it closes it. */
export function RisingPanel({ isOpen, onClose, style, children }: RisingPanelProps) {
  return (
    <Modal
      visible={isOpen}
      transparent
      // The panel rises by itself; faded in as well, it would let the screen shine through.
      animationType={isOpen ? 'none' : 'fade'}
      statusBarTranslucent
      onRequestClose={onClose}
    >
      <RisingContent onClose={onClose} style={style}>
        {children}
      </RisingContent>
    </Modal>
  )
}

/** Lives as long as the panel is open, so that each opening begins at the foot. */
function RisingContent({ onClose, style, children }: Omit<RisingPanelProps, 'isOpen'>) {
  const { height } = useWindowDimensions()
  const [rise] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const rising = Animated.timing(rise, {
      toValue: 1,
      duration: sheetDuration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    })
    rising.start()
    return () => rising.stop()
  }, [rise])

  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [height, 0] })
  return (
    <View style={styles.screen}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.veil, { opacity: rise }]}>
        <View
          style={StyleSheet.absoluteFill}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onClose}
        />
      </Animated.View>
      <Animated.View style={[style, { transform: [{ translateY }] }]}>{children}</Animated.View>
    </View>
  )
}

type SheetProps = RisingPanelProps & { title: string }

/** A sheet with a heading and a cross. */
export function Sheet({ title, isOpen, onClose, style, children }: SheetProps) {
  return (
    <RisingPanel isOpen={isOpen} onClose={onClose} style={[styles.sheet, style]}>
      <View style={styles.head}>
        <AppText look="groupLabel" role="heading" style={styles.title}>
          {title}
        </AppText>
        <IconButton icon="close" label={controlLabel('close')} onPress={onClose} />
      </View>
      {children}
    </RisingPanel>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: radii.sheet,
    borderTopRightRadius: radii.sheet,
    backgroundColor: colors.surface,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 20,
    paddingRight: 8,
    paddingTop: 10,
  },
  title: { flex: 1, fontSize: 18, lineHeight: 24, color: colors.brown },
})
