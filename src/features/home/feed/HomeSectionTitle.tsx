import { StyleSheet, View } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import {
  NavigationService,
  type ParamsArgument,
  type RouteName,
  type RouteParams,
} from '@/core/navigation'
import { AppText } from '@/ui/display/AppText'
import { IconButton } from '@/ui/display/Button'

type HomeSectionTitleProps<Name extends RouteName> = {
  title: TextKey
  /** Where the arrow leads. */
  gotoRoute: Name
  routeParams?: RouteParams[Name]
  /** Called before the arrow leads on. */
  onPress?: () => void
}

/** Heads a section of the home page, with an arrow to all that the section shows the first of. */
export function HomeSectionTitle<Name extends RouteName>({
  title,
  gotoRoute,
  routeParams,
  onPress,
}: HomeSectionTitleProps<Name>) {
  const open = () => {
    onPress?.()
    NavigationService.navigate(gotoRoute, ...([routeParams] as ParamsArgument<RouteParams[Name]>))
  }
  return (
    <View style={styles.row}>
      <AppText look="sectionTitle" role="heading" style={styles.title}>
        {i18n.t(title)}
      </AppText>
      <IconButton icon="forward" label={i18n.t(title)} onPress={open} hasDisc />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginVertical: 30,
    paddingLeft: 20,
    paddingRight: 16,
  },
  title: { flex: 1 },
})
