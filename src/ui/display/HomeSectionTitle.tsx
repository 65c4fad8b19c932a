import { StyleSheet, View } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import type { RouteName } from '@/core/navigation'
import { colors } from '@/ui/theme'
import { AppText } from './AppText'
import { MoreButton, type MoreTarget } from './MoreButton'
import { Path, Svg } from './svg'

type HomeSectionTitleProps<Name extends RouteName> = Partial<MoreTarget<Name>> & {
  title: TextKey
  /** Called before the arrow opens the route. */
  onPress?: () => void
}

/** The title of a section of the home page. With `gotoRoute`, an arrow opens the complete list. */
export function HomeSectionTitle<Name extends RouteName>({
  title,
  gotoRoute,
  routeParams,
  onPress,
}: HomeSectionTitleProps<Name>) {
  const text = i18n.t(title)
  return (
    <View style={[styles.row, gotoRoute && styles.withArrow]}>
      <View style={styles.light}>
        <Svg width={140} height={140} viewBox="0 0 140 140" aria-hidden>
          <Path d="M18 0h41l65 140H84zM68 0h20l65 140h-20z" fill={colors.tint} />
        </Svg>
      </View>
      <AppText look="sectionTitle" role="heading" style={styles.title}>
        {text}
      </AppText>
      {gotoRoute && (
        <MoreButton
          gotoRoute={gotoRoute}
          routeParams={routeParams}
          label={text}
          onPress={onPress}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 20,
    paddingRight: 16,
  },
  withArrow: { paddingVertical: 30 },
  // Limits the light to the row of the title.
  light: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
  title: { flex: 1 },
})
