import { briefly } from '@/core/briefly'
import { logFailure } from '@/core/reports/reportFailure'
import { loadMissingCategories } from '@/features/malls/records/shopCategories'

/** Returns soon, even after a failure. If the categories arrive later, `showLate` is called. */
export async function loadCategoryNames(showLate: () => void) {
  let isLate = false
  const load = () => loadMissingCategories({ isSilent: true })
  const loading = load()
    // Tries a second time, as otherwise there would be no filter until the next list.
    .catch(load)
    .then(() => isLate && showLate())
    .catch(logFailure('The filter of offers has no categories'))
  await briefly(loading)
  isLate = true
}
