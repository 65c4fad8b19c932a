const PATIENCE = 3000

/** Waits for the work, but not for long: after that it goes on without the caller. */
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
