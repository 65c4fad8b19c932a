import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { NavigationService } from '@/core/navigation'
import { trackClick } from '@/core/reports/tracking'
import type { Story } from '@/features/home/articles/advertorialService'
import { ArticleCard } from '@/features/home/cards/ArticleCard'
import { HomeSectionTitle } from '@/ui/display/HomeSectionTitle'
import { CardStrip } from './CardStrip'

function openStory({ postId, categoryId, headline }: Story) {
  trackClick('Home_article_click', {
    'action.event': 'HOME_article_click',
    'contents.catID': categoryId,
    'contents.articleID': postId,
    'contents.articleTitle': getInfoByLanguageObj(headline),
  })
  NavigationService.navigate('AdvertorialWebView', { postId, catId: categoryId })
}

const renderStory = ({ item }: { item: Story }) => (
  <ArticleCard
    item={item}
    imageHolder={getInfoByLanguageObj(item.thumbnail)}
    caption={getInfoByLanguageObj(item.headline)}
    onItemPress={openStory}
  />
)

/** Articles; null while they are being loaded. */
export function ArticleSection({ stories }: { stories: readonly Story[] | null }) {
  return (
    <>
      <HomeSectionTitle
        title="txt_feature_stories_title"
        gotoRoute="AdvertorialWebView"
        onPress={() =>
          trackClick('HOME_feature_articlemore', { 'action.event': 'home_feature_article_more' })
        }
      />
      <CardStrip items={stories} renderItem={renderStory} pictureHeight={0.41} textHeight={77} />
    </>
  )
}
