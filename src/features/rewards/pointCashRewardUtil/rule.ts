import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { reportFailure } from '@/core/reports/reportFailure'

const reported = new Set<string>()

/** Reports only the first error of each rule, because lists apply it to every record, and often. */
function reportOnce(name: string, error: unknown) {
  if (reported.has(name)) return
  reported.add(name)
  reportFailure(crashReportErrorIds.REWARD_RULE_ERROR, `${name} failed`, error)
}

/**
 * If the function throws, the result is the fallback, so that one invalid record does not break a whole page.
 */
export const rule =
  <Args extends unknown[], Result, Fallback extends Result | null>(
    name: string,
    fallback: Fallback,
    read: (...args: Args) => Result,
  ) =>
  (...args: Args): Result | Extract<Fallback, null> => {
    try {
      return read(...args)
    } catch (error) {
      reportOnce(name, error)
      return fallback as Result | Extract<Fallback, null>
    }
  }

/** The same for functions that filter or sort a list. After an error, the list stays as it is. */
export const listRule =
  <Item, Rest extends unknown[]>(
    name: string,
    change: (list: readonly Item[], ...rest: Rest) => readonly Item[],
  ) =>
  (list: readonly Item[], ...rest: Rest): readonly Item[] => {
    try {
      return change(list, ...rest)
    } catch (error) {
      reportOnce(name, error)
      return list
    }
  }
