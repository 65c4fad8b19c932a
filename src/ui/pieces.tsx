import { type ReactNode, useCallback, useMemo, useState } from 'react'
import { Boundary } from './Boundary'

/** `map` for what a page shows in a row: an entry that can't be drawn costs itself. */
export const mapPieces = <Item,>(
  items: readonly Item[],
  draw: (item: Item, index: number) => ReactNode,
) => items.map((item, index) => <Boundary key={index}>{() => draw(item, index)}</Boundary>)

/**
 * The same for lists that draw their items themselves: those that can be drawn, and how.
 *
 *     const [pieces, renderPiece] = usePieces(lockers, renderLocker)
 */
export function usePieces<Item, Info extends { item: Item }>(
  items: readonly Item[],
  renderItem: (info: Info) => ReactNode,
) {
  // What loads anew are other records, which get their own chance.
  const [leftOut, setLeftOut] = useState<ReadonlySet<Item>>(() => new Set())
  const pieces = useMemo(
    () => (leftOut.size > 0 ? items.filter(item => !leftOut.has(item)) : items),
    [items, leftOut],
  )
  const renderPiece = useCallback(
    (info: Info) => (
      <Boundary onFailure={() => setLeftOut(all => new Set(all).add(info.item))}>
        {() => renderItem(info)}
      </Boundary>
    ),
    [renderItem],
  )
  return [pieces, renderPiece] as const
}
