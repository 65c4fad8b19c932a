import { showPermissionError } from '@/core/requests/networkAlerts'
import { NotificationService } from './notificationService'

/** Asks for permission if necessary, and shows a hint if it was refused. */
export async function isPushPermitted(): Promise<boolean> {
  const { hasPermission, requestPermission } = NotificationService
  if ((await hasPermission()) || (await requestPermission())) return true
  showPermissionError('Notification')
  return false
}
