import { type Context, createElement, type ReactNode, use, useState } from 'react'
import { ScreenIsOnTop, ScreenOnTop } from '../screen/ScreenOnTop'

type AnyContext = Context<unknown>

const carried = [ScreenOnTop, ScreenIsOnTop] as AnyContext[]

/** Overlays are drawn at the top of the app. A context named here reaches them all the same. */
export function carryIntoOverlays<T>(context: Context<T>): void {
  carried.push(context as AnyContext)
}

/** The carried contexts as they are here, to be put around what is drawn elsewhere. */
export function useCarriedContexts(): (children: ReactNode) => ReactNode {
  // One that joined later, with the code of a screen, would draw all of it anew, without what is typed there.
  const [contexts] = useState(() => [...carried])
  const values = contexts.map((context) => use(context))
  return (children) =>
    contexts.reduce(
      (inner, Context, index) => createElement(Context, { value: values[index] }, inner),
      children,
    )
}
