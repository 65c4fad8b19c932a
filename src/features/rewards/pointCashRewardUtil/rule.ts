/**
 * A rule over what a service has sent. Where it cannot be read, the rule gives the fallback: one odd
 * record must not take a whole page with it.
 */
export const rule =
  <Args extends unknown[], Result, Fallback extends Result | null>(
    fallback: Fallback,
    read: (...args: Args) => Result,
  ) =>
  (...args: Args): Result | Extract<Fallback, null> => {
    try {
      return read(...args)
    } catch {
      return fallback as Result | Extract<Fallback, null>
    }
  }

/** The same for what filters or sorts a list, which then stays as it is. */
export const listRule =
  <Item, Rest extends unknown[]>(
    change: (list: readonly Item[], ...rest: Rest) => readonly Item[],
  ) =>
  (list: readonly Item[], ...rest: Rest): readonly Item[] => {
    try {
      return change(list, ...rest)
    } catch {
      return list
    }
  }
