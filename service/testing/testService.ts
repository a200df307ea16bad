import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type RunningService, type ServiceOptions, startService } from '..'
import { NEW_PASSWORD } from './TestClient'

interface TestService {
  running: RunningService
  /** What the service has printed, mails and codes among it. */
  log: string[]
  dataDir: string
  restart(): Promise<RunningService>
  findInLog(pattern: RegExp): string
  /** Follows the newest mail that asks whether an address is right; gives the page that answers. */
  confirmAddress(password?: string): Promise<string>
}

/**
 * A service of its own for each test of a file, with the demo data and perhaps more, kept in a passing
 * folder.
 */
export function testService(addData?: ServiceOptions['addData']): TestService {
  const test: TestService = {
    running: null as unknown as RunningService,
    log: [],
    dataDir: '',
    async restart() {
      await test.running?.close()
      const log = (line: string) => void test.log.push(line)
      test.running = await startService({ port: 0, dataDir: test.dataDir, log, addData })
      return test.running
    },
    findInLog(pattern) {
      const match = test.log.map((line) => pattern.exec(line)?.[1]).findLast(Boolean)
      if (!match) throw new Error(`Nothing like ${pattern} in:\n${test.log.join('\n')}`)
      return match
    },
    async confirmAddress(password = NEW_PASSWORD) {
      const body = new URLSearchParams({ password })
      const link = test.findInLog(/confirm your address: (\S+)/)
      return (await fetch(link, { method: 'POST', body })).text()
    },
  }
  beforeEach(async () => {
    test.dataDir = mkdtempSync(join(tmpdir(), 'tovra-service-'))
    test.log = []
    await test.restart()
  })
  afterEach(async () => {
    await test.running.close()
    rmSync(test.dataDir, { recursive: true })
  })
  return test
}
