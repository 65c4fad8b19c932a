import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { toggleItem } from '@/core/values/lists'
import { FoldingSection } from '@/ui/display/FoldingSection'
import { CategoryRow } from '@/ui/sortAndFilter/CategoryCheckList'
import type { CategoryNode } from './rewardCategories'

type ParentCategorySelectionItemProps = {
  parentCategory: CategoryNode
  selectedFilterOptionList: readonly string[]
  onChange: (selectedFilterOptionList: readonly string[]) => void
}

/** A category with its sub-categories, which are folded at first if none of them is chosen. */
export function ParentCategorySelectionItem({
  parentCategory,
  selectedFilterOptionList,
  onChange,
}: ParentCategorySelectionItemProps) {
  const names = parentCategory.childCategoryList.map(child => child.rewardCategoryName)
  const [isOpen, setIsOpen] = useState(selectedFilterOptionList.length > 0)
  if (names.length === 0) return null

  const isAllChosen = names.every(name => selectedFilterOptionList.includes(name))
  return (
    <FoldingSection
      title={parentCategory.rewardCategoryName}
      isOpen={isOpen}
      onToggle={() => setIsOpen(!isOpen)}
    >
      <View style={styles.children}>
        <CategoryRow
          name={i18n.t('txt_all')}
          isTicked={isAllChosen}
          onPress={() => onChange(isAllChosen ? [] : names)}
        />
        {names.map((name, index) => (
          <CategoryRow
            key={index}
            name={name}
            isTicked={selectedFilterOptionList.includes(name)}
            onPress={() => onChange(toggleItem(selectedFilterOptionList, name))}
          />
        ))}
      </View>
    </FoldingSection>
  )
}

const styles = StyleSheet.create({ children: { paddingLeft: 16 } })
