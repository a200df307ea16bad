import type { MentionCandidate } from './mentionDraft'

/** Finds a Korean name also while its last syllable is still incomplete. */
const toLetters = (text: string): string => text.normalize('NFKD').toLowerCase()

/** Those whose names contain what was typed behind the trigger. Who has no name can't be mentioned. */
export function findCandidates(
  candidates: readonly MentionCandidate[],
  keyword: string,
): MentionCandidate[] {
  const wanted = toLetters(keyword.slice(1))
  return candidates.filter(
    ({ fullname }) => fullname.trim() !== '' && toLetters(fullname).includes(wanted),
  )
}
