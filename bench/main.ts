import { benchDatabase } from './database'
import { benchDatabaseStart } from './databaseStart'
import { benchStart } from './start'
import { benchStartSize } from './startSize'

async function main(): Promise<void> {
  benchStartSize('dist/web')
  await benchDatabase()
  await benchDatabaseStart('dist/web')
  await benchStart({ app: 'dist/web', emptyApp: 'dist/empty' })
}

main().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
