import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { reportFailure } from '@/core/reports/reportFailure'

const reported = new Set<string>()

/** Lists ask the same of every record, and draw often: the first failure of a rule tells of them all. */
function reportOnce(name: string, error: unknown) {
  if (reported.has(name)) return
  reported.add(name)
  reportFailure(crashReportErrorIds.REWARD_RULE_ERROR, `${name} failed`, error)
}

/**
 * A rule over what a service has sent. Where it cannot be read, the rule gives the fallback: one odd
 * record must not take a whole page with it. Reports call the rule by its name.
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

/** The same for what filters or sorts a list, which then stays as it is. */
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
