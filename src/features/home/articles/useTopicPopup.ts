/*
 * Decides whether to offer readers a choice of favourite topics, and holds the state of that
 * pop-up. A run passes several checks in turn: a login, a list of topics, no saved preference, and
 * enough time since the same member last closed the pop-up. Only then are the topics handed over
 * and the pop-up shown. Submitting saves the choice, while closing stores the time for the next
 * check.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import type { MemberId } from '@/core/member/memberReplies'
import { logFailure } from '@/core/reports/reportFailure'
import { getMemberId, getUserLogin } from '@/core/session/session'
import { buildSettings } from '@/core/settings/buildSettings'
import { getStorage, setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { useSingleRun } from '@/core/useSingleRun'
import { whenInFront } from '@/core/whenInFront'
import { ArticleFeedbackService, saveArticleData } from './articleFeedbackService'
import { toChosenTopic } from './ArticleTopicPopup'

type TopicListReply = Awaited<ReturnType<typeof ArticleFeedbackService.getTopicList>>

/** When the pop-up was last closed, in seconds since 1970, and by whom. */
type LastPopUp = { memberId?: MemberId; lastTime?: number }

const WEEK = 7 * 24 * 60 * 60
/** Shorter for testers. */
const getGap = () => (buildSettings.ENV.toUpperCase() === 'AWSUAT' ? 300 : WEEK)

const getSeconds = () => Math.floor(Date.now() / 1000)

/**
 * Nothing stored gives an empty record. Damaged text throws, which the caller has to catch.
 */
async function getLastPopUp(): Promise<LastPopUp> {
  const text = await getStorage(storageKeys.LAST_POPUP_ARTICLE_PREF_TIME)
  return (JSON.parse(text ?? '{}') ?? {}) as LastPopUp
}

/** True also for a time that lies ahead: it comes from a wrong clock. */
const isOver7Days = ({ lastTime = -Infinity }: LastPopUp) =>
  !(Math.abs(getSeconds() - lastTime) <= getGap())
/**
 * Compared as texts, so the ids 12 and "12" mean the same member.
 */
const isSameAccount = ({ memberId }: LastPopUp) => String(memberId) === String(getMemberId())

/**
 * There is one record for the device, so a member who closes the pop-up replaces the record of the
 * one before.
 */
function saveLastPopUpArticleTime() {
  const lastPopUp: LastPopUp = { memberId: getMemberId(), lastTime: getSeconds() }
  return setStorageForItem(storageKeys.LAST_POPUP_ARTICLE_PREF_TIME, lastPopUp)
}

/**
 * Names are trimmed because they are later compared exactly with the topics' names. Text that is
 * no JSON list throws, and the pop-up is left out.
 */
function readNames(text: string): string[] {
  const names: unknown = JSON.parse(text)
  if (!Array.isArray(names)) throw new TypeError('The page has named no topics.')
  return names.map(name => String(name).trim())
}

/** From time to time, asks readers for their favourite topics, unless they have chosen some already. */
export function useTopicPopup() {
  const navigation = useNavigation()
  const [popupArticlePrefVisible, setVisible] = useState(false)
  const [articleTopicList, setTopicList] = useState<TopicListReply | null>(null)
  const [savedArticleTopicList, setSavedTopics] = useState<ReturnType<typeof toChosenTopic>[]>([])

  /** `readTopics` is the JSON text of a list of names. */
  const [getArticleData] = useSingleRun(async (readTopics: string) => {
    const loginToken = await getUserLogin()
    if (!loginToken) return
    const topics = await ArticleFeedbackService.getTopicList()
    if (!topics.content?.length) return
    const preference = await ArticleFeedbackService.getTopicPreference(loginToken)
    if (preference.content?.topicList?.length) return
    const names = readNames(readTopics)
    const read = topics.content.map(toChosenTopic).filter(({ name }) => names.includes(name))
    // An unreadable record counts as none, so a storage failure does not keep the pop-up away.
    const last = await getLastPopUp().catch((): LastPopUp => ({}))
    // The gap holds back only the member who closed it last. Closed three days ago, 259200 seconds
    // are within the 604800 of a week, so that member is not asked, but another one is.
    if (!isOver7Days(last) && isSameAccount(last)) return
    await whenInFront(navigation)
    // The topics are set before the pop-up becomes visible, so it does not open without them.
    setTopicList(topics)
    setSavedTopics(read)
    setVisible(true)
  })

  return {
    /** If the topics can't be loaded, the pop-up is left out without an error. */
    getArticleData: (readTopics: string) =>
      void getArticleData(readTopics).catch(logFailure('The topics were not offered')),
    popup: {
      visible: popupArticlePrefVisible,
      categoryList: articleTopicList,
      savedCategoryList: savedArticleTopicList,
      async onPressSubmitButton(topicIds: number[]) {
        // A failed save leaves the pop-up open, so the choice is not lost and can be submitted
        // again.
        if (await saveArticleData(topicIds)) setVisible(false)
      },
      onPressCloseButton() {
        setVisible(false)
        saveLastPopUpArticleTime().catch(() => undefined)
      },
    },
  }
}
