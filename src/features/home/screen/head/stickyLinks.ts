import { getScreenHeight, getScreenWidth } from '@/core/screen'

type Page = {
  /** Whether the page begins with the mall's campaign. */
  hasCampaign: boolean
  /** Whether the notice about the programme may be above the quick links. */
  isNoticeAllowed: boolean
}

/** Whether the quick links, so far from the top of the screen, have reached the place where they stay. */
export function areLinksOnTop(top: number, { hasCampaign, isNoticeAllowed }: Page): boolean {
  const range = getScreenHeight() - 0.7 * getScreenWidth()
  const limit = !hasCampaign && isNoticeAllowed ? -0.7 : -0.8
  return (top - range) / range < limit
}
