import { showPermissionError } from '@/core/requests/networkAlerts'
import { NotificationService } from './notificationService'

/** Whether the phone may show messages. Asks for it where it has to, and tells whoever has refused. */
export async function isPushPermitted(): Promise<boolean> {
  const { hasPermission, requestPermission } = NotificationService
  if ((await hasPermission()) || (await requestPermission())) return true
  showPermissionError('Notification')
  return false
}
