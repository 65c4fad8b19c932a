import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'
import { CheckBoxRow } from '@/ui/fields/CheckBoxRow'
import { RadioButton, Switch, TickBox } from '@/ui/fields/Choice'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { PickerField } from '@/ui/fields/PickerField'
import { QuantityStepper } from '@/ui/fields/QuantityStepper'
import { SearchField } from '@/ui/fields/SearchField'
import { Stepper } from '@/ui/fields/Stepper'
import { TextField } from '@/ui/fields/TextField'
import { KitPiece, KitSection } from './KitSection'

export function FieldsSection() {
  const [phone, setPhone] = useState('')
  const [region, setRegion] = useState('')
  const [words, setWords] = useState({ list: '', rewards: 'Tea', form: '' })
  return (
    <KitSection title="Text fields" note="45 high">
      <KitPiece
        name="TextField"
        note="empty, filled, with a FieldError, locked"
        style={styles.fields}
      >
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
        <TextField label={i18n.t('txt_member_id')} value="80426173" isLocked />
      </KitPiece>
      <KitPiece
        name="SearchField"
        note="in lists, beside other controls, in forms"
        style={styles.fields}
      >
        <SearchField
          value={words.list}
          onChangeText={list => setWords({ ...words, list })}
          placeholder={i18n.t('txt_search_find_a_shop')}
        />
        <SearchField
          isIconFirst
          value={words.rewards}
          onChangeText={rewards => setWords({ ...words, rewards })}
          placeholder={i18n.t('txt_point_cash_search_box_placeholder')}
        />
        <SearchField
          isLight
          value={words.form}
          onChangeText={form => setWords({ ...words, form })}
          placeholder={i18n.t('txt_search_find_a_location')}
        />
      </KitPiece>
      <KitPiece name="ActionSheetPicker">
        <ActionSheetPicker
          selectedValue={region}
          onValueChange={setRegion}
          prompt={i18n.t('txt_residential_region')}
          placeHolder={i18n.t('txt_please_select')}
        >
          <ActionSheetPicker.Item label={i18n.t('txt_hongkong_island')} value="island" />
          <ActionSheetPicker.Item label={i18n.t('txt_kowloon')} value="kowloon" />
          <ActionSheetPicker.Item label={i18n.t('txt_new_territories')} value="territories" />
        </ActionSheetPicker>
      </KitPiece>
      <KitPiece name="PickerField" note="leads to a page of choices" style={styles.fields}>
        <PickerField isPage placeHolder={i18n.t('txt_please_select')} />
        <PickerField isPage text={i18n.t('txt_select_address_na')} isDisabled />
      </KitPiece>
      <KitPiece name="FieldGroup" note="one label and one message for its fields">
        <FieldGroup label={i18n.t('txt_name_eng')} error={i18n.t('txt_please_input_eng_name')}>
          <TextField placeholder={i18n.t('txt_last_name')} isWrong />
          <TextField placeholder={i18n.t('txt_first_name')} isWrong />
        </FieldGroup>
      </KitPiece>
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
      <KitPiece name="TickBox">
        <TickBox
          label={i18n.t('txt_dont_show_again')}
          isOn={isTicked}
          onPress={() => setIsTicked(!isTicked)}
        />
      </KitPiece>
      <KitPiece name="CheckBoxRow" note="its words lead on, or are words alone">
        <CheckBoxRow
          label={i18n.t('txt_terms_conditions')}
          checked={isTicked}
          onChange={({ checked }) => setIsTicked(checked)}
        />
        <CheckBoxRow
          label={i18n.t('txt_default_e_payment_label')}
          checked={isTicked}
          onChange={({ checked }) => setIsTicked(checked)}
          disableLabelPress
        />
      </KitPiece>
      <KitPiece name="RadioButton">
        <View style={styles.row} role="radiogroup">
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
      </KitPiece>
      <View style={styles.row}>
        <KitPiece name="Switch" style={styles.row}>
          <Switch
            label={i18n.t('appSettings_notification')}
            isOn={isOn}
            onPress={() => setIsOn(!isOn)}
          />
          <Switch label={i18n.t('appSettings_notification')} isOn={false} isDisabled />
        </KitPiece>
        <KitPiece name="Stepper">
          <Stepper
            label={i18n.t('txt_quantity')}
            value={count}
            min={1}
            max={9}
            onChange={setCount}
          />
        </KitPiece>
        <KitPiece name="QuantityStepper" note="beside a price">
          <QuantityStepper
            title={i18n.t('txt_persons')}
            value={count}
            min={1}
            max={9}
            onIncrease={setCount}
            onDecrease={setCount}
          />
        </KitPiece>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  fields: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, columnGap: 28 },
})
