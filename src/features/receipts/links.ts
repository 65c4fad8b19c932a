import type { LinkHandler } from '@/core/links/linkHandler'
import { findMemberPage } from '@/core/session/handleLoginRequire'

export const receiptLinks: Record<string, LinkHandler> = {
  uploadreceipt: () => findMemberPage('Receipt'),
}
