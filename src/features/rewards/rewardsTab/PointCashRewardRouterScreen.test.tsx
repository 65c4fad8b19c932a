import { fireEvent, screen } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { startTestStore } from '@/core/testStore'
import { renderScreen, settle } from '@/ui/renderScreen'
import type { RewardsPageParams } from './PointCashRewardMainPage'
import { PointCashRewardRouterScreen } from './PointCashRewardRouterScreen'

const inHours = (hours: number) => dayjs().add(hours, 'hour').format('YYYY-MM-DD HH:mm:ss')
const running = { flash_deal_start: inHours(-1), flash_deal_end: inHours(1) }
const over = { flash_deal_start: inHours(-2), flash_deal_end: inHours(-1) }

const toRewards = ['PointCashReward', { selectedIndex: 0 }]
type Row = { when: string; switches: typeof over | null; params?: RewardsPageParams; to?: object }
test.each<Row>([
  { when: 'they run', switches: running },
  { when: 'they are over', switches: over, to: toRewards },
  { when: 'nobody knows of any', switches: null, to: toRewards },
  {
    when: 'a campaign skips them',
    switches: running,
    params: { skipCheckFlashDeal: true, selectedIndex: 2 },
    to: ['PointCashReward', { selectedIndex: 2 }],
  },
])(
  'the rewards tab offers flash deals or leads on, here when $when',
  ({ switches, params, to }) => {
    const { dispatched } = startTestStore(
      {},
      {
        memberProfile: { memberProfile: null },
        zarvoPointsConversion: { zarvoJson: switches },
      },
    )
    const moves = renderScreen(PointCashRewardRouterScreen, params)
    expect(moves).toEqual(to ? [to] : [])
    expect(dispatched).toHaveLength(switches ? 0 : 1)
    if (to) return
    expect(screen.getByRole('button', { name: 'Flash Deals' })).toBeOnTheScreen()
    fireEvent.press(screen.getByRole('button', { name: 'Rewards' }))
    expect(moves).toEqual([toRewards])
  },
)

test('flash deals that end while members choose are no choice any more', async () => {
  const slices = { memberProfile: { memberProfile: null } }
  startTestStore({}, { ...slices, zarvoPointsConversion: { zarvoJson: running } })
  renderScreen(PointCashRewardRouterScreen)
  jest.setSystemTime(Date.now() + 2 * 60 * 60_000)
  await settle(1000)
  expect(screen.queryByRole('button', { name: 'Flash Deals' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Rewards' })).toBeOnTheScreen()
})
