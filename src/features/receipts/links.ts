import type { LinkHandler } from '@/core/links/linkHandler'
import { handleLoginRequire } from '@/core/session/handleLoginRequire'

export const receiptLinks: Record<string, LinkHandler> = {
  uploadreceipt: () => handleLoginRequire('Receipt'),
}
