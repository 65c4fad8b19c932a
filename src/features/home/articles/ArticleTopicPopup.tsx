import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { VIP_MALL_LANG_TAG } from '@/core/language/langTags'
import { AdobeService } from '@/core/reports/analytics'
import type { ResponseEnvelope } from '@/core/requests/request'
import { getMemberId } from '@/core/session/session'
import { useSingleRun } from '@/core/useSingleRun'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { Touchable } from '@/ui/display/Touchable'
import { Sheet } from '@/ui/overlays/Sheet'
import { colors, radii } from '@/ui/theme'
import type { ArticleTopic } from './articleFeedbackService'

export type ChosenTopic = { id: number; name: string }

export const toChosenTopic = (topic: ArticleTopic): ChosenTopic => ({
  id: topic.topicId,
  name: topic[VIP_MALL_LANG_TAG[i18n.locale]],
})

type ArticleTopicPopupProps = {
  visible: boolean
  categoryList: ResponseEnvelope<ArticleTopic[] | null> | null
  savedCategoryList: ChosenTopic[]
  onPressSubmitButton: (topicIds: number[]) => Promise<void>
  onPressCloseButton: () => void
}

function trackChoice(chosen: ChosenTopic[]) {
  AdobeService.trackAction('click_preferred_category', {
    'digitalData.event.eventName': 'click_preferred_category',
    'digitalData.user.memberID': String(getMemberId() ?? 'undefined'),
    'digitalData.page.preferredCat': chosen.map(({ name }) => `${name}|`).join(''),
  })
}

export function ArticleTopicPopup({
  visible,
  categoryList,
  savedCategoryList,
  onPressSubmitButton,
  onPressCloseButton,
}: ArticleTopicPopupProps) {
  const [given, setGiven] = useState(savedCategoryList)
  const [chosen, setChosen] = useState(savedCategoryList)
  if (given !== savedCategoryList) {
    setGiven(savedCategoryList)
    setChosen(savedCategoryList)
  }
  const isChosen = ({ id }: ChosenTopic) => chosen.some(other => other.id === id)
  const toggle = (topic: ChosenTopic) =>
    setChosen(isChosen(topic) ? chosen.filter(({ id }) => id !== topic.id) : [...chosen, topic])

  const [submit, isAtWork] = useSingleRun(async () => {
    trackChoice(chosen)
    await onPressSubmitButton(chosen.map(({ id }) => id))
  })

  return (
    <Sheet
      isOpen={visible}
      onClose={onPressCloseButton}
      title={i18n.t('txt_article_which_interested')}
    >
      <View style={styles.content}>
        <AppText look="body">{i18n.t('txt_article_which_interested_option')}</AppText>
        <View style={styles.topics}>
          {(categoryList?.content ?? []).map(toChosenTopic).map(topic => (
            <Touchable
              key={topic.id}
              role="checkbox"
              aria-checked={isChosen(topic)}
              onPress={() => toggle(topic)}
              style={[styles.topic, isChosen(topic) && styles.chosen]}
            >
              <AppText look="field" style={{ color: isChosen(topic) ? colors.brown : colors.ink }}>
                {topic.name}
              </AppText>
            </Touchable>
          ))}
        </View>
        <Button
          label={i18n.t('txt_submit')}
          isDisabled={chosen.length === 0}
          isBusy={isAtWork}
          onPress={() => void submit()}
        />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: 20, paddingHorizontal: 20 },
  topics: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  topic: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 18,
    borderRadius: radii.round,
    borderWidth: 1,
    borderColor: colors.edge,
  },
  chosen: { borderColor: colors.gold, backgroundColor: colors.gold },
})
