import dayjs from 'dayjs'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { home } from '@/features/home/feature'
import { actionCreators } from '@/features/home/homeActions'
import { homeService } from './homeService'

const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD HH:mm:ss')
const bubble = (name: string, onlineDate?: string, offlineDate?: string) => ({
  name,
  image: `${name}.jpg`,
  link: 'dizeveredid://rewards',
  onlineDate,
  offlineDate,
})

test('promotions show while they are online, in the order of the service, and go with a failure', async () => {
  const campaignBubbleList = [
    bubble('Art', inDays(-1), inDays(1)),
    bubble('Over', inDays(-3), inDays(-1)),
    bubble('To come', inDays(1), inDays(2)),
    bubble('Endless', inDays(-1)),
    bubble('Kids', undefined, inDays(1)),
  ]
  jest
    .spyOn(homeService, 'fetchCampaignBubble')
    .mockResolvedValueOnce({ content: { campaignBubbleList } })
    .mockRejectedValueOnce('offline')
  const { dispatch, getState } = startTestStore(home)
  await answered(dispatch(actionCreators.fetchCampaignBubble()))
  const link = 'dizeveredid://rewards'
  expect(getState().campaignBubble.item).toEqual([
    { name: 'Art', image: { uri: 'Art.jpg' }, link },
    { name: 'Kids', image: { uri: 'Kids.jpg' }, link },
  ])
  await answered(dispatch(actionCreators.fetchCampaignBubble()))
  expect(getState().campaignBubble.item).toBeNull()
})
