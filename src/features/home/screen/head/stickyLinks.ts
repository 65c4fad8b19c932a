import { getScreenHeight, getScreenWidth } from '@/core/screen'

type Page = {
  /** The page begins with the mall's campaign. */
  hasCampaign: boolean
  /** The notice of a mall outside the programme may stand above the quick links. */
  isNoticeAllowed: boolean
}

/** Whether the quick links, at this distance from the screen's top, have come up to where they stay. */
export function areLinksOnTop(top: number, { hasCampaign, isNoticeAllowed }: Page): boolean {
  const range = getScreenHeight() - 0.7 * getScreenWidth()
  const limit = !hasCampaign && isNoticeAllowed ? -0.7 : -0.8
  return (top - range) / range < limit
}
