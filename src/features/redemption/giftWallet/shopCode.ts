import { crashReportErrorIds } from '@/core/reports/crashReportErrorIds'
import { crashReports } from '@/core/reports/crashReports'
import { findLogin } from '@/core/session/session'

/** If the shop's code or the member's login is missing, that is reported, and the result is undefined. */
export async function readShopCode({ qrCodeValue: shopPassword }: { qrCodeValue: string }) {
  const loginToken = await findLogin()
  if (shopPassword && loginToken) return { shopPassword, loginToken }
  // Both values are secret, so the report only says whether they exist.
  const report = `code: ${Boolean(shopPassword)}, token: ${Boolean(loginToken)}`
  crashReports.recordError(crashReportErrorIds.SCAN_QR_CODE_MY_REWARD_ERROR, report)
  return undefined
}
