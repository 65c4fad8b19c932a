import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useAppSelector } from '@/core/state'
import { InvoiceAmountInput } from '@/features/receipts/pieces/InvoiceAmountInput'
import {
  createReceiptItemKey,
  PARKING_RECEIPT_IMAGE_ITEM_KEY,
  PARKING_RECEIPT_PAYMENT_SLIP_ITEM_KEY,
  type ReceiptPanelKey,
  type ReceiptPictureKey,
} from '@/features/receipts/receiptMemory/receiptKeys'
import { receiptPictures } from '@/features/receipts/upload/receiptPictures'
import { FoldingSection } from '@/ui/display/FoldingSection'
import { FieldGroup } from '@/ui/fields/FieldGroup'
import { PickerField } from '@/ui/fields/PickerField'
import { FieldError } from '@/ui/fields/TextField'
import { ReceiptImageThumbnail } from './ReceiptImageThumbnail'
import type { ReceiptPanel, ReceiptPanelErrors } from './receiptPanel'

type ParkingReceiptPanelProps = {
  caption: string
  panelKey: ReceiptPanelKey
  panel: ReceiptPanel
  errors: ReceiptPanelErrors
  shopName?: string
  onChange: (changes: Partial<ReceiptPanel>) => void
  onSelectShop: () => void
  onExplainAmount: () => void
  onEnlarge: (uri: string) => void
  onPickPhoto: (item: ReceiptPictureKey, source: 'gallery' | 'camera') => void
}

export function ParkingReceiptPanel({
  caption,
  panelKey,
  panel,
  errors,
  shopName,
  onChange,
  onSelectShop,
  onExplainAmount,
  onEnlarge,
  onPickPhoto,
}: ParkingReceiptPanelProps) {
  const { imageErrorData, imageUploadingSate } = useAppSelector(
    state => state.ParkingReceiptImageUpload,
  )
  const samples = receiptPictures[i18n.locale]
  const photos = [
    {
      item: PARKING_RECEIPT_IMAGE_ITEM_KEY,
      photo: panel.selectedReceiptImage,
      caption: i18n.t('txt_merchants_printed_receipt'),
      sample: samples.receipt,
      error: errors.imageUploadErrorText,
      uploadError: i18n.t('txt_receipt_image_error'),
    },
    {
      item: PARKING_RECEIPT_PAYMENT_SLIP_ITEM_KEY,
      photo: panel.selectedPaymentSlipImage,
      caption: i18n.t('txt_electronic_payment_slip'),
      sample: samples.slip,
      error: errors.imageUploadErrorPaymentSlipText,
      uploadError: i18n.t('txt_epayslip_image_error'),
    },
  ] as const
  const photoErrors = photos.flatMap(({ item, photo, error, uploadError }) => {
    // The error may belong to another picture from an earlier visit.
    const isRefused = photo && imageErrorData[createReceiptItemKey(panelKey, item)]
    return error ?? (isRefused ? uploadError : [])
  })

  return (
    <FoldingSection
      title={caption}
      isOpen={panel.isExpanded}
      onToggle={() => onChange({ isExpanded: !panel.isExpanded })}
    >
      <View style={styles.fields}>
        <FieldGroup
          label={i18n.t('txt_select_shop')}
          error={errors.pickerShopErrorText ?? undefined}
        >
          <PickerField
            label={i18n.t('txt_select_shop')}
            text={shopName}
            placeHolder={i18n.t('txt_select_shop')}
            onPress={onSelectShop}
            isWrong={Boolean(errors.pickerShopErrorText)}
          />
        </FieldGroup>
        <InvoiceAmountInput
          value={panel.invoiceAmountText}
          onChangeText={invoiceAmountText => onChange({ invoiceAmountText })}
          error={errors.invoiceAmountErrorText ?? undefined}
          onExplain={onExplainAmount}
        />
        <View>
          <View style={styles.photos}>
            {photos.map(({ item, photo, caption: name, sample }) => (
              <ReceiptImageThumbnail
                key={item}
                caption={name}
                photo={photo}
                sample={sample}
                isUploading={imageUploadingSate[createReceiptItemKey(panelKey, item)] === true}
                onEnlarge={onEnlarge}
                onPickFrom={source => onPickPhoto(item, source)}
              />
            ))}
          </View>
          {photoErrors.map(error => (
            <FieldError key={error} text={error} />
          ))}
        </View>
      </View>
    </FoldingSection>
  )
}

const styles = StyleSheet.create({
  fields: { gap: 24, paddingHorizontal: 20, paddingVertical: 20 },
  photos: { flexDirection: 'row', gap: 12 },
})
