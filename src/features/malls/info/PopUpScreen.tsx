import type { ReactNode } from 'react'
import { Platform, ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { openLink } from '@/core/links/openLink'
import type { ScreenProps } from '@/core/navigation'
import { AppText } from '@/ui/display/AppText'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'

declare module '@/core/navigation' {
  interface RouteParams {
    PopUp: { phoneNumbers: string[] }
  }
}

/** With this scheme, an iPhone asks before the call, and returns to the app after it. */
const scheme = Platform.OS === 'ios' ? 'telprompt:' : 'tel:'

export function PopUpScreen({ route, navigation }: ScreenProps<'PopUp'>) {
  return (
    <View style={styles.veil}>
      <View style={styles.box}>
        <AppText look="groupLabel" role="heading" style={styles.title}>
          {i18n.t('txt_dial_which_number')}
        </AppText>
        <ScrollView style={styles.numbers}>
          {route.params.phoneNumbers.map(number => (
            <Row key={number} onPress={() => void openLink(scheme + number)}>
              <AppText look="button" weight="regular" style={styles.number}>
                {number}
              </AppText>
            </Row>
          ))}
        </ScrollView>
        <Row onPress={() => navigation.goBack()}>
          <AppText look="field">{i18n.t('txt_cancel')}</AppText>
        </Row>
      </View>
    </View>
  )
}

function Row({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  return (
    <Touchable onPress={onPress} style={styles.row} heldStyle={styles.held}>
      {children}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  box: {
    width: '80%',
    maxHeight: '85%',
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.surface,
  },
  title: { paddingVertical: 14, textAlign: 'center' },
  numbers: { flexGrow: 0 },
  row: {
    ...innerFocusRing,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 0.5,
    borderColor: '#666666',
  },
  held: { backgroundColor: colors.tint },
  number: { color: colors.goldText },
})
