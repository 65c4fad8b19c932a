import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { logFailure } from '@/core/reports/reportFailure'
import { handleLoginRequire } from '@/core/session/handleLoginRequire'
import { isProfileMissing } from '@/core/session/session'
import { createClubPage } from '@/features/settings/clubPages'
import type { getZarvoRewardItem } from '@/features/settings/switches/zarvoJsonHelpers'
import { PictureTile } from '@/ui/cards/PictureTile'
import { Price } from '@/ui/cards/Price'

export type ZarvoReward = NonNullable<ReturnType<typeof getZarvoRewardItem>>

/** The flagship mall's own offer, the first among the rewards. */
export function ZarvoRewardListItem({ item }: { item: ZarvoReward }) {
  return (
    <PictureTile
      picture={item.image}
      title={getInfoByLanguageObj(item.title)}
      onPress={() => void openPage(item).catch(logFailure('The flagship offer did not open'))}
    >
      <Price text={`${item.point ?? ''} ${i18n.t('txt_pts')}`} />
    </PictureTile>
  )
}

async function openPage({ zarvoUrl = '' }: ZarvoReward) {
  // The page needs the member's data.
  if (await isProfileMissing()) return
  await handleLoginRequire('Browser', () => createClubPage(zarvoUrl, { source: 'rewards' }))
}
