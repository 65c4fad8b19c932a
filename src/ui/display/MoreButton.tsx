import {
  NavigationService,
  type ParamsArgument,
  type RouteName,
  type RouteParams,
} from '@/core/navigation'
import { IconButton } from './Button'

/** The route with the complete list of which a section shows the beginning. */
export type MoreTarget<Name extends RouteName> = {
  gotoRoute: Name
  routeParams?: RouteParams[Name]
}

type MoreButtonProps<Name extends RouteName> = MoreTarget<Name> & {
  label: string
  /** Called before the arrow opens the route. */
  onPress?: () => void
}

export function MoreButton<Name extends RouteName>({
  gotoRoute,
  routeParams,
  label,
  onPress,
}: MoreButtonProps<Name>) {
  const open = () => {
    onPress?.()
    NavigationService.navigate(gotoRoute, ...([routeParams] as ParamsArgument<RouteParams[Name]>))
  }
  return <IconButton icon="forward" label={label} onPress={open} hasDisc />
}
