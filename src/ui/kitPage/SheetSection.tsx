import { useState } from 'react'
import { View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Button } from '@/ui/display/Button'
import { ListRow } from '@/ui/display/ListRow'
import { ActionSheet } from '@/ui/overlays/ActionSheet'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { Sheet } from '@/ui/overlays/Sheet'
import { KitPiece, KitSection } from './KitSection'

const districts = ['txt_hongkong_island', 'txt_kowloon', 'txt_new_territories'] as const

export function SheetSection() {
  return (
    <KitSection title="Over the screen">
      <SheetPiece />
      <ActionSheetPiece />
      <LoadingOverlayPiece />
    </KitSection>
  )
}

function SheetPiece() {
  const [isOpen, setIsOpen] = useState(false)
  const [chosen, setChosen] = useState(0)
  return (
    <KitPiece name="Sheet" note="a RisingPanel in a CoverWindow">
      <Button
        label={i18n.t(districts[chosen] ?? 'txt_kowloon')}
        kind="outline"
        isInRow
        onPress={() => setIsOpen(true)}
      />
      <Sheet title={i18n.t('txt_please_select')} isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <View role="radiogroup">
          {districts.map((key, index) => (
            <ListRow
              key={key}
              title={i18n.t(key)}
              isChosen={index === chosen}
              isLast={index === districts.length - 1}
              onPress={() => {
                setChosen(index)
                setIsOpen(false)
              }}
            />
          ))}
        </View>
      </Sheet>
    </KitPiece>
  )
}

function ActionSheetPiece() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <KitPiece name="ActionSheet" note="the phone's own, where it has one">
      <Button
        label={i18n.t('more_suggest')}
        kind="outline"
        isInRow
        onPress={() => setIsOpen(true)}
      />
      <ActionSheet
        isOpen={isOpen}
        title={i18n.t('more_suggest')}
        labels={[i18n.t('txt_brand_mall_title'), i18n.t('txt_inbox_tab_the_vantor')]}
        onClose={() => setIsOpen(false)}
        onChoose={() => undefined}
      />
    </KitPiece>
  )
}

const LOAD_TIME = 3000

function LoadingOverlayPiece() {
  const [isLoading, setIsLoading] = useState(false)
  const load = () => {
    setIsLoading(true)
    setTimeout(() => setIsLoading(false), LOAD_TIME)
  }
  return (
    <KitPiece name="LoadingOverlay" note="locks the whole app, here for 3 seconds">
      <Button label={i18n.t('txt_proceed')} kind="outline" isInRow onPress={load} />
      <LoadingOverlay isVisible={isLoading} />
    </KitPiece>
  )
}
