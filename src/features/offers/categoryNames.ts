import { briefly } from '@/core/briefly'
import { logFailure } from '@/core/reports/reportFailure'
import { loadMissingCategories } from '@/features/malls/records/shopCategories'

/**
 * What offers can be filtered by. Nobody waits long for it, or hears that it does not come; `showLate` is
 * called when it comes after all.
 */
export async function loadCategoryNames(showLate: () => void) {
  let isLate = false
  const load = () => loadMissingCategories({ isSilent: true })
  const loading = load()
    // A lost call is no reason to do without until the next list.
    .catch(load)
    .then(() => isLate && showLate())
    .catch(logFailure('The filter of offers has no categories'))
  await briefly(loading)
  isLate = true
}
