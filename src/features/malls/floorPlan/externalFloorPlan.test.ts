import { buildSettings } from '@/core/settings/buildSettings'
import { links } from '@/platform/links'
import { openExternalAppForFloorPlan } from './externalFloorPlan'

const { INDOOR_MAP_17_URL, INDOOR_MAP_37_URL } = buildSettings
const open = jest.spyOn(links, 'open').mockResolvedValue()
const agree = () => Promise.resolve(true)
const refuse = () => Promise.resolve(false)

test.each([
  { mallId: 37, confirm: agree, isExternal: true, opened: [[`${INDOOR_MAP_37_URL}/page/a`]] },
  { mallId: 17, confirm: agree, isExternal: true, opened: [[`${INDOOR_MAP_17_URL}/page/a`]] },
  { mallId: 17, confirm: refuse, isExternal: true, opened: [] },
  { mallId: 5, confirm: agree, isExternal: false, opened: [] },
])('mall $mallId has its plan outside: $isExternal', async ({ mallId, confirm, ...expected }) => {
  open.mockClear()
  const isExternal = await openExternalAppForFloorPlan(mallId, confirm)
  expect({ isExternal, opened: open.mock.calls }).toEqual(expected)
})
