import { availableParallelism } from 'node:os'

/** Each page keeps a browser process and the service busy. */
const TOGETHER = Math.max(1, Math.floor(availableParallelism() / 2))

/** Runs one task for each item, several at a time. */
export async function inTurns<Item>(
  items: readonly Item[],
  run: (item: Item) => Promise<unknown>,
): Promise<void> {
  const left = [...items]
  const work = async () => {
    for (let item = left.shift(); item !== undefined; item = left.shift()) await run(item)
  }
  await Promise.all(Array.from({ length: TOGETHER }, work))
}
