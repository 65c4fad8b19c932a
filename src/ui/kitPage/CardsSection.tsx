import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { getInfoByLanguageObj } from '@/core/language/i18nHelpers'
import { PictureCard } from '@/ui/cards/PictureCard'
import { PictureRow } from '@/ui/cards/PictureRow'
import { PictureTile } from '@/ui/cards/PictureTile'
import { Price } from '@/ui/cards/Price'
import { AppText } from '@/ui/display/AppText'
import { Card, RealTimeCard } from '@/ui/display/Card'
import { Icon } from '@/ui/display/Icon'
import { PlaceLine } from '@/ui/display/ListRow'
import { sideways } from '@/ui/display/sideways'
import { commonImages } from '@/ui/images'
import { RowDivider } from '@/ui/lists/RowDivider'
import { colors } from '@/ui/theme'
import { KitPiece, KitSection } from './KitSection'
import { samplePicture } from './samplePictures'

const names = {
  bag: {
    en: 'The Autumn Edit: up to 30% off leather bags',
    tc: '秋季皮具精選，指定手袋低至七折優惠',
    sc: '秋季皮具精选，指定手袋低至七折优惠',
  },
  macarons: {
    en: 'Macaron Trio and a Pot of Jasmine Tea for Two on the Terrace, Weekdays from Three to Six',
    tc: '馬卡龍三件裝配茉莉花茶一壺，平日下午三時至六時於露台供二人享用，須預先訂座',
    sc: '马卡龙三件装配茉莉花茶一壶，平日下午三点至六点在露台供两人享用，须提前订座',
  },
  perfume: {
    en: 'Amber & Cedar Eau de Parfum',
    tc: '琥珀雪松淡香精',
    sc: '琥珀雪松淡香精',
  },
}
const points = (figure: number) => `${figure} ${i18n.t('txt_pts')}`
const open = () => undefined

export function CardsSection() {
  return (
    <KitSection title="Cards" note="radius 20">
      <Tiles />
      <Rows />
      <KitPiece name="PictureCard" note="lying, on a white sheet">
        <PictureCard
          picture={samplePicture('rewards/leather-bag.jpg').uri}
          title={getInfoByLanguageObj(names.bag)}
          onPress={open}
        >
          <PlaceLine text="Zarvo" icon="mall" />
        </PictureCard>
      </KitPiece>
      <KitPiece name="PictureCard" note="small, in a strip">
        <ScrollView {...sideways} contentContainerStyle={styles.strip}>
          <PictureCard
            isSmall
            picture={samplePicture('rewards/macarons-jasmine-tea.jpg').uri}
            title={getInfoByLanguageObj(names.macarons)}
            onPress={open}
          >
            <Price isSmall text={points(450)} />
          </PictureCard>
          <PictureCard isSmall title={getInfoByLanguageObj(names.perfume)} onPress={open}>
            <Price isSmall text={`${points(1600)} + HK$220`} />
          </PictureCard>
        </ScrollView>
      </KitPiece>
      <KitPiece name="Card" note="for whatever belongs together">
        <Card style={styles.card}>
          <AppText look="body">{i18n.t('txt_empty_status_content')}</AppText>
        </Card>
      </KitPiece>
      <KitPiece name="RealTimeCard">
        <RealTimeCard
          picture={commonImages.IMG_REAL_TIME_BANNER_QUEUE}
          color="#8B4A5A"
          title="Kumori Noodle Bar"
          figure="A052"
          detail="@L3, 312, Solane Place"
          onPress={open}
        />
      </KitPiece>
    </KitSection>
  )
}

function Tiles() {
  const [isBookmarked, setIsBookmarked] = useState(false)
  const validity = i18n.t('txt_points_expiry_on', { date: '2026-12-31' })
  return (
    <>
      <KitPiece
        name="PictureTile"
        note="upright, with tag, bookmark, Price and date"
        style={styles.tiles}
      >
        <PictureTile
          picture={samplePicture('rewards/macarons-jasmine-tea.jpg').uri}
          tag={i18n.t('txt_left', { value: 12 })}
          isBookmarked={isBookmarked}
          onBookmark={() => setIsBookmarked(!isBookmarked)}
          above={<PlaceLine text="Solane Place" />}
          title={getInfoByLanguageObj(names.macarons)}
          onPress={open}
          style={styles.tile}
        >
          <Price text={points(450)} />
          <AppText look="note">{validity}</AppText>
        </PictureTile>
        <PictureTile
          picture={samplePicture('rewards/none.jpg').uri}
          tag={i18n.t('txt_out_of_stock')}
          tagColor="ink"
          isBookmarked
          above={<PlaceLine text="Solane Place" />}
          title={getInfoByLanguageObj(names.perfume)}
          onPress={open}
          style={styles.tile}
        >
          <Price text={`${points(1600)} + HK$220`} />
          <AppText look="note">{validity}</AppText>
        </PictureTile>
      </KitPiece>
      <KitPiece name="PictureTile" note="on a white sheet">
        <PictureTile
          isOnSheet
          ratio={1.6}
          picture={samplePicture('rewards/latte-workshop.jpg').uri}
          title={getInfoByLanguageObj(names.bag)}
          onPress={open}
          style={styles.sheet}
        />
      </KitPiece>
    </>
  )
}

function Rows() {
  const [isBookmarked, setIsBookmarked] = useState(true)
  return (
    <KitPiece name="PictureRow" note="lying, in a list, with RowDivider" isFramed>
      <PictureRow
        size={80}
        picture={samplePicture('malls/zarvo-logo.png').uri}
        isBookmarked={isBookmarked}
        onBookmark={() => setIsBookmarked(!isBookmarked)}
        title="Kumori Noodle Bar"
        onPress={open}
      >
        <AppText look="caption">Japanese & Korean</AppText>
        <PlaceLine text="Solane Place, 312" />
      </PictureRow>
      <RowDivider />
      <PictureRow
        picture={samplePicture('rewards/macarons-jasmine-tea.jpg').uri}
        caption={`${points(800)} + HK$120`}
        above={<AppText look="caption">{i18n.t('txt_expiry_on', { date: '2026-12-31' })}</AppText>}
        title={getInfoByLanguageObj(names.macarons)}
        end={
          <View style={styles.arrow}>
            <Icon name="chevronRight" color={colors.goldText} />
          </View>
        }
        onPress={open}
      >
        <PlaceLine text="Solane Place" />
      </PictureRow>
    </KitPiece>
  )
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: 13 },
  tile: { flex: 1 },
  sheet: { width: 264 },
  arrow: { alignSelf: 'flex-end' },
  strip: { gap: 8 },
  card: { padding: 16 },
})
