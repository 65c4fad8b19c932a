import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'
import { KitPiece, KitSection } from './KitSection'

export function MallPickerSection() {
  return (
    <KitSection title="Mall picker" note="44 high">
      <KitPiece name="MallPickerHeader" note="on the home page; opens the MallSheet" isFramed>
        <MallPickerHeader customMenuTextKey="txt_want_to_go" />
      </KitPiece>
      <KitPiece
        name="MallPickerHeader"
        note="on a feature's page: a way back, and near-by malls in the sheet"
        isFramed
      >
        <MallPickerHeader onPressLeftNav={() => undefined} hideNonParticipatingMallName />
      </KitPiece>
    </KitSection>
  )
}
