import { useHttp as plugIn } from '../src/platform/http/index.node'
import { BenchClient } from './BenchClient'
import { createPayload } from './entities'
import { median, time } from './measure'

const ENTITIES = 20_000
const RUNS = 9

type Run = (...args: unknown[]) => void

/** Has each task of the event loop say that it begins; gives what ends that. */
function watchTasks(onBegin: () => void): () => void {
  const { setImmediate: later, setTimeout: after } = globalThis
  const watched =
    (run: Run): Run =>
    (...args) => {
      onBegin()
      run(...args)
    }
  Object.assign(globalThis, {
    setImmediate: (run: Run) => later(watched(run)),
    setTimeout: (run: Run, delay: number) => after(watched(run), delay),
  })
  return () => Object.assign(globalThis, { setImmediate: later, setTimeout: after })
}

/** How long the app was busy at most without a turn for anything else, in milliseconds. */
async function findLongestTask(work: () => Promise<void>): Promise<number> {
  let longest = 0
  let begun = performance.now()
  const stop = watchTasks(() => {
    const now = performance.now()
    longest = Math.max(longest, now - begun)
    begun = now
  })
  await work()
  stop()
  return longest
}

/** The longest single task of a load of all data, against parsing the answer. */
export async function measureLoad(): Promise<number> {
  const client = new BenchClient()
  await client.open()
  const { controller } = client
  const payload = createPayload(ENTITIES)
  const [user] = payload.users ?? []
  const text = JSON.stringify({ ...payload, user, undismissedNotificationCount: 0 })
  const parsing = await time(RUNS, () => JSON.parse(text))
  plugIn((request, onEnd) => {
    if (request.url.includes('/v2/init')) setImmediate(() => onEnd({ status: 200, text }))
    return { abort() {} }
  })
  const load = async () => {
    controller.needToInitData = true
    await new Promise<void>((done) => controller.loadInitData({ update: true }, done))
    await client.written()
  }
  const tasks: number[] = []
  for (let run = 0; run < RUNS; run += 1) tasks.push(await findLongestTask(load))
  client.close()
  return median(tasks) / parsing
}
