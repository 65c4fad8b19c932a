import { Dimensions } from 'react-native'
import { areLinksOnTop } from './stickyLinks'

const withCampaign = { hasCampaign: true, isNoticeAllowed: true }
const withNotice = { hasCampaign: false, isNoticeAllowed: true }

test.each([
  { top: 100, page: withCampaign, isOnTop: true },
  { top: 104, page: withCampaign, isOnTop: false },
  { top: 130, page: withCampaign, isOnTop: false },
  { top: 130, page: withNotice, isOnTop: true },
  { top: 156, page: withNotice, isOnTop: false },
  { top: 130, page: { ...withNotice, isNoticeAllowed: false }, isOnTop: false },
])('quick links $top below the top of the screen: $isOnTop', ({ top, page, isOnTop }) => {
  const window = { width: 400, height: 800, scale: 1, fontScale: 1 }
  jest.spyOn(Dimensions, 'get').mockReturnValue(window)
  expect(areLinksOnTop(top, page)).toBe(isOnTop)
})
