import { briefly } from '@/core/briefly'
import { logFailure } from '@/core/reports/reportFailure'
import { loadMissingCategories } from '@/features/malls/records/shopCategories'

/** What offers can be filtered by. They neither fail nor wait for long where it does not come. */
export const loadCategoryNames = () =>
  briefly(
    loadMissingCategories({ isSilent: true }).catch(
      logFailure('The filter of offers has no categories'),
    ),
  )
