import { TitledScreen } from '@/ui/headers/TitledScreen'

declare module '@/core/navigation' {
  interface RouteParams {
    PickupDetail: { orderNo?: string } | undefined
  }
}

export function PickupDetailScreen() {
  return <TitledScreen title="" />
}
