import type { Worker } from '@/core/workers'
import { loginWorkers } from '@/features/account/login/loginWorkers'
import { memberProfileWorkers } from '@/features/account/profile/memberProfileWorkers'
import { eventWorkers } from '@/features/events/eventWorkers'
import { settingsWorkers } from '@/features/home/settingsWorkers'
import { zarvoJsonWorkers } from '@/features/home/zarvoJsonWorkers'
import { mallWorkers } from '@/features/malls/records/mallWorkers'
import { aboutUsWorkers } from '@/features/member/aboutUsWorkers'
import { inboxWorkers } from '@/features/member/inboxWorkers'
import { myRewardsWorkers } from '@/features/redemption/myRewardsWorkers'
import { rewardsWorkers } from '@/features/rewards/rewardsWorkers'

/** The workers of all features: a feature adds its own here, with a line each. */
export const rootWorkers: Worker[] = [
  ...settingsWorkers,
  ...rewardsWorkers,
  ...inboxWorkers,
  ...zarvoJsonWorkers,
  ...mallWorkers,
  ...aboutUsWorkers,
  ...loginWorkers,
  ...memberProfileWorkers,
  ...eventWorkers,
  ...myRewardsWorkers,
]
