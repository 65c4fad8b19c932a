import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { crashReports } from '@/core/reports/crashReports'
import { findLogin } from '@/core/session/session'

/** What a shop takes an e-coupon with; nothing, and a report, where the scan or the login brings none. */
export async function readShopCode({ qrCodeValue: shopPassword }: { qrCodeValue: string }) {
  const loginToken = await findLogin()
  if (shopPassword && loginToken) return { shopPassword, loginToken }
  // Reports leave the phone, and both of them are secrets.
  const report = `code: ${Boolean(shopPassword)}, token: ${Boolean(loginToken)}`
  crashReports.recordError(crashReportErrorIds.SCAN_QR_CODE_MY_REWARD_ERROR, report)
  return undefined
}
