import { createChannel } from './channel'
import type * as phone from './systemAlert'

const alerts = createChannel<phone.SystemAlert>()
let removePresenter = () => {}

export const showSystemAlert: typeof phone.showSystemAlert = alert => {
  const buttons = alert.buttons.length > 0 ? alert.buttons : [{ text: 'OK' }]
  alerts.send({ ...alert, buttons })
}

/** Alerts shown while there is no presenter wait for the next one. */
export const setAlertPresenter: typeof phone.setAlertPresenter = present => {
  removePresenter()
  removePresenter = present ? alerts.subscribe(present) : () => {}
}
