/** Safari's history. */
const entries: { state: unknown; isTapped: boolean }[] = [{ state: null, isTapped: true }]
let position = 0
let hasLeft = false
const activation = { isActive: false }
const listeners: Record<string, () => void> = {}

Object.assign(window, {
  navigator: { userActivation: activation },
  addEventListener: (type: string, listener: () => void) => (listeners[type] = listener),
  history: {
    get state() {
      return entries[position]!.state
    },
    pushState(state: unknown) {
      entries.splice(++position, Infinity, { state, isTapped: activation.isActive })
    },
    go(way: number) {
      if (!entries[position + way]) return
      position += way
      listeners.popstate!()
    },
  },
})

function tap(act: () => void) {
  activation.isActive = true
  listeners.click?.()
  act()
  activation.isActive = false
}

function goBack() {
  if (!entries[position]!.isTapped) hasLeft = true
  position -= 1
  listeners.popstate!()
}

test('Safari’s back button closes what a tap has opened, also after something that came by itself', async () => {
  const { backButton } = await import('./backButton.web')
  let open = 0
  backButton.follow(
    () => open,
    () => (open -= 1),
  )
  const closeAdvertisement = backButton.lend(() => {})
  tap(closeAdvertisement)
  for (const _visit of ['first', 'second']) {
    for (const count of [1, 2]) {
      tap(() => {
        open = count
        backButton.update()
      })
    }
    goBack()
    goBack()
    expect([open, hasLeft]).toEqual([0, false])
  }
  // With nothing open, one press leads out, or to where the tab has begun.
  tap(() => {})
  goBack()
  expect(position).toBe(0)
})
