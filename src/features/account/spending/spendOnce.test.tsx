import { StackActions } from '@react-navigation/native'
import { act, cleanup, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation'
import { startTestStore } from '@/core/testStore'
import { dialogQueue } from '@/ui/dialogs/dialogQueue'
import { Button } from '@/ui/display/Button'
import { renderScreen, settle } from '@/ui/renderScreen'
import { findWeChatNote, type SpendingNote, spendingNotes } from './spendingNotes'
import { compareRecords, type SpendingOrder, type SpendingOutcome, useSpending } from './spendOnce'

const send = jest.fn<Promise<object | undefined>, [memberId: string | number]>()
const findOutcome = jest.fn<Promise<SpendingOutcome>, [SpendingNote]>()
const readIds = jest.fn<Promise<string[]>, []>()

/** A thing that nobody has paid for yet, in each test. */
let order: SpendingOrder
let answers: unknown[]

beforeEach(() => {
  const id = `GG${Math.random()}`
  order = { kind: 'reward', id, findOutcome, readIds }
  answers = []
  for (const mock of [send, findOutcome, readIds]) mock.mockReset()
  readIds.mockResolvedValue(['R1'])
  send.mockResolvedValue(undefined)
})

// The last dialog takes its time to fade, and the next one waits for it.
afterEach(async () => {
  cleanup()
  while (dialogQueue.getShown().dialog) await settle()
})

function Shop() {
  const spend = useSpending()
  const pay = () => void spend(order, send).then(answer => answers.push(answer))
  return <Button label="Pay" onPress={pay} />
}

function open(memberId: string | number = 7) {
  startTestStore(
    {},
    {
      loginInfo: { login: { content: `token of ${memberId}` } },
      memberProfile: { memberProfile: { content: { memberId } } },
    },
  )
  renderScreen<'Home'>(Shop)
}

const press = async (name: string, wait?: number) => {
  fireEvent.press(screen.getByRole('button', { name }))
  await settle(wait)
}
/** Another page opens over this one. */
const cover = () => NavigationService.getNavigator()?.dispatch(StackActions.push('Tested'))
const uncover = () => NavigationService.getNavigator()?.dispatch(StackActions.pop())
const readNote = (memberId = 7) => spendingNotes.read(memberId, order)

const notTaken = 'This did not go through, and nothing was taken. Please try again.'
const unknown = 'We don’t know yet whether this went through. We will check before you pay again.'
const question = 'Your last try may have gone through. If you go ahead, you may pay twice.'
const refusal = { status: 'F605' }

/** The first try, of which nobody knows how it has ended. */
async function loseAnswer() {
  send.mockRejectedValueOnce('offline')
  findOutcome.mockResolvedValueOnce('unknown')
  await press('Pay')
  await press('OK', 350)
  answers = []
  jest.clearAllMocks()
}

test('what is sent is noted before, without price and means', async () => {
  let note: SpendingNote | undefined
  send.mockImplementationOnce(async () => void (note = await readNote()))
  open()
  await press('Pay')
  const { kind, id } = order
  const sentAt = expect.any(Number) as number
  expect(note).toEqual({ kind, id, memberId: 7, ids: ['R1'], sentAt, state: 'sent' })
  expect(send).toHaveBeenCalledWith(7)
})

test.each<{
  end: string
  reply?: object
  failure?: unknown
  found?: SpendingOutcome
  answer: unknown
  text?: string
}>([
  { end: 'done', answer: 'done' },
  { end: 'refused', reply: refusal, answer: refusal },
  { end: 'turned down by HTTP', failure: { status: 404 }, answer: 'told', text: notTaken },
  { end: 'done without an answer', failure: 'offline', found: 'done', answer: 'done' },
  { end: 'lost', failure: 'offline', found: 'notDone', answer: 'told', text: notTaken },
  { end: 'unknown', failure: { status: 502 }, found: 'unknown', answer: 'told', text: unknown },
])('what is $end is told', async ({ reply, failure, found, answer, text }) => {
  if (failure) send.mockRejectedValueOnce(failure)
  else send.mockResolvedValueOnce(reply)
  if (found) findOutcome.mockResolvedValueOnce(found)
  open()
  await press('Pay')
  expect(answers).toEqual([answer])
  expect(findOutcome).toHaveBeenCalledTimes(found ? 1 : 0)
  if (text) expect(screen.getByText(text)).toBeOnTheScreen()
  // The service may end later what it has begun.
  const mayFollow = found === 'notDone' || found === 'unknown'
  expect((await readNote()) !== undefined).toBe(mayFollow)
})

describe('the same again after a lost answer', () => {
  test.each<{
    found: (SpendingOutcome | 'offline')[]
    word?: string
    answer?: unknown
    text?: string
    sends?: number
  }>([
    { found: ['done'], answer: 'done' },
    { found: ['notDone'], answer: 'done', sends: 1 },
    { found: ['unknown'], text: question },
    { found: ['offline'], text: question },
    { found: ['unknown'], word: 'Go ahead', answer: 'done', sends: 1 },
    { found: ['unknown', 'done'], word: 'Check again', answer: 'done' },
    { found: ['unknown', 'notDone'], word: 'Check again', answer: 'done', sends: 1 },
    { found: ['unknown', 'unknown'], word: 'Check again', answer: 'told', text: unknown },
  ])('$found, then "$word"', async ({ found, word, ...expected }) => {
    open()
    await loseAnswer()
    for (const outcome of found) {
      if (outcome === 'offline') findOutcome.mockRejectedValueOnce('offline')
      else findOutcome.mockResolvedValueOnce(outcome)
    }
    await press('Pay')
    if (word) await press(word, 350)
    const { answer, text, sends = 0 } = expected
    expect(answers).toEqual(answer ? [answer] : [])
    expect(send).toHaveBeenCalledTimes(sends)
    expect(findOutcome).toHaveBeenCalledTimes(found.length)
    if (text) expect(screen.getByText(text)).toBeOnTheScreen()
    expect((await readNote()) === undefined).toBe(answer === 'done')
  })

  test('waits ten seconds at most for what became of it', async () => {
    open()
    await loseAnswer()
    findOutcome.mockReturnValueOnce(new Promise(() => {}))
    jest.useFakeTimers()
    fireEvent.press(screen.getByRole('button', { name: 'Pay' }))
    await act(() => jest.advanceTimersByTimeAsync(10_100))
    jest.useRealTimers()
    expect(screen.getByText(question)).toBeOnTheScreen()
  })

  test('asks nothing over another page, such as that of a login that has run out', async () => {
    open()
    await loseAnswer()
    findOutcome.mockImplementationOnce(() => {
      act(cover)
      return Promise.resolve('unknown')
    })
    await press('Pay')
    expect(screen.queryByText(question)).toBeNull()
    act(uncover)
    await settle()
    expect(screen.getByText(question)).toBeOnTheScreen()
  })

  test('is not sent when the back key leaves the question', async () => {
    open()
    await loseAnswer()
    findOutcome.mockResolvedValueOnce('unknown')
    await press('Pay')
    const { dialog } = dialogQueue.getShown()
    expect(dialog?.isLeftByBack).toBe(true)
    act(() => dialogQueue.answer(dialog!, dialog!.escape!))
    await settle(350)
    expect(answers).toEqual(['told'])
    expect(send).not.toHaveBeenCalled()
    expect(await readNote()).toBeDefined()
  })

  test('is asked about after a new start of the app, by the same member alone', async () => {
    open()
    await loseAnswer()
    screen.unmount()
    open(8)
    await press('Pay')
    expect(findOutcome).not.toHaveBeenCalled()
    expect(send).toHaveBeenCalledTimes(1)
    screen.unmount()

    open('7')
    findOutcome.mockResolvedValueOnce('done')
    await press('Pay')
    expect(answers).toEqual(['done', 'done'])
    expect(send).toHaveBeenCalledTimes(1)
  })
})

test('what two pages want at the same time is sent once', async () => {
  let readOn = (_ids: string[]) => {}
  readIds.mockReturnValueOnce(new Promise(resolve => (readOn = resolve)))
  findOutcome.mockResolvedValueOnce('unknown')
  open()
  await press('Pay')
  await press('Pay')
  expect(screen.getByText(question)).toBeOnTheScreen()
  readOn([])
  await settle()
  expect(send).toHaveBeenCalledTimes(1)
})

test('records that can’t be read hold up no first try', async () => {
  readIds.mockRejectedValue({ status: 500 })
  open()
  await press('Pay')
  expect(answers).toEqual(['done'])
})

test.each<{ note: Partial<SpendingNote>; age?: number; ids: string[]; outcome: SpendingOutcome }>([
  { note: { state: 'unanswered', ids: ['R1'] }, ids: ['R1', 'R2'], outcome: 'done' },
  { note: { state: 'unanswered', ids: ['R1'] }, ids: ['R1'], outcome: 'notDone' },
  // Nobody knows which of them are new.
  { note: { state: 'unanswered' }, ids: ['R1'], outcome: 'unknown' },
  { note: { state: 'unanswered' }, ids: [], outcome: 'notDone' },
  // Another tab may still wait for the answer.
  { note: { state: 'sent', ids: ['R1'] }, ids: ['R1'], outcome: 'unknown' },
  { note: { state: 'sent', ids: ['R1'] }, age: 61_000, ids: ['R1'], outcome: 'notDone' },
  // A bank takes its time.
  { note: { state: 'elsewhere', ids: ['R1'] }, age: 61_000, ids: ['R1'], outcome: 'unknown' },
])('$note with the records $ids is $outcome', async ({ note, age = 0, ids, outcome }) => {
  readIds.mockResolvedValueOnce(ids)
  const sent = { ...order, memberId: 7, sentAt: Date.now() - age, ...note } as SpendingNote
  expect(await compareRecords(sent, readIds)).toBe(outcome)
})

describe('a payment that goes on at a bank', () => {
  test.each<{ left: string; hasNote: boolean; answer: string; text?: string }>([
    { left: 'before it has reported', hasNote: true, answer: 'told', text: unknown },
    { left: 'after a refusal', hasNote: false, answer: 'told' },
  ])('is asked about when the page is left $left', async ({ hasNote, answer, text }) => {
    send.mockResolvedValueOnce({ goOn: cover })
    findOutcome.mockResolvedValue('unknown')
    open()
    await press('Pay')
    expect(answers).toEqual([])
    expect(findOutcome).not.toHaveBeenCalled()
    if (!hasNote) await spendingNotes.remove(7, order)
    act(uncover)
    await settle()
    expect(answers).toEqual([answer])
    expect(findOutcome).toHaveBeenCalledTimes(hasNote ? 1 : 0)
    if (text) expect(screen.getByText(text)).toBeOnTheScreen()
  })

  test('opens nothing over a page that the member has gone to meanwhile', async () => {
    findOutcome.mockResolvedValue('notDone')
    const openBank = jest.fn()
    let reply = (_answer: object) => {}
    send.mockReturnValueOnce(new Promise(resolve => (reply = resolve)))
    open()
    await press('Pay')
    act(cover)
    reply({ goOn: openBank })
    await settle()
    expect(openBank).not.toHaveBeenCalled()
    act(uncover)
    await settle()
    expect(openBank).toHaveBeenCalledTimes(1)
  })
})

test('a payment that WeChat may still take outlives other ways to pay that have taken nothing', async () => {
  const weChat = { reference: 'QP1', page: { price: 5 } }
  const goOn = jest.fn().mockResolvedValue(true)
  send.mockResolvedValueOnce({ goOn, weChat })
  open()
  await press('Pay')
  expect(await findWeChatNote('reward')).toMatchObject({ id: order.id, weChat })

  findOutcome.mockResolvedValue('notDone')
  const atBank = { goOn: () => true }
  const ways = [refusal, { goOn: () => false, weChat: { reference: 'QP2' } }, atBank, refusal]
  for (const way of ways) {
    send.mockResolvedValueOnce(way)
    await press('Pay')
    expect(await findWeChatNote('reward')).toMatchObject({ weChat })
  }
  expect(answers).toEqual(['told', refusal, 'told', 'told', refusal])
})
