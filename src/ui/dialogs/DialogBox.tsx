import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { CloseButton, IconButton } from '@/ui/display/Button'
import { useTopInset } from '@/ui/display/insets'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { centredText, colors, radii } from '@/ui/theme'
import { dialogQueue, type Dialog, type DialogButton } from './dialogQueue'

export function DialogBox({ dialog }: { dialog: Dialog }) {
  const { title, content, renderCustomContent, styles: custom, darkHeader, inColumn } = dialog
  return (
    <View style={[styles.backdrop, darkHeader && styles.darkBackdrop]}>
      {darkHeader && <DarkHeader dialog={dialog} header={darkHeader} />}
      <View style={styles.box}>
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={[styles.message, custom?.contentBoxStyle]}
        >
          {title !== '' && (
            <AppText look="groupLabel" role="heading" style={[styles.title, custom?.titleStyle]}>
              {title}
            </AppText>
          )}
          {renderCustomContent?.() ?? (
            <AppText
              look="field"
              style={[styles.content, i18n.locale === 'en' && styles.latin, custom?.contentStyle]}
            >
              {content}
            </AppText>
          )}
        </ScrollView>
        <View style={!inColumn && styles.row}>
          {dialog.buttons.map((button, index) => (
            <AnswerButton
              key={index}
              dialog={dialog}
              button={button}
              isFirst={index === 0}
              isLast={index === dialog.buttons.length - 1}
            />
          ))}
        </View>
      </View>
    </View>
  )
}

type AnswerButtonProps = { dialog: Dialog; button: DialogButton; isFirst: boolean; isLast: boolean }

function AnswerButton({ dialog, button, isFirst, isLast }: AnswerButtonProps) {
  const [isHeld, setIsHeld] = useState(false)
  return (
    <Touchable
      onPress={() => dialogQueue.answer(dialog, button.answer)}
      onPressIn={() => setIsHeld(true)}
      onPressOut={() => setIsHeld(false)}
      style={[
        styles.button,
        !dialog.inColumn && styles.half,
        !dialog.inColumn && !isFirst && styles.lineBefore,
        (dialog.inColumn ? isLast : isFirst) && styles.leftCorner,
        isLast && styles.rightCorner,
      ]}
      heldStyle={!dialog.darkHeader && styles.held}
    >
      <AppText
        look="rowTitle"
        style={[
          styles.label,
          styles[button.role],
          button.style,
          isHeld && dialog.darkHeader && styles.heldDarkLabel,
        ]}
      >
        {button.label}
      </AppText>
    </Touchable>
  )
}

type DarkHeaderProps = { dialog: Dialog; header: NonNullable<Dialog['darkHeader']> }

/** Covers the page's own header. */
function DarkHeader({ dialog, header: { onBack, onClose } }: DarkHeaderProps) {
  const top = useTopInset()
  return (
    <View style={[styles.header, { height: top + HEADER_HEIGHT, paddingTop: top }]}>
      {onBack && (
        <>
          <IconButton
            icon="back"
            label={controlLabel('back')}
            color={colors.surface}
            onPress={() => dialogQueue.answer(dialog, onBack)}
          />
          <AppText look="field" role="heading" style={styles.headerTitle}>
            {i18n.t('txt_receipt_scan_shop_ticket')}
          </AppText>
        </>
      )}
      {onClose && (
        <CloseButton color={colors.surface} onPress={() => dialogQueue.answer(dialog, onClose)} />
      )}
    </View>
  )
}

const HEADER_HEIGHT = 53

const hairline = { borderColor: '#666666' }

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  darkBackdrop: { backgroundColor: 'rgba(0, 0, 0, 0.9)' },
  box: {
    width: '80%',
    maxWidth: 420,
    maxHeight: '85%',
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.surface,
  },
  scroll: { flexGrow: 0 },
  message: { paddingHorizontal: 20, paddingVertical: 24, gap: 8 },
  title: { fontSize: 16, color: '#000000', textAlign: 'center' },
  content: { ...centredText, color: '#000000' },
  latin: { lineHeight: 18 },
  row: { flexDirection: 'row' },
  button: {
    ...hairline,
    ...innerFocusRing,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderTopWidth: 0.5,
    backgroundColor: colors.surface,
  },
  half: { flex: 1 },
  lineBefore: { borderLeftWidth: 0.5 },
  // Round the corners here too, as the keyboard's focus ring follows them.
  leftCorner: { borderBottomLeftRadius: radii.card },
  rightCorner: { borderBottomRightRadius: radii.card },
  held: { backgroundColor: colors.tint },
  label: { lineHeight: 26, textAlign: 'center' },
  forward: { fontSize: 18, color: colors.goldText },
  back: { fontSize: 16, color: '#000000' },
  option: { fontSize: 20, color: colors.goldText },
  heldDarkLabel: { color: '#000000' },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    // The colour of the backdrop over a white page.
    backgroundColor: '#191918',
  },
  headerTitle: { flex: 1, fontSize: 20, color: colors.surface, textAlign: 'center' },
})
