import { type ReactNode, useCallback, useMemo, useState } from 'react'
import { Boundary } from './Boundary'

/** `map` for the entries of a page: an entry that can't be drawn is left out without the others. */
export const mapPieces = <Item,>(
  items: readonly Item[],
  draw: (item: Item, index: number) => ReactNode,
) => items.map((item, index) => <Boundary key={index}>{() => draw(item, index)}</Boundary>)

/**
 * The same for lists that render their items themselves: the valid items and a function to render them.
 *
 *     const [pieces, renderPiece] = usePieces(lockers, renderLocker)
 */
export function usePieces<Item, Info extends { item: Item }>(
  items: readonly Item[],
  renderItem: (info: Info) => ReactNode,
) {
  // Records that are loaded again are new objects, so they are tried again.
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
