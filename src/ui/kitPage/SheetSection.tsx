import { useState } from 'react'
import { View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Button } from '@/ui/display/Button'
import { ListRow } from '@/ui/display/ListRow'
import { Sheet } from '@/ui/display/Sheet'
import { KitCaption, KitSection } from './KitSection'

const districts = ['txt_hongkong_island', 'txt_kowloon', 'txt_new_territories'] as const

export function SheetSection() {
  const [isOpen, setIsOpen] = useState(false)
  const [chosen, setChosen] = useState(0)
  return (
    <KitSection title="Sheet" note="top corners 24">
      <Button
        label={i18n.t(districts[chosen] ?? 'txt_kowloon')}
        kind="outline"
        isInRow
        onPress={() => setIsOpen(true)}
      />
      <KitCaption>
        Rises from the foot; the phone's own action sheet is under Text fields
      </KitCaption>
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
    </KitSection>
  )
}
