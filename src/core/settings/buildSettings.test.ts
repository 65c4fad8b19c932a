import { readSettings } from '../../../scripts/settings'
import { buildSettings } from './buildSettings'

jest.unmock('./buildSettings')

test('the app knows exactly the settings that .env.example lists', () => {
  expect(Object.keys(buildSettings).sort()).toEqual(Object.keys(readSettings({})).sort())
})

test('the environment wins over the default', () => {
  expect(readSettings({ ENV: 'uat' }).ENV).toBe('uat')
  expect(readSettings({}).ENV).toBe('dev')
})
