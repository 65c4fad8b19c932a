import { CommonActions, StackRouter } from '@react-navigation/native'
import { returnToOpenRoute } from './returnToOpenRoute'

const original = StackRouter({})
const router = { ...original, ...returnToOpenRoute(original) }
const options = {
  routeNames: ['Home', 'Payment', 'Browser', 'Login'],
  routeParamList: {},
  routeGetIdList: {},
}
const state = router.getRehydratedState(
  {
    routes: [
      { name: 'Home' },
      { name: 'Payment', params: { price: 5 } },
      { name: 'Browser', params: { webUrl: 'a', hideNavHeader: true } },
      { name: 'Login' },
    ],
  },
  options,
)

test.each([
  ['Home', undefined, [{ name: 'Home' }]],
  [
    'Payment',
    { result: 1 },
    [{ name: 'Home' }, { name: 'Payment', params: { price: 5, result: 1 } }],
  ],
  [
    'Browser',
    { webUrl: 'b' },
    [
      { name: 'Home' },
      { name: 'Payment', params: { price: 5 } },
      { name: 'Browser', params: { webUrl: 'b' } },
    ],
  ],
])('a second call for %s closes what lies over it', (name, params, routes) => {
  const next = router.getStateForAction(state, CommonActions.navigate(name, params), options)
  const open = next?.routes.map(route => ({ name: route.name, params: route.params }))
  expect(open).toEqual(routes)
})
