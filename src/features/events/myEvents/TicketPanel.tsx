import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { QrCode } from '@/ui/codes/QrCode'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { LiveText } from '@/ui/display/LiveRegion'
import { Touchable } from '@/ui/display/Touchable'
import { ImageCarousel, type ImageCarouselHandle } from '@/ui/pictures/ImageCarousel'
import { DarkPictureGround } from '@/ui/pictures/PictureGround'
import { centredText, colors, radii } from '@/ui/theme'
import { panelGround } from './panelGround'

type TicketPanelProps = {
  /** One for each person. */
  codes: string[]
  onShare: () => void
  /** Hides the button while a picture of the panel is taken. */
  isShareHidden: boolean
}

export function TicketPanel({ codes, onShare, isShareHidden }: TicketPanelProps) {
  const carousel = useRef<ImageCarouselHandle>(null)
  const [shown, setShown] = useState(0)
  const ticketName = (index: number) => i18n.t('txt_event_phase_2_ticket_no', { no: index + 1 })
  return (
    <DarkPictureGround source={panelGround} style={styles.panel}>
      <AppText look="groupLabel" style={styles.title}>
        {i18n.t('txt_event_phase_2_title')}
      </AppText>
      <ImageCarousel
        ref={carousel}
        data={codes}
        loops={false}
        autoplay={false}
        onSnapToItem={setShown}
        hasDots={false}
        renderItem={({ item }) => (
          <View style={styles.paper}>
            <QrCode value={item} />
          </View>
        )}
      />
      <LiveText look="itemHeading" style={styles.number}>
        {ticketName(shown)}
      </LiveText>
      <Button
        icon="share"
        label={i18n.t('txt_event_phase_2_share_qr')}
        onPress={onShare}
        isDisabled={isShareHidden}
        style={[styles.share, isShareHidden && styles.hidden]}
      />
      <View style={styles.dots} role="tablist">
        {codes.map((code, index) => (
          <Touchable
            key={code}
            role="tab"
            label={ticketName(index)}
            aria-selected={index === shown}
            onPress={() => carousel.current?.resetIndex(index)}
            style={styles.dotTarget}
          >
            <View style={[styles.dot, index === shown && styles.shownDot]} />
          </Touchable>
        ))}
      </View>
    </DarkPictureGround>
  )
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingTop: 24, paddingBottom: 12 },
  title: { ...centredText, marginBottom: 20, paddingHorizontal: 44, color: colors.surface },
  // With a narrower margin on the dark ground, scanners would only find the code from close by.
  paper: {
    alignSelf: 'center',
    padding: 20,
    borderRadius: radii.field,
    backgroundColor: '#FFFFFF',
  },
  number: { marginVertical: 14, fontSize: 20, lineHeight: 28, color: colors.surface },
  share: { minWidth: 280 },
  hidden: { opacity: 0 },
  dots: { flexDirection: 'row', marginTop: 4 },
  dotTarget: { height: 44, justifyContent: 'center', paddingHorizontal: 4 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.gold },
  shownDot: { backgroundColor: colors.surface },
})
