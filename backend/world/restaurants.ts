import { isDining } from './shops'
import { storesOf, type Store } from './stores'
import { text, type LangText } from './texts'

/** Restaurants, by brand, that behave in a special way to test the app. */
const kinds = {
  /** Refuses every ticket and booking. */
  full: 'two-rivers',
  /** Gives no tickets at the moment, with a reason. */
  suspended: 'saffron-verandah',
  /** Answers too late. */
  slow: 'lime-leaf',
  /** Has its queue at the partner's second service. */
  atSecondService: 'isoha-sushi',
  /** Stays closed on Mondays. */
  closedOnMondays: 'forno-vetta',
} as const

export const isOfKind = ({ brand }: Store, kind: keyof typeof kinds) => brand.key === kinds[kind]

export const isRestaurant = ({ brand }: Store) => isDining(brand)

/** Cafés have neither queues nor bookings. */
export const takesGuests = (store: Store) => isRestaurant(store) && store.brand.category !== 34

export function findRestaurant(id: number | null): Store | undefined {
  const mallId = Math.floor((id ?? 0) / 1000)
  return storesOf(mallId).find(store => store.id === id && takesGuests(store))
}

type Dish = { id: number; name: LangText; picture: string; price: number; most: number }

/** The dishes that can be ordered together with a table, by brand. */
const dishes: Record<string, Dish[]> = {
  emberline: [
    {
      id: 701,
      name: text('Charcoal Rib-eye for Two', '炭燒肉眼扒（二人份）', '炭烤肉眼牛排（双人份）'),
      picture: 'charcoal-ribeye',
      price: 688,
      most: 3,
    },
    {
      id: 702,
      name: text('Garden Bowl', '田園沙律', '田园沙拉'),
      picture: 'garden-bowl',
      price: 98,
      most: 6,
    },
  ],
  'petit-coquillage': [
    {
      id: 711,
      name: text('Pot of Mussels "Marinière"', '白酒煮青口', '白葡萄酒煮贻贝'),
      picture: 'mussels-fries',
      price: 248,
      most: 4,
    },
    {
      id: 712,
      name: text('Berry Tart', '雜莓撻', '莓果挞'),
      picture: 'berry-tart',
      price: 88,
      most: 8,
    },
  ],
}

export const dishesOf = ({ brand }: Store): readonly Dish[] => dishes[brand.key] ?? []

/** The meals to pick up from Lantern Lane Roast. */
export const pickupMenu = [
  { name: text('Roast goose rice', '燒鵝飯', '烧鹅饭'), price: 88 },
  { name: text('Char siu noodles', '叉燒湯麵', '叉烧汤面'), price: 62.5 },
]

/** The brands with meals to pick up, each with the picture of a dish. */
const pickupPictures: Record<string, string> = {
  'lantern-lane-roast': 'roast-meats-rice',
  'kumori-noodle-bar': 'pork-bone-ramen',
  'sunny-kettle': 'pineapple-bun',
  'amber-stack': 'amber-burger',
}

export const pickupPictureOf = ({ brand }: Store): string | undefined => pickupPictures[brand.key]
