import type { RteItem } from '../../text/richText/types'

type Runs = readonly RteItem[]

/** What a field shows while its owner hasn't given back yet what was typed. */
export interface HeldRuns {
  /** As the owner gave them last. */
  given: Runs
  shown: Runs
  /** Reported to the owner and not given back, the oldest first. */
  unanswered: readonly Runs[]
}

/** Some owners never answer. */
const MOST = 100

export const holdRuns = (items: Runs): HeldRuns => ({ given: items, shown: items, unanswered: [] })

export const addEdit = ({ given, unanswered }: HeldRuns, shown: Runs): HeldRuns => ({
  given,
  shown,
  unanswered: [...unanswered, shown].slice(-MOST),
})

/** A late answer leaves what was typed since. Runs that the field never reported are another text. */
export function takeItems({ shown, unanswered }: HeldRuns, items: Runs): HeldRuns {
  const answered = unanswered.indexOf(items)
  if (answered === -1) return holdRuns(items)
  return { given: items, shown, unanswered: unanswered.slice(answered + 1) }
}
