import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { PictureCard, RealTimeCard } from '@/ui/display/Card'
import { commonImages } from '@/ui/images'
import { KitPiece, KitSection } from './KitSection'
import { samplePicture } from './samplePictures'

const offer = {
  en: 'The Autumn Edit: up to 30% off leather bags',
  tc: '秋季皮具精選，指定手袋低至七折優惠',
  sc: '秋季皮具精选，指定手袋低至七折优惠',
}

export function CardsSection() {
  return (
    <KitSection title="Cards" note="radius 20">
      <KitPiece name="PictureCard">
        <PictureCard
          picture={samplePicture('rewards/leather-bag.jpg')}
          title={getInfoByLanguageObj(offer)}
          mall="Zarvo"
          onPress={() => undefined}
        />
      </KitPiece>
      <KitPiece name="RealTimeCard">
        <RealTimeCard
          picture={commonImages.IMG_REAL_TIME_BANNER_QUEUE}
          color="#8B4A5A"
          title="Kumori Noodle Bar"
          figure="A052"
          detail="@L3, 312, Solane Place"
          onPress={() => undefined}
        />
      </KitPiece>
    </KitSection>
  )
}
