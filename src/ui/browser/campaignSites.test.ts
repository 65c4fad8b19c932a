import { findCampaign, takeTokenPrefix } from './campaignSites'

const site = 'https://campaign.example'

jest.mock('@/core/settings/buildSettings', () => ({
  buildSettings: {
    CAMPAIGN_ESTAMP_URLS: 'https://campaign.example/estamp/,https://campaign.example/estamp-uat/',
    CAMPAIGN_ESTAMP_PASSWORD: 'estamp-password',
    CAMPAIGN_GAME_URLS: 'https://campaign.example/draw/game/',
    CAMPAIGN_GAME_PASSWORD: 'game-password',
    CAMPAIGN_STAMP_URLS:
      'https://campaign.example/stamp/card.php,https://campaign.example/stamp/mission.php',
    CAMPAIGN_STAMP_PASSWORD: 'stamp-password',
    CAMPAIGN_BANK_REWARDS_URLS: 'https://campaign.example/bank/',
    CAMPAIGN_BANK_REWARDS_PASSWORD: 'bank-password',
    CAMPAIGN_POINTS_DAY_URLS: '',
    CAMPAIGN_CARD_FESTIVAL_URLS: 'https://campaign.example/festival/',
    CAMPAIGN_CARD_FESTIVAL_PASSWORD: 'festival-password',
    CAMPAIGN_MEMBER_URLS: 'https://campaign.example/days/',
  },
}))

const visible = { hidesHeader: false }
const hidden = { hidesHeader: true }

test.each([
  ['/estamp/?from=banner', 1, '/estamp/requesttoken.php', 'estamp-password', visible],
  ['/estamp-uat/', 1, '/estamp-uat/requesttoken.php', 'estamp-password', visible],
  ['/draw/game/', 2, '/draw/api/', 'game-password', visible],
  ['/stamp/card.php', 3, '/stamp/requesttoken.php', 'stamp-password', hidden],
  ['/stamp/mission.php?id=3', 3, '/stamp/requesttoken.php', 'stamp-password', hidden],
  ['/bank/', 4, '/bank/requesttoken.php', 'bank-password', hidden],
  ['/festival/', 4, '/festival/requesttoken.php', 'festival-password', hidden],
])('%s signs in by case %i at %s', (path, tokenCase, tokenPath, password, header) => {
  const campaign = { tokenCase, tokenAddress: site + tokenPath, password, ...header }
  expect(findCampaign(takeTokenPrefix(site + path))).toEqual(campaign)
})

test.each([
  { address: `${site}/estamp`, campaign: null },
  { address: `${site}/summer.php`, campaign: null },
  { address: `${site}/days/?a=1`, campaign: { tokenCase: 5 } },
  { address: `requestMemberToken:${site}/summer.php`, campaign: { tokenCase: 5 } },
  { address: 'requestMemberToken:http://campaign.example/summer.php', campaign: null },
  { address: 'requestMemberToken:https://foreign.example/', campaign: null },
])('$address: $campaign', ({ address, campaign }) => {
  expect(findCampaign(takeTokenPrefix(address))).toEqual(campaign)
})

test('a foreign page that asks for the token opens without it', () => {
  expect(takeTokenPrefix('requestMemberToken:https://foreign.example/a')).toEqual({
    address: 'https://foreign.example/a',
    requestsMemberToken: false,
  })
})
