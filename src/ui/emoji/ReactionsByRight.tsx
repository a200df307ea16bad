import { useRef } from 'react'
import { Reactions, type ReactionsProps } from './Reactions'

export interface ReactionsByRightProps
  extends Omit<ReactionsProps, 'hasUpdateReactionsPermission' | 'isStillAllowed'> {
  mayReact: boolean
}

/** Reactions that follow the right to change them. */
export function ReactionsByRight({ mayReact, ...reactions }: ReactionsByRightProps) {
  const latestRight = useRef(mayReact)
  latestRight.current = mayReact
  return (
    <Reactions
      // They show the right that they began with.
      key={String(mayReact)}
      {...reactions}
      hasUpdateReactionsPermission={mayReact}
      isStillAllowed={() => latestRight.current}
    />
  )
}
