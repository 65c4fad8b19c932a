import type { ReactNode } from 'react'
import { getMallNameByMallId } from '@/core/database/mallName'
import { useScreenWidth } from '@/core/screen'
import { PictureTile } from '@/ui/cards/PictureTile'
import { PlaceLine } from '@/ui/display/ListRow'

type StripCardProps = {
  picture: string | null
  title: string
  mallId: number
  children?: ReactNode
  onPress: () => void
}

export function StripCard({ mallId, children, ...tile }: StripCardProps) {
  const width = useScreenWidth() * 0.62
  return (
    <PictureTile isOnSheet ratio={1.5} style={{ width }} {...tile}>
      <PlaceLine icon="mall" text={getMallNameByMallId(mallId)} />
      {children}
    </PictureTile>
  )
}
