import { useEffect, useSyncExternalStore } from 'react'
import { setAlertPresenter } from '@/platform/systemAlert'
import { DialogBox } from './DialogBox'
import { dialogQueue } from './dialogQueue'
import { presentSystemAlert } from './dialogs'
import { DialogWindow } from './DialogWindow'

/** Shows the app's dialogs above everything else. There is only one in the app. */
export function DialogHost() {
  const { dialog, isOpen } = useSyncExternalStore(dialogQueue.subscribe, dialogQueue.getShown)
  useEffect(() => {
    setAlertPresenter(presentSystemAlert)
    return () => setAlertPresenter(null)
  }, [])

  function handleEscape() {
    if (dialog?.escape) dialogQueue.answer(dialog, dialog.escape)
  }

  const name = dialog?.title || (typeof dialog?.content === 'string' ? dialog.content : undefined)
  return (
    <DialogWindow
      isOpen={isOpen}
      label={name}
      onEscape={handleEscape}
      onBack={dialog?.isLeftByBack ? handleEscape : undefined}
    >
      {dialog && <DialogBox dialog={dialog} />}
    </DialogWindow>
  )
}
