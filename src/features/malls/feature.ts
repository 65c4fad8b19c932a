import type { Feature } from '@/core/feature'
import { lazyScreen } from '@/ui/lazyScreen'
import { mallPickerReducer } from './picker/mallPickerReducer'
import { allMallListReducer } from './records/allMallListReducer'
import { mallListWorkers, mallPickerWorkers, mallSelectionWorkers } from './records/mallWorkers'
import { mallSelectionReducer } from './selection/mallSelectionReducer'

export const malls = {
  reducers: {
    allMallList: allMallListReducer,
    details: mallPickerReducer,
    mallSelection: mallSelectionReducer,
  },
  workers: {
    allMallList: mallListWorkers,
    details: mallPickerWorkers,
    mallSelection: mallSelectionWorkers,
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
  },
} satisfies Feature
