import type { NewRecords } from '@/core/database/records'

type NewShop = NewRecords['Shop']

/**
 * Reads the texts back from JSON, because texts that were joined in JavaScript are slower to read the first
 * time.
 */
function asReceived(values: NewShop): NewShop {
  const { online_date, offline_date } = values
  return { ...(JSON.parse(JSON.stringify(values)) as NewShop), online_date, offline_date }
}

/** A shop as in the malls' files. Another `edition` has another description. */
export function sampleShop(id: number, mallId: number, edition = 0): NewShop {
  const name = `${['Lantern', 'Harbour', 'Cedar', 'Jade', 'Velvet'][id % 5]} Kitchen ${id}`
  const text = (en: string) =>
    JSON.stringify({ en, tc: '海港美食廣場分店', sc: '海港美食广场分店' })
  return asReceived({
    id,
    mall_id: mallId,
    cat_id: [id % 12, (id % 7) + 20],
    main_cat_id: [id % 12],
    display_main_cat: JSON.stringify(id % 12),
    shop_name: text(name),
    phase_id: '1',
    shop_floor: text('Level 3'),
    shop_no: JSON.stringify(`${300 + (id % 60)}`),
    shop_title: text(''),
    shop_description: text('Seasonal dishes, baked daily. Edition '.repeat(6) + edition),
    open_hour: text('Mon - Sun 11:00 - 22:00'),
    phone: '+852 2123 4567',
    shop_logo: `https://static.example/shops/${id}/logo.png`,
    shop_front: `https://static.example/shops/${id}/front.png`,
    url: `https://static.example/shops/${id}`,
    menu1: text(''),
    menu2: text(''),
    menu3: text(''),
    mall_coupon: '1',
    table_booking: '1',
    ticket: '1',
    remarks1: '',
    remarks2: '',
    new_shop_start_date: null,
    new_shop_end_date: null,
    online_date: new Date(2026, 0, 1 + (id % 300)),
    offline_date: new Date(2030, 0, 1),
    shopUnits: JSON.stringify([{ shop_unit: '312', floor_id: '3', floorName: {}, phaseName: {} }]),
    preOrder: text(''),
    status: '1',
    share_url: `https://static.example/shops/${id}/share`,
    shop_type: id % 3 === 0 ? '0' : '1',
    newShop: '0',
    hasOffer: '0',
    myFavouriteRestaurantImage: '',
    ticket_type: '',
    vittly: id,
    isDeleted: false,
  })
}
