import { NavigationService } from '@/core/navigation'
import { networkDialog } from '@/core/requests/networkAlerts'
import { toMove } from '@/core/testNavigation'
import { startTestStore } from '@/core/testStore'
import { rewardsService } from './catalogue/rewardsService'
import { rewards } from './feature'
import { rewardLinks } from './links'

jest.mock('@/core/requests/networkAlerts')

test('a link to a featured category waits for the categories', async () => {
  const opened: unknown[] = []
  NavigationService.setTopLevelNavigator({ dispatch: action => void opened.push(toMove(action)) })
  startTestStore(rewards, { loginInfo: { login: null } })
  const load = <Result>(work: () => Promise<Result>) => work()
  const open = async () => {
    const openPage = await rewardLinks.feature?.('/4', { load })
    openPage?.()
  }

  const ask = jest.spyOn(rewardsService, 'rewardCategories').mockRejectedValueOnce('offline')
  await open()
  expect(opened).toEqual([])
  expect(networkDialog).toHaveBeenCalled()

  const names = {
    featureCategoryNameEn: 'Tea',
    featureCategoryNameTch: '',
    featureCategoryNameSch: '',
  }
  const category = { featureCategoryId: 4, featureCategoryImage: '', ...names }
  ask.mockResolvedValueOnce({ featureCategoryList: [category] })
  await open()
  await open()
  expect(opened).toMatchObject([
    ['FeatureRewards', { feature: { id: 4 } }],
    ['FeatureRewards', { feature: { id: 4 } }],
  ])
  expect(ask).toHaveBeenCalledTimes(2)
})
