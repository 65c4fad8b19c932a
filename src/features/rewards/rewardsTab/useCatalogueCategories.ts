import { useEffect, useState } from 'react'
import { logFailure } from '@/core/reports/reportFailure'
import type { ResponseEnvelope } from '@/core/requests/request'
import { vipMallListService } from '@/features/malls/records/vipMallListService'
import type { BrandCategory } from '@/features/rewards/brands/brandRecords'
import { brandService } from '@/features/rewards/brands/brandService'
import { rewardCategoryService } from '@/features/rewards/catalogue/rewardCategoryService'
import { vipMallListHelper } from '@/features/rewards/catalogue/vipMallListHelper'
import type { CategoryNode } from '@/features/rewards/sorting/rewardCategories'
import { formatRewardCategoryList } from '@/features/rewards/sorting/rewardCategoryFilterUtil'

/** The catalogue is there without what helps to read it: what cannot be loaded is left out. */
async function load<Content>(
  request: Promise<ResponseEnvelope<Content | null>>,
  keep: (content: Content) => void,
) {
  const reply = await request.catch(logFailure('The catalogue lacks a list'))
  if (reply?.status === 'S000' && reply.content) keep(reply.content)
}

/** Rewards name their malls as the member service does. */
export const loadMemberMalls = () =>
  load(vipMallListService.postVIPMallList(), content =>
    vipMallListService.setVipMallList(vipMallListHelper.getVipMallListFromResponse(content)),
  )

/** By what rewards and brands can be filtered. */
export function useCatalogueCategories() {
  const [rewardCategoryList, setRewardCategoryList] = useState<readonly CategoryNode[]>([])
  const [brandCategoryList, setBrandCategoryList] = useState<readonly BrandCategory[]>([])
  useEffect(() => {
    void load(rewardCategoryService.postRewardCategoryListRequest(), list =>
      setRewardCategoryList(formatRewardCategoryList(list)),
    )
    void load(brandService.postBrandCategoryListRequest(), content =>
      setBrandCategoryList(content.brandCategoryList ?? []),
    )
  }, [])
  return { rewardCategoryList, brandCategoryList }
}
