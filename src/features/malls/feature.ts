import type { Feature } from '@/core/feature'
import { lazyScreen } from '@/ui/lazyScreen'
import { mallPickerReducer } from './picker/mallPickerReducer'
import { allMallListReducer } from './records/allMallListReducer'
import { mallListWorkers, mallPickerWorkers, mallSelectionWorkers } from './records/mallWorkers'
import { searchReducer } from './search/searchReducer'
import { searchWorkers } from './search/searchWorkers'
import { mallSelectionReducer } from './selection/mallSelectionReducer'

export const malls = {
  reducers: {
    allMallList: allMallListReducer,
    details: mallPickerReducer,
    mallSelection: mallSelectionReducer,
    search: searchReducer,
  },
  workers: {
    allMallList: mallListWorkers,
    details: mallPickerWorkers,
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
  },
} satisfies Feature
