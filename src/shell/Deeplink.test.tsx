import type { Store } from '@reduxjs/toolkit'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { startEmptyDatabase } from '@/core/database/localDatabase'
import { store } from '@/core/state'
import { rewardsService } from '@/features/rewards/catalogue/rewardsService'
import { links } from '@/platform/links'
import { settle } from '@/ui/renderScreen'
import { Deeplink } from './Deeplink'
import { createLinkBench } from './deeplink/testLinks'

type Reply = Awaited<ReturnType<typeof rewardsService.fetchReward>>

test.each([
  { name: 'opens when its service answers', isLeft: false, routes: ['PointCashRewardDetail'] },
  { name: 'can be left before, and opens nothing then', isLeft: true, routes: [] },
])('a link that loads $name', async ({ isLeft, routes }) => {
  startEmptyDatabase()
  const { opened } = createLinkBench()
  let answer: (reply: Reply) => void = () => {}
  const reply = new Promise<Reply>(resolve => (answer = resolve))
  jest.spyOn(rewardsService, 'fetchReward').mockReturnValue(reply)
  const subscribe = jest.spyOn(links, 'subscribe')
  render(
    <Provider store={store as Store}>
      <Deeplink />
    </Provider>,
  )
  act(() => subscribe.mock.lastCall?.[0]('dizeveredid://reward/GG1/GG1'))
  expect(await screen.findByText('Loading...')).toBeOnTheScreen()
  if (isLeft) {
    await settle(1000)
    fireEvent.press(screen.getByRole('button', { name: 'Cancel' }))
    expect(screen.queryByText('Loading...')).toBeNull()
  }
  const rewardList = [{ rewardId: 'GG1', mallId: 5 }]
  answer({ status: 'S000', totalpages: 1, availableRewardCategory: [], rewardList })
  await settle(150)
  expect(opened.map(([route]) => route)).toEqual(routes)
  expect(screen.queryByText('Loading...')).toBeNull()
})
