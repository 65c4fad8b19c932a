import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { strayTaps } from '@/platform/strayTaps'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import type { IconName } from '@/ui/display/iconPaths'
import { Touchable } from '@/ui/display/Touchable'
import { SearchField } from '@/ui/fields/SearchField'
import { colors, radii } from '@/ui/theme'

type SearchBarProps = {
  textInputPlaceHolder: string
  /** Takes the text when it is submitted, when editing ends, and when the field is emptied. */
  handleTextInputOnSubmit: (text: string) => void
  /** Stands between the field and the last button. */
  customSearchBarRightButtonList?: ReactNode
  searchBarTopRightButtonIcon: IconName
  searchBarTopRightButtonIconLabel: string
  handleSearchBarTopRightButtonOnClick: () => void
}

/** What to look for in the catalogue, and the buttons beside it, which make room while one types. */
export function SearchBar({
  textInputPlaceHolder,
  handleTextInputOnSubmit,
  customSearchBarRightButtonList,
  searchBarTopRightButtonIcon,
  searchBarTopRightButtonIconLabel,
  handleSearchBarTopRightButtonOnClick,
}: SearchBarProps) {
  const [text, setText] = useState('')
  const [isTyping, setIsTyping] = useState(false)
  const field = useRef<TextInput>(null)
  const submit = () => handleTextInputOnSubmit(text)

  function endTyping() {
    // The cross has emptied the field, and given it the focus back.
    if (field.current?.isFocused()) return
    setIsTyping(false)
    submit()
  }

  return (
    <View style={styles.bar}>
      <SearchField
        ref={field}
        value={text}
        onChangeText={setText}
        onClear={() => handleTextInputOnSubmit('')}
        onSubmitEditing={submit}
        onFocus={() => setIsTyping(true)}
        // The tap that ends the typing may be on something that will not be found.
        onBlur={() => strayTaps.afterTap(endTyping)}
        placeholder={textInputPlaceHolder}
        isIconFirst
        style={styles.field}
      />
      {!isTyping && (
        <>
          {customSearchBarRightButtonList}
          <Touchable onPress={handleSearchBarTopRightButtonOnClick} style={styles.button}>
            <Icon name={searchBarTopRightButtonIcon} size={20} />
            <AppText look="body" style={styles.label}>
              {searchBarTopRightButtonIconLabel}
            </AppText>
          </Touchable>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 8,
    paddingVertical: 12,
  },
  field: { flex: 1 },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: radii.field,
  },
  label: { color: colors.ink },
})
