/**
 * Routes that are led to and have no screen yet, with the parameters that they get. Until then a page
 * says that more is coming. Each leaves this list for its feature together with its screen.
 */
export interface AwaitedRoutes {
  // Parking
  EvChargerBrowser: { isEvChangerFromDeeplink?: boolean; title: string }
}

declare module '@/core/navigation' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface RouteParams extends AwaitedRoutes {}
}
