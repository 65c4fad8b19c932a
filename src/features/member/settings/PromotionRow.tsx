import { useEffect, useEffectEvent, useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { getAlertText } from '@/core/requests/refusalText'
import { useSingleRun } from '@/core/useSingleRun'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { promotionalSettingService } from './promotionalSettingService'
import { SwitchRow } from './SwitchRow'

/** The member's consent to advertising, which only the member service's word moves. */
export function PromotionRow({ loginToken }: { loginToken: string }) {
  const dialogs = useDialogs()
  /** Undefined until the member service has told. */
  const [isAgreed, setIsAgreed] = useState<boolean>()
  const title = i18n.t('txt_setting_page_promotional_message')

  async function read() {
    const reply = await promotionalSettingService.fetchPromotionalSetting(loginToken)
    if (reply.status === 'S000') setIsAgreed(reply.content?.receivePromotion === true)
  }

  async function write(consent: boolean) {
    const reply = await promotionalSettingService.setPromotionalSetting(loginToken, consent)
    if (reply.status === 'S000') return setIsAgreed(consent)
    const refusal = getAlertText(reply)
    if (refusal) await dialogs.alert(refusal)
  }

  const agree = () =>
    dialogs
      .confirm(i18n.t('txt_setting_page_promotional_message_content'), { title })
      .then(() => write(true))

  const [press, isAtWork] = useSingleRun(async () => {
    // What the first reading did not bring is read first: nobody can change what is not known.
    const work = isAgreed === undefined ? read() : isAgreed ? write(false) : agree()
    // Turned down, or told by the network alert.
    await work.catch(() => undefined)
  })
  const begin = useEffectEvent(press)
  useEffect(() => void begin(), [])

  return (
    <SwitchRow
      title={title}
      isOn={isAgreed === true}
      isDisabled={isAtWork}
      onPress={() => void press()}
    />
  )
}
