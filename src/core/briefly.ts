/** How long somebody waits for what does not concern them. */
const PATIENCE = 3000

/** Waits for the work, but not for long: it then goes on by itself. */
export async function briefly(work: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const patience = new Promise(resolve => {
    timer = setTimeout(resolve, PATIENCE)
  })
  try {
    await Promise.race([work, patience])
  } finally {
    clearTimeout(timer)
  }
}
