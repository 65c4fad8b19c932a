import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { i18n } from '@/core/language/i18n'
import type { ParamList } from '@/core/navigation'
import { findRefusal, getUntoldText } from '@/core/requests/refusalText'
import { requireConnection } from '@/core/requests/requireConnection'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { useDialogs } from '@/ui/dialogs/dialogs'
import type { RedemptionHistoryRecord } from './redemptionHistoryRecord'
import { redemptionHistoryService } from './redemptionHistoryService'
import { readShopCode } from './shopCode'
import { takeCoupon } from './takeCoupon'

/** Lets the member use an e-coupon by scanning the code of a shop. */
export function useShopScan(redemptionHistoryRecord: RedemptionHistoryRecord) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const dialogs = useDialogs()

  const [handOver, isAsking] = useSingleRun(async (scan: { qrCodeValue: string }) => {
    const code = await readShopCode(scan)
    if (!code) return void dialogs.alert(i18n.t('txt_error'))
    if (!(await requireConnection())) return
    const { rewardRedemptionTransactionId } = redemptionHistoryRecord
    const { loginToken, shopPassword } = code
    const { postUseCoupon } = redemptionHistoryService
    const ask = () => postUseCoupon(loginToken, shopPassword, rewardRedemptionTransactionId)
    const reply = await takeCoupon(ask, loginToken, rewardRedemptionTransactionId).catch(() => null)
    await whenInFront(navigation)
    if (reply?.status === 'S000') {
      return navigation.navigate('MyGiftWalletCouponUsedResponse', {
        useCouponResponse: reply.content,
        redemptionHistoryRecord,
      })
    }
    const text = getUntoldText(findRefusal(reply))
    if (text) void dialogs.alert(text)
  })

  const scanShop = () =>
    navigation.navigate('CameraScanner', { onGoBack: scan => void handOver(scan) })
  return [scanShop, isAsking] as const
}
