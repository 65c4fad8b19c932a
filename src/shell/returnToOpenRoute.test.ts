import { CommonActions, StackRouter } from '@react-navigation/native'
import { returnToOpenRoute } from './returnToOpenRoute'

const original = StackRouter({})
const router = { ...original, ...returnToOpenRoute(original) }
const options = {
  routeNames: ['Home', 'Browser', 'Login'],
  routeParamList: {},
  routeGetIdList: {},
}
const state = router.getRehydratedState(
  {
    routes: [
      { name: 'Home' },
      { name: 'Browser', params: { webUrl: 'a', title: 'Terms' } },
      { name: 'Login' },
    ],
  },
  options,
)

test.each([
  ['Home', undefined, [{ name: 'Home' }]],
  [
    'Browser',
    { webUrl: 'b' },
    [{ name: 'Home' }, { name: 'Browser', params: { webUrl: 'b', title: 'Terms' } }],
  ],
])('a second call for %s closes what lies over it', (name, params, routes) => {
  const next = router.getStateForAction(state, CommonActions.navigate(name, params), options)
  expect(next?.routes).toMatchObject(routes)
  expect(next?.routes).toHaveLength(routes.length)
})
