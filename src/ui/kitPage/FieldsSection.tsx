import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { ActionSheetPicker } from '@/ui/display/ActionSheetPicker'
import { RadioButton, Switch, TickBox } from '@/ui/display/Choice'
import { Stepper } from '@/ui/display/Stepper'
import { TextField } from '@/ui/display/TextField'
import { KitCaption, KitSection } from './KitSection'

export function FieldsSection() {
  const [phone, setPhone] = useState('')
  const [region, setRegion] = useState('')
  return (
    <KitSection title="Text fields" note="45 high">
      <TextField
        placeholder={i18n.t('txt_registered_mobile_number')}
        value={phone}
        onChangeText={setPhone}
        inputMode="tel"
      />
      <TextField label={i18n.t('txt_registered_mobile_number')} defaultValue="91234567" />
      <TextField
        label={i18n.t('txt_registered_mobile_number')}
        defaultValue="912345"
        error={i18n.t('txt_enter_valid_number')}
      />
      <View style={styles.row}>
        <TextField label={i18n.t('txt_member_id')} value="80426173" isLocked style={styles.cell} />
        <ActionSheetPicker
          selectedValue={region}
          onValueChange={setRegion}
          prompt={i18n.t('txt_residential_region')}
          placeHolder={i18n.t('txt_please_select')}
          style={styles.cell}
        >
          <ActionSheetPicker.Item label={i18n.t('txt_hongkong_island')} value="island" />
          <ActionSheetPicker.Item label={i18n.t('txt_kowloon')} value="kowloon" />
          <ActionSheetPicker.Item label={i18n.t('txt_new_territories')} value="territories" />
        </ActionSheetPicker>
      </View>
      <KitCaption>Empty, filled, with an error, locked, picker</KitCaption>
      <Choices />
    </KitSection>
  )
}

function Choices() {
  const [isTicked, setIsTicked] = useState(true)
  const [isEnglish, setIsEnglish] = useState(true)
  const [isOn, setIsOn] = useState(true)
  const [count, setCount] = useState(1)
  return (
    <>
      <TickBox
        label={i18n.t('txt_dont_show_again')}
        isOn={isTicked}
        onPress={() => setIsTicked(!isTicked)}
      />
      <View style={[styles.row, styles.apart]} role="radiogroup">
        <RadioButton
          label={i18n.t('txt_latest_date')}
          isOn={isEnglish}
          onPress={() => setIsEnglish(true)}
        />
        <RadioButton
          label={i18n.t('txt_end_date')}
          isOn={!isEnglish}
          onPress={() => setIsEnglish(false)}
        />
      </View>
      <View style={[styles.row, styles.spread]}>
        <Switch
          label={i18n.t('appSettings_notification')}
          isOn={isOn}
          onPress={() => setIsOn(!isOn)}
        />
        <Switch label={i18n.t('appSettings_notification')} isOn={false} isDisabled />
        <Stepper label={i18n.t('txt_quantity')} value={count} min={1} max={9} onChange={setCount} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  cell: { flex: 1 },
  apart: { columnGap: 28 },
  spread: { alignItems: 'center', justifyContent: 'space-between' },
})
