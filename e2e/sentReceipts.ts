import { signedHeaders } from '../backend/testClient'
import { type Call, expect } from './journey'

/** The login of the member who has used the app so far. */
export const findToken = (calls: Call[]) =>
  calls.flatMap(({ headers }) => headers['x-api-token'] ?? [])[0]!

/** Sends a receipt of today in, as the member's other phone does. */
export async function sendReceipt(url: string, token: string, amount: number) {
  const transactionDate = new Intl.DateTimeFormat('sv', { timeZone: 'Asia/Hong_Kong' }).format()
  const reply = await fetch(`${url}/member-api/eng/spending/receiptupload`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...signedHeaders(token) },
    body: JSON.stringify({
      mallId: 5,
      transactionDate,
      receiptList: [{ shop: { shopId: 5003 }, amount }],
    }),
  })
  expect(await reply.json()).toMatchObject({ status: 'S000' })
}
