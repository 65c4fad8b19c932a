import dayjs from 'dayjs'
import type { TextKey } from '@/core/language/i18n'
import type { PickupOrder } from '../../partner/partnerReplies'

type OrderSection = {
  /** 0 for the orders of today, 1 for older ones. */
  idx: 0 | 1
  title: TextKey
  data: readonly PickupOrder[]
}

/** Today's orders and the older ones, in their given order. A section without orders is left out. */
export function getOrderSections(orders: readonly PickupOrder[]): OrderSection[] {
  const today = dayjs().format('DD/MM/YYYY')
  const isOfToday = ({ orderDate }: PickupOrder) => orderDate.startsWith(today)
  const sections: OrderSection[] = [
    { idx: 0, title: 'txt_my_order_today', data: orders.filter(isOfToday) },
    {
      idx: 1,
      title: 'txt_my_order_histories',
      data: orders.filter(order => !isOfToday(order)),
    },
  ]
  return sections.filter(({ data }) => data.length > 0)
}
