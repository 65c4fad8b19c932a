/*
 * Checks how the services behind the home page cope with odd answers, with fetch replaced by a
 * spy. The table queues one reply for each call and expects faulty entries to be dropped or
 * completed while the others stay. The last test lets requests fail in two ways and expects
 * rejections without an alert. Before each test the store is created anew and the spy is emptied.
 */
import { startTestStore } from '@/core/testStore'
import { eventService } from '@/features/events/records/eventService'
import { advertorialService } from '@/features/home/articles/advertorialService'
import { offersService } from '@/features/offers/mallOffers/offersService'
import { popupAdsService } from '@/features/settings/popupAdsService'
import { zarvoJsonService } from '@/features/settings/switches/zarvoJsonService'
import * as systemAlert from '@/platform/systemAlert'
import { homeService } from './homeService'

const send = jest.spyOn(globalThis, 'fetch')
const showAlert = jest.spyOn(systemAlert, 'showSystemAlert').mockReturnValue()

beforeEach(() => {
  startTestStore({}, { settings: { vipLanguage: 'eng' }, loginInfo: { login: null } })
  // A reset also drops replies queued with a "Once" call, which would otherwise answer the first
  // request of the next test.
  send.mockReset()
})

const headline = { en: 'A', tc: '甲', sc: '甲' }
/**
 * The order is a text and the name is missing on purpose: the case below expects the number 2 and
 * an empty name.
 */
const ad = { status: 'A', image: 'ad.jpg', displayOrder: '2' }

test.each([
  {
    example: 'a bubble without a name',
    // A null name has no substitute, so its entry goes, while a null image becomes an empty text.
    // The null date is read as absent.
    ask: () => homeService.fetchCampaignBubble(),
    reply: {
      status: 'S000',
      content: {
        campaignBubbleList: [
          { name: null, link: 'dizeveredid://rewards' },
          { name: 'Art', image: null, link: 'dizeveredid://rewards', offlineDate: null },
        ],
      },
    },
    read: {
      content: { campaignBubbleList: [{ name: 'Art', image: '', link: 'dizeveredid://rewards' }] },
    },
  },
  {
    example: 'no bubbles',
    // Null content counts as missing content, not as a failure.
    ask: () => homeService.fetchCampaignBubble(),
    reply: { status: 'S000', content: null },
    read: {},
  },
  {
    example: 'an advertisement without a picture',
    ask: () => popupAdsService.fetchPopupAds('eng'),
    reply: { content: { popUpAdsList: [{ status: 'A' }, ad] } },
    read: { content: { popUpAdsList: [{ ...ad, displayOrder: 2, name: '' }] } },
  },
  {
    example: 'an enumeration with a gap',
    // The null entry and the null list disappear, and the number 852 is read as the text "852".
    ask: () => homeService.fetchEnumValues(),
    reply: { PhonePrefix: [null, { value: 852, name: '+852' }], Other: null },
    read: { PhonePrefix: [{ value: '852', name: '+852' }] },
  },
  {
    example: 'a refusal in place of enumerations',
    // A refusal has none of the lists, yet it is handed on as it came, so callers must expect this
    // form too.
    ask: () => homeService.fetchEnumValues(),
    reply: { status: 'F000', message: ['Busy'] },
    read: { status: 'F000', message: ['Busy'] },
  },
  {
    example: 'a story without a headline',
    ask: () => advertorialService.fetchAdvertorial(),
    reply: {
      storyList: [
        { postId: 1, headline: null },
        { postId: '2', headline },
      ],
    },
    read: { storyList: [{ postId: '2', categoryId: 0, headline }] },
  },
  {
    example: 'a washroom that makes no sense',
    // The group's "3" becomes a number, but the banner's "false" stays a text.
    ask: () => zarvoJsonService.fetchZarvoJson(),
    reply: {
      smart_toilet_available: [null, { mall_id: 5, group_id: '3', status: 1 }],
      home_cover_img: null,
      realtime_banner_vittly: 'false',
    },
    read: {
      smart_toilet_available: [{ mall_id: 5, group_id: 3, status: 1 }],
      realtime_banner_vittly: 'false',
    },
  },
])('$example leaves the rest usable', async ({ ask, reply, read }) => {
  send.mockResolvedValueOnce(new Response(JSON.stringify(reply)))
  // A config in the answer is cut off first, as the table describes the content only.
  const { config: _, ...rest } = (await ask()) as { config?: unknown }
  expect(rest).toEqual(read)
})

test('what the page can do without, or tells of itself, fails in silence', async () => {
  // With fake timers, an alert that was put off by a timer can be brought forward before the final
  // check.
  jest.useFakeTimers()
  const silent = [
    homeService.fetchCampaignBubble,
    () => offersService.fetchHomeOffers([5]),
    () => eventService.fetchHomeEvents([5]),
    popupAdsService.fetchPopupAds,
    advertorialService.fetchQVAdvertorial,
    zarvoJsonService.fetchZarvoJson,
  ]
  for (const ask of silent) {
    send.mockRejectedValueOnce(new Error('offline'))
    await expect(ask('eng')).rejects.toBe('offline')
    // The body is valid JSON but a bare text, so it gets past the parser and is refused for its
    // shape.
    send.mockResolvedValueOnce(new Response('"busy"'))
    await expect(ask('eng')).rejects.toMatch('makes no sense')
  }
  jest.runAllTimers()
  expect(showAlert).not.toHaveBeenCalled()
  jest.useRealTimers()
})
