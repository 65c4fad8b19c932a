import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { NavigationService } from '@/core/navigation'
import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { crashReports } from '@/core/reports/crashReports'
import {
  findRegion,
  hasNoCities,
  type RegionIds,
  type RegionNode,
} from '@/features/account/region/regionTree'
import { ActionSheetPicker } from '@/ui/fields/ActionSheetPicker'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { PickerField } from '@/ui/fields/PickerField'
import { FieldError } from '@/ui/fields/TextField'

type RegionFieldsProps = {
  countries: RegionNode[]
  chosen: RegionIds
  onChange: (chosen: RegionIds) => void
  addressError?: string
  districtError?: string
}

export function RegionFields(props: RegionFieldsProps) {
  const { countries, chosen, onChange, addressError, districtError } = props
  const region = findRegion(countries, chosen)
  const { country, city, district, subDistrict } = region
  const place = subDistrict ?? district ?? city

  const unlistedCountry = !country && chosen.country
  useEffect(() => {
    if (!unlistedCountry) return
    crashReports.log(`Country not in list: ${unlistedCountry}`)
    crashReports.recordError(crashReportErrorIds.COUNTRY_NOT_IN_LIST_ERROR, String(unlistedCountry))
  }, [unlistedCountry])

  const choosePlace = () =>
    NavigationService.navigate('CitySelection', {
      data: country?.children ?? [],
      selectedCallback: (cityId, districtId, subDistrictId) =>
        onChange({ ...chosen, city: cityId, district: districtId, subDistrict: subDistrictId }),
      selectedDataIds: chosen,
    })

  return (
    <View>
      <View style={styles.levels}>
        <FieldGroup label={i18n.t('txt_residential_region')}>
          <ActionSheetPicker
            prompt={i18n.t('txt_residential_region')}
            placeHolder={i18n.t('txt_please_select')}
            selectedValue={country?.masterDataId}
            onValueChange={id => {
              if (id !== country?.masterDataId) onChange({ country: id })
            }}
            isWrong={!country && Boolean(addressError)}
          >
            {countries.map(({ masterDataId, name }) => (
              <ActionSheetPicker.Item key={masterDataId} value={masterDataId} label={name} />
            ))}
          </ActionSheetPicker>
        </FieldGroup>
        {country && (
          <FieldGroup label={i18n.t('txt_residential_subdistrict')}>
            <PickerField
              isPage
              label={i18n.t('txt_residential_subdistrict')}
              text={hasNoCities(region) ? i18n.t('txt_select_address_na') : place?.name}
              placeHolder={i18n.t('txt_please_select')}
              onPress={choosePlace}
              isDisabled={hasNoCities(region)}
              isWrong={Boolean(addressError || districtError)}
            />
          </FieldGroup>
        )}
      </View>
      <FieldError text={districtError} />
      <FieldError text={addressError} />
    </View>
  )
}

const styles = StyleSheet.create({ levels: { gap: 24 } })
