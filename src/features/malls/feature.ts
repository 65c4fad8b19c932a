import type { Feature } from '@/core/feature'
import { lazyScreen } from '@/ui/lazyScreen'
import { floorPlanReducer } from './floorPlan/floorPlanReducer'
import { floorPlanWorkers } from './floorPlan/floorPlanWorkers'
import { mallPickerReducer } from './picker/mallPickerReducer'
import { allMallListReducer } from './records/allMallListReducer'
import { mallListWorkers, mallPickerWorkers, mallSelectionWorkers } from './records/mallWorkers'
import { searchReducer } from './search/searchReducer'
import { searchWorkers } from './search/searchWorkers'
import { mallSelectionReducer } from './selection/mallSelectionReducer'

const homeAndMember = ['HomeStack', 'MemberStack'] as const

export const malls = {
  reducers: {
    allMallList: allMallListReducer,
    details: mallPickerReducer,
    floorPlan: floorPlanReducer,
    mallSelection: mallSelectionReducer,
    search: searchReducer,
  },
  workers: {
    allMallList: mallListWorkers,
    details: mallPickerWorkers,
    floorPlan: floorPlanWorkers,
    mallSelection: mallSelectionWorkers,
    search: searchWorkers,
  },
  routes: {
    MallSelectionScreen: {
      screen: lazyScreen(() => import('./selection/MallSelectionScreen'), 'MallSelectionScreen'),
      stacks: ['RootNavigator'],
    },
    Welcome: {
      screen: lazyScreen(() => import('./selection/FavoriteMallsScreen'), 'FavoriteMallsScreen'),
      stacks: ['WelcomeStack'],
    },
    FloorPlan: {
      screen: lazyScreen(() => import('./floorPlan/FloorPlanScreen'), 'FloorPlanScreen'),
      stacks: homeAndMember,
    },
  },
} satisfies Feature
