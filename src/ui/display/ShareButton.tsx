import { Image, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { FirebaseService } from '@/core/reports/analytics'
import { store } from '@/core/state'
import { ALL_MALL } from '@/core/values/mallIds'
import { controlLabel } from '@/ui/controlLabels'
import { kitPictures } from '@/ui/pictures/kitPictures'
import { openShareSheet } from './shareSheet'
import { roundTarget, Touchable } from './Touchable'

type Id = string | number

/** Reports a share to the page's own marketing tracker. */
export type ShareTracker = (
  memberId: Id | undefined,
  mallName: string,
  mallId: string,
  shopId: Id | undefined,
  itemName: string | undefined,
) => void

type ShareButtonProps = {
  /** Three lines: the mall's name, the name of what is shared, the link. */
  message: string
  url?: string
  title?: string
  memberId?: Id
  brandId?: Id
  rewardId?: Id
  rewardType?: Id
  routeName?: string
  shopId?: Id
  logAdobeTrack?: ShareTracker
}

const eventsByRoute: Record<string, string> = {
  DirectoryDetail: 'directory_details_share',
  TicketNowDetail: 'queue_details_share',
  BookTableDetail: 'bookingtable_share',
}

export function ShareButton(props: ShareButtonProps) {
  return (
    <Touchable label={controlLabel('share')} onPress={() => share(props)} style={styles.button}>
      <Image source={kitPictures.share} resizeMode="contain" style={styles.picture} />
    </Touchable>
  )
}

function share(props: ShareButtonProps) {
  const { message, url, memberId, shopId, logAdobeTrack } = props
  const { selectedMall, mallInfo } = store.getState().details
  const isAllMalls = selectedMall === ALL_MALL
  const mallName = isAllMalls ? i18n.t('txt_all_malls') : getInfoByLanguageObj(mallInfo?.mallName)

  logShareEvents(props)
  openShareSheet({
    title: props.title ?? i18n.t('txt_qelo'),
    message: `${message}\n${i18n.t('txt_share_via_qelo_malls_app')}`,
    url,
  })
  logAdobeTrack?.(
    memberId,
    mallName,
    isAllMalls ? '0' : String(selectedMall),
    shopId,
    message.split('\n')[1],
  )
}

function logShareEvents({
  memberId,
  brandId,
  rewardId,
  rewardType,
  routeName,
  shopId,
}: ShareButtonProps) {
  if (brandId) FirebaseService.logEvent('brand_share_click', `${memberId}_${brandId}`)
  if (rewardType && rewardId) {
    FirebaseService.logEvent('reward_share_click', `${memberId}_${rewardId}_${rewardType}`)
  }
  const event = routeName && eventsByRoute[routeName]
  if (event) FirebaseService.logEvent(event, `${memberId}_${shopId}`)
}

const styles = StyleSheet.create({
  button: roundTarget,
  picture: { height: 35, width: 35 },
})
