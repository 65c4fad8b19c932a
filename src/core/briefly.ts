/** Waits for the work, but not for long: after that it goes on without the caller. */
export async function briefly(work: Promise<unknown>, milliseconds = 3000) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const patience = new Promise(resolve => {
    timer = setTimeout(resolve, milliseconds)
  })
  try {
    await Promise.race([work, patience])
  } finally {
    clearTimeout(timer)
  }
}
