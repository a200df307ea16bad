import { type TestClient, update } from './TestClient'

const CHANGES_PER_BATCH = 500

const names = ['importance', 'urgency', 'size', 'dueAt'] as const
const levels = ['VHIGH', 'HIGH', 'NORMAL']
const sizes = ['SMALL', 'LARGE', 'MEDIUM']

function getValue(name: (typeof names)[number], round: number): unknown {
  if (name === 'size') return sizes[round % 3]
  if (name !== 'dueAt') return levels[round % 3]
  const day = new Date(Date.UTC(2030, 0, round)).toISOString()
  return { date: day, hasTime: false }
}

/** Changes a task so often, for tests of long histories: two thousand entries take a second. */
export async function writeLongHistory(
  client: TestClient,
  taskId: string,
  length: number,
): Promise<void> {
  for (let start = 0; start < length; start += CHANGES_PER_BATCH) {
    const count = Math.min(CHANGES_PER_BATCH, length - start)
    const messages = Array.from({ length: count }, (_, at) => {
      const [name, round] = [names[(start + at) % 4] ?? 'size', Math.floor((start + at) / 4)]
      return update('TASK', taskId, (patches) => patches.update(name, getValue(name, round)))
    })
    await client.send(...messages)
  }
}
