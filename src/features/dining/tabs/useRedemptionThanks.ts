import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { i18n } from '@/core/language/i18n'
import { useDialogs } from '@/ui/dialogs/dialogs'

type HubParams = { Hub: { showCheckMyRewardPopup?: boolean } | undefined }

/** Says once where to find a reward that was redeemed before the return to this page. */
export function useRedemptionThanks() {
  const navigation = useNavigation()
  const { params } = useRoute<RouteProp<HubParams, 'Hub'>>()
  const { alert } = useDialogs()
  const isInFront = useIsFocused()
  const isRedeemed = isInFront && params?.showCheckMyRewardPopup === true
  const thank = useEffectEvent(() => {
    navigation.setParams({ showCheckMyRewardPopup: false })
    const title = i18n.t('txt_shop_reward_redeem_success_popup_title')
    void alert(i18n.t('txt_shop_reward_redeem_success_popup_desc'), { title })
  })
  useEffect(() => {
    if (isRedeemed) thank()
  }, [isRedeemed])
}
