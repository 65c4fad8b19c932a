import { useEffect, useSyncExternalStore } from 'react'
import { Modal, Platform } from 'react-native'
import { setAlertPresenter } from '@/platform/systemAlert'
import { DialogBox } from './DialogBox'
import { dialogQueue } from './dialogQueue'
import { presentSystemAlert } from './dialogs'

/** Shows the app's dialogs, above everything else. The app has one of these. */
export function DialogHost() {
  const { dialog, isOpen } = useSyncExternalStore(dialogQueue.subscribe, dialogQueue.getShown)
  useEffect(() => {
    setAlertPresenter(presentSystemAlert)
    return () => setAlertPresenter(null)
  }, [])

  function handleEscape() {
    // The back key of a phone is no answer; the Escape key of a keyboard is.
    if (Platform.OS === 'web' && dialog?.escape) dialogQueue.answer(dialog, dialog.escape)
  }

  const name = dialog?.title || (typeof dialog?.content === 'string' ? dialog.content : undefined)
  return (
    <Modal
      visible={isOpen}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={handleEscape}
      aria-label={name}
    >
      {dialog && <DialogBox dialog={dialog} />}
    </Modal>
  )
}
