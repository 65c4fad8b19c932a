import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'
import { KitCaption, KitFrame, KitSection } from './KitSection'

export function MallPickerSection() {
  return (
    <KitSection title="Mall picker" note="44 high">
      <KitFrame>
        <MallPickerHeader customMenuTextKey="txt_want_to_go" />
      </KitFrame>
      <KitCaption>As on the home page; it warns of malls outside the programme</KitCaption>
      <KitFrame>
        <MallPickerHeader onPressLeftNav={() => () => undefined} hideNonParticipatingMallName />
      </KitFrame>
      <KitCaption>As on a feature's page: a way back, and near-by malls in the sheet</KitCaption>
    </KitSection>
  )
}
