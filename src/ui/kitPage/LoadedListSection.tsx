import { useEffect, useRef, useState } from 'react'
import { type FlatList, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { PictureCard } from '@/ui/cards/PictureCard'
import { PictureTile } from '@/ui/cards/PictureTile'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { PlaceLine } from '@/ui/display/ListRow'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { LoadedList } from '@/ui/lists/LoadedList'
import { CoverWindow } from '@/ui/overlays/CoverWindow'
import { colors } from '@/ui/theme'
import { KitPiece, KitSection } from './KitSection'
import { samplePicture } from './samplePictures'

type Offer = { id: string; picture: string; title: string }

const names = [
  'leather-bag',
  'macarons-jasmine-tea',
  'latte-workshop',
  'fig-candle',
  'afternoon-tea',
]
const offers: Offer[] = Array.from({ length: 13 }, (_, index) => {
  const name = names[index % names.length]!
  const picture = samplePicture(`rewards/${name}.jpg`).uri
  return { id: `${index}`, picture, title: `${index + 1}. ${name.replaceAll('-', ' ')}` }
})

/** The result of the next load. */
const samples = {
  Rows: { rows: offers, error: null },
  Grid: { rows: offers, error: null },
  Empty: { rows: [], error: null },
  Failed: { rows: [], error: 'offline' },
  Offline: { rows: offers.slice(0, 5), error: 'offline' },
}
type SampleName = keyof typeof samples

export function LoadedListSection() {
  const [name, setName] = useState<SampleName>('Rows')
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <KitSection title="Lists">
      <KitPiece
        name="LoadedList"
        note="refreshes, loads more, says that it is empty or failed; other pages refresh by a Refresher"
        style={styles.samples}
      >
        {(Object.keys(samples) as SampleName[]).map(sample => (
          <Button
            key={sample}
            label={sample}
            kind="outline"
            isInRow
            onPress={() => {
              setName(sample)
              setIsOpen(true)
            }}
            style={styles.sample}
          />
        ))}
      </KitPiece>
      {isOpen && (
        <CoverWindow label={name} onBack={close}>
          <TitledScreen title={name} onBack={close}>
            <SampleList name={name} />
          </TitledScreen>
        </CoverWindow>
      )}
    </KitSection>
  )
}

const PAGE = 5

function SampleList({ name }: { name: SampleName }) {
  const { rows, error } = samples[name]
  const [count, setCount] = useState(0)
  /** The number of rows that are being loaded. */
  const [awaited, setAwaited] = useState<number | null>(PAGE)
  useEffect(() => {
    if (awaited === null) return
    const timer = setTimeout(() => {
      setCount(awaited)
      setAwaited(null)
    }, 1200)
    return () => clearTimeout(timer)
  }, [awaited])

  const scroller = useRef<FlatList<Offer>>(null)
  const list = {
    ref: scroller,
    data: rows.slice(0, count),
    isLoading: awaited !== null,
    error,
    onRefresh: () => setAwaited(PAGE),
    onBackToTop: () => scroller.current?.scrollToOffset({ offset: 0 }),
    onLoadMore: count < rows.length ? () => setAwaited(count + PAGE) : undefined,
    ListHeaderComponent: (
      <AppText look="sectionTitle" style={styles.header}>
        {i18n.t('txt_offer')}
      </AppText>
    ),
  }
  if (name === 'Grid') {
    return (
      <LoadedList
        key="grid"
        {...list}
        numColumns={2}
        columnWrapperStyle={styles.gridRow}
        renderItem={({ item }) => <PictureTile picture={item.picture} title={item.title} />}
      />
    )
  }
  return (
    <View style={styles.ground}>
      <LoadedList
        {...list}
        contentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <PictureCard picture={item.picture} title={item.title}>
            <PlaceLine text="Solane Place" icon="mall" />
          </PictureCard>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  samples: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  sample: { flexGrow: 1 },
  ground: { flex: 1, backgroundColor: colors.ground },
  header: { paddingHorizontal: 16 },
  rows: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  gridRow: { gap: 13, marginBottom: 28, paddingHorizontal: 8 },
})
