import { getMallNameByMallId } from '@/core/database/mallName'
import type { Shop } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { getDateLabel } from '@/core/values/dates'
import { findRecordShop } from '@/features/dining/records/findRecordShop'
import { getShopNo } from '@/features/dining/texts/diningUtil'
import { getInfoByLanguageData } from '@/features/malls/records/jsonTexts'
import { shopStore } from '@/features/malls/records/shopStore'
import { RealTimeCard } from '@/ui/display/Card'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import {
  FOOD_ORDERING_STATUS_PROCESSING,
  REAL_TIME_BANNER_BOOKING,
  REAL_TIME_BANNER_FOOD_ORDERING,
  REAL_TIME_BANNER_PARKING_CAR,
  REAL_TIME_BANNER_QUEUING,
  type RealTimeBannerPage,
} from './realTimeBannerContent'
import { StackedCards } from './StackedCards'

type RealTimeBannerCardProps = {
  page: Exclude<RealTimeBannerPage, { type: 'vacancy' }>
  onPressAction: () => void
  isCurrent: boolean
}

type Texts = { title?: string; figure: string; detail?: string }

const MOST_CARDS = 3

const looks = {
  [REAL_TIME_BANNER_FOOD_ORDERING]: {
    picture: commonImages.IMG_REAL_TIME_BANNER_ORDER,
    // #A47B39 darkened, so that white text can be read on it.
    color: '#8C6B36',
  },
  [REAL_TIME_BANNER_QUEUING]: {
    picture: commonImages.IMG_REAL_TIME_BANNER_QUEUE,
    color: '#8C4A58',
  },
  [REAL_TIME_BANNER_PARKING_CAR]: {
    picture: commonImages.IMG_REAL_TIME_BANNER_PARKING,
    color: colors.ink,
  },
  [REAL_TIME_BANNER_BOOKING]: {
    picture: commonImages.IMG_REAL_TIME_BANNER_BOOKING,
    color: '#496364',
  },
}

const nameOf = (shop: Shop | null | undefined) => getInfoByLanguageData(shop?.shop_name)

/** The shop's place in its mall; empty if the phone does not know the shop. */
function describePlace(shop: Shop | null | undefined): string {
  if (!shop) return ''
  return `@${[getShopNo(shop), getMallNameByMallId(shop.mall_id)].filter(Boolean).join(',')}`
}

function describeRecords({ type, itemData }: RealTimeBannerCardProps['page']): Texts[] {
  switch (type) {
    case REAL_TIME_BANNER_PARKING_CAR:
      return itemData.map(({ driveInTime, parkingTime }) => {
        const [hours = '', minutes = ''] = parkingTime?.split(':') ?? []
        const text = i18n
          .t('txt_contactless_real_time_banner')
          .replace('%time', driveInTime?.split(' ')[1] ?? '')
          .replace('%hour', hours)
          .replace('%min', minutes)
        return { figure: text }
      })
    case REAL_TIME_BANNER_QUEUING:
      return itemData.map(record => {
        const shop = findRecordShop(record)
        return { title: nameOf(shop), figure: record.myQueue, detail: describePlace(shop) }
      })
    case REAL_TIME_BANNER_BOOKING:
      return itemData.map(record => {
        const pattern = i18n.locale === 'en' ? 'D MMM (ddd)' : 'MMMDo(dd)'
        const figure = `${getDateLabel(record.revDate, pattern)} • ${record.revTime}`
        return { title: nameOf(findRecordShop(record)), figure }
      })
    case REAL_TIME_BANNER_FOOD_ORDERING:
      return itemData.map(({ shopId, orderStatus }) => {
        const shop = shopStore.fetchShopFromDB(parseInt(shopId, 10))
        const isProcessing = orderStatus === FOOD_ORDERING_STATUS_PROCESSING
        const figure = i18n.t(
          isProcessing ? 'txt_food_ordering_status_processing' : 'txt_food_ordering_status_ready',
        )
        return { title: nameOf(shop), figure, detail: describePlace(shop) }
      })
  }
}

/** The first three records of one type: meals, queue tickets, parked cars or booked tables. */
export function RealTimeBannerCard({ page, onPressAction, isCurrent }: RealTimeBannerCardProps) {
  const cards = describeRecords(page).slice(0, MOST_CARDS)
  return (
    <StackedCards
      isOpen={isCurrent}
      data={cards.map((texts, place) => (
        <RealTimeCard key={place} {...looks[page.type]} {...texts} onPress={onPressAction} />
      ))}
    />
  )
}
