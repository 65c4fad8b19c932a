import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { settings } from '@/features/settings/feature'
import { zarvoJsonActions } from './zarvoJsonActions'
import * as helpers from './zarvoJsonHelpers'
import { type ZarvoJson, zarvoJsonService } from './zarvoJsonService'

afterEach(() => jest.useRealTimers())

const setClock = (day: number, hour: number, minute: number, second = 0) =>
  jest.useFakeTimers({ now: new Date(2026, 5, day, hour, minute, second) })

test.each([
  { now: [5, 0, 0], start: '2026-06-01', end: '2026-06-05', isOpen: true },
  { now: [5, 23, 59], start: '2026-06-05', end: '2026-06-05 00:00:00', isOpen: true },
  { now: [6, 0, 0], start: '2026-06-01', end: '2026-06-05', isOpen: false },
  { now: [5, 0, 0], start: '2026-06-06', end: '2026-06-07', isOpen: false },
  { now: [5, 0, 0], start: '2026-06-01', end: undefined, isOpen: false },
  { now: [5, 0, 0], start: '2026-02-30', end: '2026-06-05', isOpen: false },
])('on June $now points convert from $start to $end: $isOpen', ({ now, start, end, isOpen }) => {
  const [day, hour, minute] = now as [number, number, number]
  setClock(day, hour, minute)
  const days = { bubble_more_ava_start: start, bubble_more_ava_end: end }
  expect(helpers.checkIfShouldShowPointExchangeMore(days)).toBe(isOpen)
  expect(helpers.checkIfShouldShowPointExchangeMore(null)).toBe(false)
})

test.each([
  ['bubble_home_ava', helpers.checkIfShouldShowPointExchangeHome],
  ['bubble_earn_ava', helpers.checkIfShouldShowPointExchangeEarn],
  ['bubble_member_ava', helpers.checkIfShouldShowPointExchangeMember],
  ['bubble_ava', helpers.checkIfShouldShowZarvo],
  ['bubble_ava_in_reward_page', helpers.checkIfShouldShowRewardPageZarvo],
] as const)('%s has days of its own', (name, isOpen) => {
  setClock(5, 12, 0)
  const days: ZarvoJson = { [`${name}_start`]: '2026-06-05', [`${name}_end`]: '2026-06-05' }
  expect(isOpen(days)).toBe(true)
  expect(isOpen({ bubble_more_ava_start: '2026-06-05', bubble_more_ava_end: '2026-06-05' })).toBe(
    false,
  )
})

test.each([
  { second: 59, end: '2026-06-05 18:00:59', isOpen: false },
  { second: 58, end: '2026-06-05 18:00:59', isOpen: true },
  { second: 0, end: undefined, isOpen: false },
  { second: 0, end: 'soon', isOpen: false },
])('the summer campaign that ends at $end runs at second $second: $isOpen', row => {
  setClock(5, 18, 0, row.second)
  const campaign = {
    bubble_dove_summer_ava_start: '2026-06-05 18:00:00',
    bubble_dove_summer_ava_end: row.end,
  }
  expect(helpers.checkIfShouldShowDoveSummer(campaign)).toBe(row.isOpen)
})

test('the tile of the flagship mall is new each time, and shows on its days only', () => {
  setClock(5, 12, 0)
  const switches: ZarvoJson = {
    bubble_ava_in_reward_page_start: '2026-06-05',
    bubble_ava_in_reward_page_end: '2026-06-05',
    zarvo_coupon_name_eng: 'To spend',
    zarvo_coupon_name_cht: '購物額',
    zarvo_coupon_name_chs: '购物额',
    zarvo_coupon_image: 'tile.jpg',
    zarvo_coupon_points_required: '1000',
    zarvo_coupon_url: 'https://zarvo.example/credit',
  }
  const tile = helpers.getZarvoRewardItem(switches)
  expect(tile).toMatchObject({
    zarvoRewardId: 1,
    title: { en: 'To spend', tc: '購物額', sc: '购物额' },
    image: 'tile.jpg',
    point: '1000',
    zarvoUrl: 'https://zarvo.example/credit',
  })
  expect(helpers.getZarvoRewardItem(switches)?.id).not.toBe(tile?.id)
  setClock(6, 0, 0)
  expect(helpers.getZarvoRewardItem(switches)).toBeNull()
})

test.each([
  { mallId: 21, group: 9 },
  { mallId: '21' as never, group: 0 },
  { mallId: 1, group: 0 },
  { mallId: undefined, group: 0 },
])('the washrooms of mall $mallId are those of group $group', ({ mallId, group }) => {
  const list = [
    { mall_id: 21, group_id: 7, status: 0 },
    { mall_id: 21, group_id: 9, status: 1 },
  ]
  expect(helpers.checkIfShouldShowSmartToilet(list, mallId)).toBe(group)
  expect(helpers.checkIfShouldShowSmartToilet(null, mallId)).toBe(0)
})

test('what operators have switched off stays off when the switches cannot be loaded again', async () => {
  const switches = { point_dollar_disable: true }
  const fetchZarvoJson = jest.spyOn(zarvoJsonService, 'fetchZarvoJson')
  fetchZarvoJson.mockResolvedValueOnce(switches).mockRejectedValueOnce('offline')
  const { dispatch, getState } = startTestStore(settings)
  await answered(dispatch(zarvoJsonActions.requestZarvoJson()))
  await answered(dispatch(zarvoJsonActions.requestZarvoJson()))
  expect(getState().zarvoPointsConversion).toEqual({
    zarvoJson: switches,
    isLoading: false,
    error: 'offline',
  })
})
