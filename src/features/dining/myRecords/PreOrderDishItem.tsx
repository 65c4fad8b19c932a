import { DishLine } from '../booking/DishLine'

type PreOrderDishItemProps = {
  item: {
    /** The restaurant tells it in English alone. */
    sdEn: string
    sdQty: number
    price: number | string
    image?: string
  }
}

/** A dish as the restaurant has noted it for a booked table. */
export function PreOrderDishItem({ item: { sdEn, sdQty, price, image } }: PreOrderDishItemProps) {
  // The restaurant gets its names with a backslash before each double quote.
  const name = sdEn.replaceAll('\\"', '"')
  return <DishLine name={name} quantity={sdQty} price={price} image={image} />
}
