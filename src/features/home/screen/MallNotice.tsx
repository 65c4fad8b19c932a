import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { appWideState } from '@/core/appWideState'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { ErrorStrip } from '@/ui/display/NoticeStrip'
import { radii } from '@/ui/theme'

/** Says under the mall's campaign that the programme does not count there, until it is closed. */
export function MallNotice({ isStrip }: { isStrip: boolean }) {
  const { headerMenuItems, menuIndex } = useAppSelector(state => state.details)
  const [isAllowed, setIsAllowed] = useState(appWideState.isNonParticipatingMallNameViewVisible)
  const mall = menuIndex > 0 ? headerMenuItems[menuIndex] : undefined
  const isOutsideProgramme = mall && 'isParticipatingMall' in mall && !mall.isParticipatingMall
  if (!isOutsideProgramme || !isAllowed) return null

  const close = () => {
    appWideState.isNonParticipatingMallNameViewVisible = false
    setIsAllowed(false)
  }
  return (
    <View style={!isStrip && styles.pill}>
      <ErrorStrip text={i18n.t('txt_non_participating_mall')} onClose={close} />
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    overflow: 'hidden',
    alignSelf: 'center',
    width: '90%',
    marginTop: 20,
    borderRadius: radii.card,
  },
})
