import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { roundTarget, Touchable } from '@/ui/display/Touchable'
import { commonImages } from '@/ui/images'
import { kitPictures } from '@/ui/pictures/kitPictures'
import { colors } from '@/ui/theme'
import { HeaderCorner } from './HeaderCorner'
import { InboxIconButton } from './InboxIconButton'

type NavHeaderProps = {
  /** The centre, usually a `HeaderTitle`. */
  titleView?: ReactNode
  hideLeftButton?: boolean
  hideRightButton?: boolean
  onPressLeftNav?: () => void
  /** Opens the inbox. */
  onPressRightNav?: () => void
  /** Replaces the inbox button. */
  customRightNavButton?: ReactNode
  showProfileButton?: boolean
  /** False hides the left button. Web screens pass whether their page can go back. */
  disableLeftComponent?: boolean
  unreadCount?: number
  /** A small arrow below the header, which points to the content. */
  showArrow?: boolean
}

export function NavHeader({
  titleView,
  hideLeftButton = false,
  hideRightButton = false,
  onPressLeftNav,
  onPressRightNav,
  customRightNavButton,
  showProfileButton = false,
  disableLeftComponent,
  unreadCount,
  showArrow = false,
}: NavHeaderProps) {
  const hasLeftButton = !hideLeftButton && disableLeftComponent !== false
  return (
    <View style={styles.header}>
      <View style={styles.side}>
        {hasLeftButton && (
          <Touchable
            label={controlLabel(showProfileButton ? 'profile' : 'back')}
            onPress={onPressLeftNav}
            style={styles.button}
          >
            <Image
              source={showProfileButton ? kitPictures.profile : commonImages.IMG_NAV_BACK_ICON}
            />
          </Touchable>
        )}
      </View>
      <View style={styles.centre}>{titleView}</View>
      <View style={[styles.side, styles.right]}>
        <HeaderCorner />
        {!hideRightButton &&
          (customRightNavButton ?? (
            <InboxIconButton unreadCount={unreadCount} onOpenInbox={onPressRightNav} />
          ))}
      </View>
      {showArrow && <View style={styles.notch} />}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    zIndex: 2,
    height: 53,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    backgroundColor: colors.surface,
  },
  side: { minWidth: 44, flexDirection: 'row', flexGrow: 1, flexBasis: 0 },
  right: { justifyContent: 'flex-end' },
  centre: { flexShrink: 1, alignItems: 'center' },
  button: roundTarget,
  notch: {
    position: 'absolute',
    bottom: -5,
    left: '50%',
    width: 12,
    height: 12,
    marginLeft: -6,
    backgroundColor: colors.surface,
    transform: [{ rotate: '45deg' }],
  },
})
