import { createBackend } from './server'

const port = Number(process.env.BACKEND_PORT || 8090)

async function main(): Promise<void> {
  const webFolder = process.env.WEB_FOLDER as string | undefined
  const app = await createBackend({ webFolder })
  // Phones reach this machine by its own address, so localhost alone is not enough.
  await app.listen({ port, host: '0.0.0.0' })
  const what = webFolder ? 'The app and its back ends answer' : 'The stand-in back ends answer'
  console.log(`${what} on http://localhost:${port}`)
}

main().catch((error: unknown) => {
  const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE'
  console.error(isTaken ? `Port ${port} is taken. Set BACKEND_PORT to a free one.` : error)
  process.exitCode = 1
})
