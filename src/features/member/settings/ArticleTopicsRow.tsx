import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ResponseEnvelope } from '@/core/requests/request'
import { useSingleRun } from '@/core/useSingleRun'
import {
  ArticleFeedbackService,
  type ArticleTopic,
  saveArticleData,
} from '@/features/home/articles/articleFeedbackService'
import {
  ArticleTopicPopup,
  type ChosenTopic,
  toChosenTopic,
} from '@/features/home/articles/ArticleTopicPopup'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { ListRow } from '@/ui/display/ListRow'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'

type Topics = { all: ResponseEnvelope<ArticleTopic[] | null> | null; saved: ChosenTopic[] }

export function ArticleTopicsRow({ loginToken }: { loginToken: string }) {
  const navigation = useNavigation()
  const dialogs = useDialogs()
  const [isOpen, setIsOpen] = useState(false)
  const [topics, setTopics] = useState<Topics>({ all: null, saved: [] })

  const [open, isLoading] = useSingleRun(async () => {
    const all = await ArticleFeedbackService.getTopicList().catch(() => null)
    const preference =
      all?.content &&
      (await ArticleFeedbackService.getTopicPreference(loginToken).catch(() => null))
    if (!preference) return void dialogs.alert(i18n.t('txt_internet_checking_msg'))
    setTopics({ all, saved: (preference.content?.topicList ?? []).map(toChosenTopic) })
    setIsOpen(true)
  })

  return (
    <>
      <ListRow title={i18n.t('appSettings_editArticlePref')} onPress={() => void open()} />
      <LoadingOverlay isVisible={isLoading} onBack={navigation.goBack} />
      <ArticleTopicPopup
        visible={isOpen}
        categoryList={topics.all}
        savedCategoryList={topics.saved}
        onPressSubmitButton={async topicIds => {
          if (await saveArticleData(topicIds)) setIsOpen(false)
        }}
        onPressCloseButton={() => setIsOpen(false)}
      />
    </>
  )
}
