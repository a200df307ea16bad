import { log, logError } from '../../log'
import { secureStore } from '../../platform/secureStore'
import { Store } from './store'
import { TOKEN_ENTRY } from './tokenEntry'

const MARK = 'migration.complete'

/** Ends the migration early: it has run before. */
export class MigrationCompletedError extends Error {}

type MigrationCallback = (error: Error | null, migratedNow?: boolean) => void

/** Moves what earlier versions of the app stored elsewhere, once an installation. */
export class Migrations {
  run(callback: MigrationCallback): void {
    migrateAuthToken().then(
      () => finish(true, callback),
      (error) => {
        if (error instanceof MigrationCompletedError) return finish(false, callback)
        logError('Migration: Error', error)
        callback(error)
      },
    )
  }
}

function finish(migratedNow: boolean, callback: MigrationCallback): void {
  log('Migration: Successfully completed migrate.')
  callback(null, migratedNow)
}

/** The old entry stays, and no failure stops the start. */
async function migrateAuthToken(): Promise<void> {
  if (await isMarked()) throw new MigrationCompletedError()
  const old = await secureStore.getPassword().catch(() => null)
  if (old?.password) {
    const { service, username } = TOKEN_ENTRY
    await secureStore.setPassword(service, username, old.password).catch(() => {})
  }
  await new Promise((resolve) => Store.set(MARK, true, resolve))
}

function isMarked(): Promise<boolean> {
  return new Promise((resolve) => Store.get(MARK, (value) => resolve(Boolean(value))))
}
