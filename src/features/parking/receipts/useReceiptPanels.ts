import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ScreenProps } from '@/core/navigation'
import { logFailure } from '@/core/reports/reportFailure'
import { answered } from '@/core/runWorkers'
import { getUserLogin } from '@/core/session/session'
import { useAppDispatch } from '@/core/state'
import { usePickers } from '@/features/receipts/capture/usePickers'
import {
  createReceiptItemKey,
  PARKING_RECEIPT_IMAGE_ITEM_KEY,
  panelKeys,
  type ReceiptPictureKey,
} from '@/features/receipts/receiptMemory/receiptKeys'
import { UploadImageHelper } from '@/features/receipts/upload/uploadImageHelper'
import { parkingReceiptUploadActions } from './parkingReceiptUploadActions'
import { emptyReceipt, type ReceiptPanel } from './receiptPanel'

type Options = {
  initial?: readonly Partial<ReceiptPanel>[]
  capturedImage?: string | null
  /** Called after the service has accepted or refused a picture. */
  onUploaded: () => void
}

/** The receipts in the form. Their pictures are uploaded as soon as they are chosen. */
export function useReceiptPanels({ initial = [], capturedImage, onUploaded }: Options) {
  const navigation = useNavigation<ScreenProps<'ParkingReceiptUpload'>['navigation']>()
  const dispatch = useAppDispatch()
  const [panels, setPanels] = useState<readonly ReceiptPanel[]>(() =>
    panelKeys.map((_, place) => ({ ...emptyReceipt, isExpanded: place === 0, ...initial[place] })),
  )
  const pending = useRef<{ place: number; item: ReceiptPictureKey }>(undefined)
  const { openCamera, openGallery } = usePickers({
    backToRoute: 'ParkingReceiptUpload',
    cameraRoute: 'Camera',
  })

  const change = (place: number, changes: Partial<ReceiptPanel>) =>
    setPanels(shown => shown.map((panel, at) => (at === place ? { ...panel, ...changes } : panel)))

  function pickPhoto(place: number, item: ReceiptPictureKey, source: 'gallery' | 'camera') {
    pending.current = { place, item }
    void (source === 'camera' ? openCamera() : openGallery())
  }

  async function takePhoto(photo: string) {
    if (!pending.current) return
    const { place, item } = pending.current
    pending.current = undefined
    const { uri } = await UploadImageHelper.convertToSupportedUploadImage(photo)
    const token = (await getUserLogin()) ?? ''
    const isReceipt = item === PARKING_RECEIPT_IMAGE_ITEM_KEY
    // Done together with the request, which removes the previous upload.
    change(place, { [isReceipt ? 'selectedReceiptImage' : 'selectedPaymentSlipImage']: uri })
    const imageKey = createReceiptItemKey(panelKeys[place]!, item)
    await answered(
      dispatch(parkingReceiptUploadActions.uploadReceiptImage({ token, uri, imageKey })),
    )
    onUploaded()
  }

  const follow = useEffectEvent((photo: string) => {
    navigation.setParams({ capturedImage: null })
    takePhoto(photo).catch(logFailure('The picture of a receipt cannot be used'))
  })
  useEffect(() => {
    if (capturedImage) follow(capturedImage)
  }, [capturedImage])

  return {
    panels,
    change,
    pickPhoto,
    /** Empties the receipts, but leaves them folded or unfolded. */
    reset: () => setPanels(shown => shown.map(panel => ({ ...panel, ...emptyReceipt }))),
  }
}
