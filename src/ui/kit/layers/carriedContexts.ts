import { type Context, createElement, type ReactNode, use } from 'react'
import { ScreenIsOnTop, ScreenOnTop } from '../screen/ScreenOnTop'

type AnyContext = Context<unknown>

// One that joined after the first dialog would draw that anew, without what is typed there.
const carried = [ScreenOnTop, ScreenIsOnTop] as AnyContext[]

/** Overlays are drawn at the top of the app. A context named here reaches them all the same. */
export function carryIntoOverlays<T>(context: Context<T>): void {
  carried.push(context as AnyContext)
}

/** The carried contexts as they are here, to be put around what is drawn elsewhere. */
export function useCarriedContexts(): (children: ReactNode) => ReactNode {
  const values = carried.map((context) => use(context))
  return (children) =>
    carried.reduce(
      (inner, Context, index) => createElement(Context, { value: values[index] }, inner),
      children,
    )
}
