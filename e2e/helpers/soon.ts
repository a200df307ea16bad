import { setTimeout as wait } from 'node:timers/promises'

/** Looks again until it is so: news and movements take their time, most of all on a busy machine. */
export async function soon<Answer>(check: () => Promise<Answer>): Promise<Answer> {
  const end = Date.now() + 20_000
  for (;;) {
    try {
      return await check()
    } catch (error) {
      if (Date.now() > end) throw error
      await wait(100)
    }
  }
}
