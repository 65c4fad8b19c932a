import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import type { Shop } from '@/core/database/records'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { useAppSelector } from '@/core/state'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { Button } from '@/ui/display/Button'
import type { DirectoryType } from '../diningTypes'
import { DiningDBHelper } from '../records/diningDBHelper'
import { reportShop } from './reportShop'

type FormRoute = 'TicketNowDetail' | 'BookTableDetail'

type TableButtonsProps = { shop: Shop; diningType: DirectoryType }

/** The ways to a table; nothing for a shop or a restaurant that offers none. */
export function TableButtons({ shop, diningType }: TableButtonsProps) {
  const navigation = useNavigation()
  const { alert } = useDialogs()
  const isBookable = useAppSelector(({ dining }) =>
    dining.diningData.some(({ id }) => id === shop.id),
  )
  const [open, isOpening] = useSingleRun(async (route: FormRoute, event: string) => {
    const find = () => DiningDBHelper.fetchDiningRecordByShopObject(shop)
    let isPartnerKnown = true
    if (!find()) {
      // The partner may not have answered yet.
      await DiningDBHelper.fetchOwedRestaurants(shop.mall_id).catch((error: unknown) => {
        isPartnerKnown = false
        logFailure('The restaurants of a mall were not loaded')(error)
      })
      await whenInFront(navigation)
    }
    const item = find()
    // The network alert has told of a partner who is down: that says nothing of the restaurant.
    if (!item) return void (isPartnerKnown && alert(i18n.t('txt_dining_booking_suspended')))
    reportShop(event, shop.id)
    NavigationService.open(route, { item, diningType })
  })
  if (!shop.vittly) return null
  const takesBookings = shop.table_booking === '1'

  return (
    <View style={styles.buttons}>
      <Button
        label={i18n.t('txt_dining_queue_available')}
        isBusy={isOpening}
        onPress={() => void open('TicketNowDetail', 'directory_details_queue')}
        style={styles.button}
      />
      {takesBookings && isBookable && (
        <Button
          kind="outline"
          label={i18n.t('txt_dining_booking_available')}
          onPress={() => void open('BookTableDetail', 'directory_details_booking')}
          style={styles.button}
        />
      )}
      {/* The queue keeps to its half where no table can be booked at the moment. */}
      {takesBookings && !isBookable && <View style={styles.button} />}
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10, paddingHorizontal: 16 },
  button: { flex: 1, paddingHorizontal: 6 },
})
