import { briefly } from '@/core/briefly'
import type { RecognisedReceipt } from '@/core/member/memberReplies'
import { answered } from '@/core/runWorkers'
import { store } from '@/core/state'
import { receiptUploadActions, recognitionResult } from './receiptUploadActions'

const STEP = 1000
const STEPS = 10

/** Takes some seconds. Null if nothing was recognised, or if the result is no longer needed. */
export async function readReceipt(
  ocrId: string | number,
  isAwaited: () => boolean,
): Promise<RecognisedReceipt | null> {
  let content: RecognisedReceipt | null = {}
  let fail = () => {}
  const failure = new Promise<true>(resolve => (fail = () => resolve(true)))
  async function ask() {
    const answer = await answered(store.dispatch(receiptUploadActions.fetchGetOCRResult(ocrId)))
    if (recognitionResult.loaded.match(answer)) content = answer.payload.content
    else if (answer) fail()
  }

  void ask()
  for (let step = 0; step < STEPS && isAwaited(); step++) {
    if (await briefly(failure, STEP)) return null
    if (!content || content.ocrId) return isAwaited() ? content : null
    void ask()
  }
  return null
}
