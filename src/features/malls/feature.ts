import type { Feature } from '@/core/feature'
import { allTabs } from '@/core/stacks'
import { lazyScreen } from '@/ui/lazyScreen'
import { movieListReducer } from './cinema/movieListReducer'
import { movieListWorkers } from './cinema/movieListWorkers'
import { floorPlanReducer } from './floorPlan/floorPlanReducer'
import { floorPlanWorkers } from './floorPlan/floorPlanWorkers'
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
    floorPlan: floorPlanReducer,
    mallSelection: mallSelectionReducer,
    movieList: movieListReducer,
    search: searchReducer,
  },
  workers: {
    allMallList: mallListWorkers,
    details: mallPickerWorkers,
    floorPlan: floorPlanWorkers,
    mallSelection: mallSelectionWorkers,
    movieList: movieListWorkers,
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
    EasyQueue: {
      screen: lazyScreen(() => import('./facilities/EasyQueueScreen'), 'EasyQueueScreen', {
        beginsAnewWith: ({ mall }) => mall?.id,
      }),
    },
    EasyQueueInfo: {
      screen: lazyScreen(() => import('./facilities/EasyQueueInfoScreen'), 'EasyQueueInfoScreen'),
    },
    EasyQueueFloorPlan: {
      screen: lazyScreen(
        () => import('./facilities/EasyQueueFloorPlanScreen'),
        'EasyQueueFloorPlanScreen',
      ),
    },
    FloorPlan: {
      screen: lazyScreen(() => import('./floorPlan/FloorPlanScreen'), 'FloorPlanScreen'),
    },

    MallsInfo: {
      screen: lazyScreen(() => import('./info/MallsInfoScreen'), 'MallsInfoScreen'),
      tabBarIn: allTabs,
    },
    MallDetail: {
      screen: lazyScreen(() => import('./info/MallDetail'), 'MallDetail'),
    },
    PopUp: {
      screen: lazyScreen(() => import('./info/PopUpScreen'), 'PopUpScreen'),
      stacks: ['RootNavigator'],
    },
    Transport: {
      screen: lazyScreen(() => import('./info/TransportScreen'), 'TransportScreen'),
    },
    Facilities: {
      screen: lazyScreen(() => import('./info/FacilitiesScreen'), 'FacilitiesScreen'),
    },

    MoviesMallList: {
      screen: lazyScreen(() => import('./cinema/MoviesMallListScreen'), 'MoviesMallListScreen'),
      tabBarIn: allTabs,
    },
    MoviesList: {
      screen: lazyScreen(() => import('./cinema/MoviesListScreen'), 'MoviesListScreen', {
        beginsAnewWith: ({ mallData }) => mallData.id,
      }),
      tabBarIn: allTabs,
    },
    MoviesDetail: {
      screen: lazyScreen(() => import('./cinema/MoviesDetailScreen'), 'MoviesDetailScreen'),
      tabBarIn: allTabs,
    },
  },
} satisfies Feature
