import { fireEvent, screen } from '@testing-library/react-native'
import type { RouteParams } from '@/core/navigation'
import { buildSettings } from '@/core/settings/buildSettings'
import { type Slices, startTestStore } from '@/core/testStore'
import { renderScreen, settle } from '@/ui/renderScreen'
import { ZarvoRewardListItem } from './ZarvoRewardListItem'

const site = 'https://flagship.example/'

beforeEach(() => void jest.replaceProperty(buildSettings, 'ZARVO_URLS', site))

const item = {
  id: '1',
  zarvoRewardId: 1,
  point: 1000,
  image: '',
  zarvoUrl: `${site}offer`,
  title: { en: 'Flagship offer', tc: '', sc: '' },
}
const member = {
  loginInfo: { login: { content: 'token' } },
  memberProfile: { memberProfile: { content: { memberId: 8 } } },
}
const page = {
  webUrl: `${site}offer?member_token=token&member_id=8&source=rewards&lang=eng`,
  hideNavHeader: true,
  enableJSAlert: true,
}

async function openOffer(slices: Slices) {
  const guest = { loginInfo: { login: null }, memberProfile: { memberProfile: null } }
  const store = startTestStore({}, { settings: { vipLanguage: 'eng' }, ...guest, ...slices })
  const moves = renderScreen(() => <ZarvoRewardListItem item={item} />)
  expect(screen.getByText('1000 Pts')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('Flagship offer'))
  await settle()
  return { moves, store }
}

test('the flagship offer opens for the member, whose profile it waits for', async () => {
  expect((await openOffer(member)).moves).toMatchObject([['Browser', page]])
  expect((await openOffer({ loginInfo: member.loginInfo })).moves).toEqual([])
})

test('a guest logs in first, and finds the offer as a member does', async () => {
  const { moves, store } = await openOffer({})
  expect(moves).toMatchObject([['Login', { nextRouteToReplace: 'Browser' }]])
  store.have(member)
  const { nextRouteParamsCallback } = moves[0]![1] as NonNullable<RouteParams['Login']>
  expect(await nextRouteParamsCallback?.()).toMatchObject(page)
})
