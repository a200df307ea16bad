import type { ReactionRecord } from '../../models/attributeTypes'

export interface ReactionGroup {
  emoji: string
  reactions: ReactionRecord[]
}

/** One group an emoji, in the order in which the emoji first occur. */
export function groupReactions(reactions: readonly ReactionRecord[] | null = []): ReactionGroup[] {
  const groups = new Map<string, ReactionGroup>()
  for (const reaction of reactions ?? []) {
    const { emoji } = reaction
    const group = groups.get(emoji)
    if (group) group.reactions.push(reaction)
    else groups.set(emoji, { emoji, reactions: [reaction] })
  }
  return [...groups.values()]
}
