import { readSettings } from '../scripts/settings'
import { addresses, campaignAddresses } from './addresses'

test('the default settings point the app at these addresses', () => {
  const lists = Object.entries(campaignAddresses).map(([name, list]) => [
    name,
    list.map(address => `{backend}${address}`).join(','),
  ])
  const single = Object.entries(addresses).map(([name, address]) => [name, `{backend}${address}`])
  const expected = Object.fromEntries([...lists, ...single]) as object
  // Further settings are ignored here; only the expected keys count.
  expect(readSettings({})).toMatchObject(expected)
})
