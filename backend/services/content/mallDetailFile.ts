import { type CarPark, carParksOf } from '../../world/carParks'
import { toFileDate } from '../../world/dates'
import type { Mall } from '../../world/malls'
import { dishesOf, isOfKind, isRestaurant, takesGuests } from '../../world/restaurants'
import { floorsOf, storesOf, type Store } from '../../world/stores'
import { inEachLanguage, sameText } from '../../world/texts'
import { finderAddress, vacancyAddress } from '../parking/carParkFeeds'

/** The file of one mall: its floor plans, shops and car parks. */
export function buildMallDetailFile(mall: Mall, origin: string) {
  return {
    floorplan: floorsOf(mall.id).map(({ id, phaseId, name, picture }) => ({
      mallId: mall.id,
      id,
      phaseId,
      floor: sameText(name),
      uploadFloorPlan: `${origin}/pictures/floors/${picture}.png?w=3000`,
    })),
    shop: storesOf(mall.id).map(store => toShop(store, mall, origin)),
    parking: carParksOf(mall).map(carPark => toCarPark(carPark, origin)),
  }
}

function toCarPark(carPark: CarPark, origin: string) {
  const { id, mall, name, address, chargers } = carPark
  const pages = inEachLanguage(`${origin}/pages/malls/${mall.key}/parking.html`)
  return {
    id: String(id),
    mall_id: String(mall.id),
    phase_id: String(mall.phases[0]?.id ?? 1),
    type: 1,
    parking_name: name,
    parking_entrance: address,
    phone: mall.phones[0] ?? '',
    content_url: pages,
    tnc_url: pages,
    loc_long: address,
    // The first car park is in the mall, the others are a little further away each.
    loc_latitude: String(mall.latitude + ((id % 10) - 1) * 0.0006),
    loc_longitude: String(mall.longitude + ((id % 10) - 1) * 0.0018),
    get_vacancy_api: vacancyAddress(carPark, origin),
    evCharger: chargers === undefined ? '0' : '1',
    online_date: '',
    offline_date: '',
    api: finderAddress(carPark, origin),
  }
}

function toShop(store: Store, mall: Mall, origin: string) {
  const { id, mallId, brand, unit, floorId, ...dates } = store
  const hasTable = takesGuests(store)
  const phase = floorsOf(mallId).find(floor => floor.id === floorId)?.phaseId
  return {
    id,
    mall_id: mallId,
    cat_id: [brand.category],
    main_cat_id: [brand.category],
    display_main_cat: String(brand.category),
    shop_name: brand.name,
    phase_id: String(phase ?? ''),
    shop_floor: [floorId],
    shop_no: sameText(unit),
    shop_title: brand.about,
    shop_description: brand.about,
    open_hour: mall.hours,
    phone: `+852 3556 ${String(id % 10000).padStart(4, '0')}`,
    shop_logo: `${origin}/pictures/shops/${brand.key}-logo.png?w=200`,
    shop_front: brand.placePicture ? `${origin}/pictures/${brand.placePicture}.jpg?w=780` : '',
    url: '',
    menu: '',
    menu2: '',
    menu3: '',
    mall_coupon: '',
    table_booking: hasTable ? '1' : '0',
    ticket: hasTable ? '1' : '0',
    remarks1: '',
    remarks2: '',
    new_shop_start_date: dates.isNew ? toFileDate(dates.opened) : '',
    new_shop_end_date: dates.isNew ? toFileDate(dates.opened.add(2, 'month')) : '',
    online_date: toFileDate(dates.opened),
    offline_date: dates.closes ? toFileDate(dates.closes) : '',
    shopUnits: [{ shop_unit: unit, floor_id: floorId }],
    preOrder: dishesOf(store).map(dish => ({
      id: dish.id,
      spDishesName: dish.name,
      spDishesImage: `${origin}/pictures/dining/${dish.picture}.jpg?w=780`,
      price: dish.price,
      qty: dish.most,
    })),
    status: '1',
    share_url: `${origin}/pages/malls/${mall.key}/home.html`,
    shop_type: isRestaurant(store) ? '1' : '0',
    newShop: dates.isNew ? '1' : '0',
    hasOffer: '0',
    myFavouriteRestaurantImage: '',
    ticket_type: isOfKind(store, 'atSecondService') ? '2' : '',
    vittly: hasTable ? id : 0,
  }
}
