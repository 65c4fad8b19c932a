import type { Feature } from '@/core/feature'
import { emptiedAtLogout } from '@/core/session/memberSlice'
import { lazyScreen } from '@/ui/lazyScreen'
import { aboutUsReducer } from './aboutUs/aboutUsReducer'
import { aboutUsWorkers } from './aboutUs/aboutUsWorkers'
import { inboxReducer } from './inbox/inboxReducer'
import { inboxWorkers } from './inbox/inboxWorkers'

export const member = {
  reducers: { aboutUs: aboutUsReducer, inbox: emptiedAtLogout(inboxReducer) },
  workers: { aboutUs: aboutUsWorkers, inbox: inboxWorkers },
  routes: {
    More: {
      screen: lazyScreen(() => import('./zone/MemberZoneScreen'), 'MemberZoneScreen'),
      stacks: ['MemberStack'],
      tabBarIn: ['MemberStack'],
    },
  },
} satisfies Feature
