/*
 * Reads and saves two choices on the member's account: whether promotions may be sent, and the
 * favourite topics. Input is checked in full before the account changes, so a refused call keeps
 * the earlier choice.
 */
import { refusals } from '../../core/replies'
import { numberedNames, type LangText } from '../../world/texts'
import { topics } from '../../world/topics'
import type { MemberRoutes } from './routes'

/** The members' consent to advertising, and their favourite topics. */
export function addPreferences(routes: MemberRoutes): void {
  // The value is missing for members who have never been asked.
  routes.signed('/mission/getMission', ({ member }) => ({
    receivePromotion: member.account.receivesPromotions,
  }))

  routes.signed('/mission/updateMission', ({ fields, member }) => {
    const { receivePromotion } = fields
    // Only true or false is stored; a missing value must not count as an answer.
    if (typeof receivePromotion !== 'boolean') return refusals.badInput
    member.account.receivesPromotions = receivePromotion
    return null
  })

  // Takes the id and name pairs that spreading the topics map gives.
  const toTopic = ([topicId, name]: [number, LangText]) => ({ topicId, ...numberedNames(name) })

  routes.open('/articlefeedback/topicList', () => [...topics].map(toTopic))

  routes.signed('/articlefeedback/getTopicPreference', ({ member }) => ({
    topicList: [...topics].filter(([id]) => member.account.topicIds.includes(id)).map(toTopic),
  }))

  routes.signed('/articlefeedback/saveTopicPreference', ({ fields, member }) => {
    const ids: unknown = fields.topicList
    // One unknown id refuses the whole list. An empty list passes and clears the favourites.
    if (!Array.isArray(ids) || !ids.every((id): id is number => topics.has(id as number))) {
      return refusals.badInput
    }
    member.account.topicIds = ids
    return null
  })
}
