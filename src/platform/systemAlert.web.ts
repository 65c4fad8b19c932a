import { createChannel } from './channel'
import type * as phone from './systemAlert'

const alerts = createChannel<phone.SystemAlert>()
let removePresenter = () => {}

export const showSystemAlert: typeof phone.showSystemAlert = alert => {
  const buttons = alert.buttons.length > 0 ? alert.buttons : [{ text: 'OK' }]
  alerts.send({ ...alert, buttons })
}

/** Alerts wait while there is no presenter. */
export const setAlertPresenter: typeof phone.setAlertPresenter = present => {
  removePresenter()
  removePresenter = present ? alerts.subscribe(present) : () => {}
}
