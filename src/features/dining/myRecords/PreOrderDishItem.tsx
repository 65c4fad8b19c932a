import { DishLine } from '../booking/DishLine'

type PreOrderDishItemProps = {
  item: {
    /** The restaurant returns it only in English. */
    sdEn: string
    sdQty: number
    price: number | string
    image?: string
  }
}

export function PreOrderDishItem({ item: { sdEn, sdQty, price, image } }: PreOrderDishItemProps) {
  // The names are sent to the restaurant with a backslash before each double quote.
  const name = sdEn.replaceAll('\\"', '"')
  return <DishLine name={name} quantity={sdQty} price={price} image={image} />
}
