import dayjs from 'dayjs'
import { useEffect, useEffectEvent, useState } from 'react'
import type { MemberMall, MemberShop, RecognisedReceipt } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { answered } from '@/core/runWorkers'
import { getStorage, setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { receiptUploadActions, shopList } from './receiptUploadActions'

/** The highest age of a receipt in days. */
export const MOST_DAYS = 13

/** The service returns some numbers as texts. */
const isSame = (one?: string | number, other?: string | number) => String(one) === String(other)

const keepMall = (mall: object) =>
  void setStorageForItem(storageKeys.MEMBER_SELECTED_MALL, mall).catch(
    logFailure('The chosen mall was not stored'),
  )

async function getKeptMallId() {
  const text = await getStorage(storageKeys.MEMBER_SELECTED_MALL)
  return (JSON.parse(text ?? '{}') as Partial<MemberMall>).mallId
}

export function useReceiptFields() {
  const dispatch = useAppDispatch()
  const { mallList: malls, shopList: lastShops } = useAppSelector(state => state.memberShopListInfo)
  const [mall, setMall] = useState<MemberMall | null>(null)
  /** The shops of this form's mall. Another form may have loaded other ones. */
  const [shops, setShops] = useState(lastShops)
  const [shop, setShop] = useState<MemberShop | null>(null)
  const [date, setDate] = useState(() => new Date())
  const [amountText, setAmountText] = useState('')
  /** Film tickets are a separate type of spending, and need no payment slip. */
  const [isMovieTicket, setIsMovieTicket] = useState(false)

  // A form that was cleared keeps its mall, whose shops are still loaded.
  const takeKeptMall = useEffectEvent((keptId?: number) => {
    setMall(mall ?? malls.find(({ mallId }) => mallId === keptId) ?? null)
  })
  useEffect(() => {
    getKeptMallId().then(takeKeptMall, logFailure('The chosen mall was not read'))
  }, [])

  async function showShopsOf(chosen: MemberMall) {
    setMall(chosen)
    setShop(null)
    setShops(null)
    const answer = await answered(dispatch(receiptUploadActions.getShopList(chosen.mallId)))
    const loaded = shopList.loaded.match(answer) ? answer.payload : undefined
    if (loaded) setShops(loaded)
    return loaded
  }

  function chooseMall(chosen: MemberMall, label: string) {
    const { contactEmail, logo, mallPhone, mallId } = chosen
    keepMall({ contactEmail, logo, mallPhone, mallId, value: mallId, label })
    void showShopsOf(chosen)
  }

  /** For shops that did not come when the mall was selected, as after a lost connection or in another tab's form. */
  const reloadShops = () => void (mall && showShopsOf(mall))

  function chooseShop(chosen: MemberShop) {
    setShop(chosen)
    setIsMovieTicket(chosen.isCinema)
  }

  /** Fills in the recognised data, and returns the shop. The member enters the rest. */
  async function fillIn({ ocrId, mallId, shopId, receiptDate }: RecognisedReceipt) {
    const day = dayjs(receiptDate?.slice(0, 10))
    const isNear = Math.abs(day.diff(dayjs().startOf('day'), 'day')) <= MOST_DAYS
    if (receiptDate && isNear) setDate(day.toDate())

    const readMall = ocrId && malls.find(known => isSame(known.mallId, mallId))
    if (!readMall) return undefined
    keepMall(readMall)
    const shopsOfMall = await showShopsOf(readMall)
    return shopsOfMall?.find(known => known.joinMemberPromotionPlan && isSame(known.shopId, shopId))
  }

  return {
    values: { mall, shop, date, amountText, isMovieTicket },
    shops,
    chooseMall,
    reloadShops,
    chooseShop,
    setDate,
    setAmountText,
    setIsMovieTicket,
    fillIn,
  }
}

export type ReceiptFields = ReturnType<typeof useReceiptFields>
export type ReceiptValues = ReceiptFields['values']
