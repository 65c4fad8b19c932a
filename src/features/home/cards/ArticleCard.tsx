/*
 * Shows an article as a picture tile with a caption; a press first tells the owner and then logs
 * the click with the member's and the article's ids.
 */
import { FirebaseService } from '@/core/reports/analytics'
import { useScreenWidth } from '@/core/screen'
import { getMemberId } from '@/core/session/session'
import type { Story } from '@/features/home/articles/advertorialService'
import { PictureTile } from '@/ui/cards/PictureTile'

type ArticleCardProps = {
  item: Story
  imageHolder?: string | null
  caption: string
  onItemPress?: (item: Story) => void
}

export function ArticleCard({ item, imageHolder, caption, onItemPress }: ArticleCardProps) {
  const width = useScreenWidth() * 0.7
  // The tile gets this only if onItemPress is given, so without a handler no click is logged.
  const open = () => {
    onItemPress?.(item)
    FirebaseService.logEvent('homepage_post_click', `${getMemberId()}_${item.postId}`)
  }
  return (
    <PictureTile
      isOnSheet
      ratio={(width - 10) / (width / 1.7)}
      picture={imageHolder}
      title={caption}
      onPress={onItemPress && open}
      style={{ width }}
    />
  )
}
