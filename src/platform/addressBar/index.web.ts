import type { AddressBar } from './types'

export type * from './types'

/** What follows the moves of our own that the browser hasn't carried out yet. */
const ownMoves: (() => void)[] = []

const readPlace = (state: unknown): number => {
  const place = (state as { place?: unknown } | null)?.place
  return typeof place === 'number' ? place : 0
}

const getPlace = () => readPlace(history.state)

export const addressBar: AddressBar = {
  getPlace,
  push: (path) => history.pushState({ place: getPlace() + 1 }, '', `/${path}`),
  replace: (path) => history.replaceState({ place: getPlace() }, '', `/${path}`),
  move(distance, onArrived) {
    ownMoves.push(onArrived)
    history.go(distance)
  },
  listen(onMove) {
    const handleMove = ({ state }: PopStateEvent) => {
      const onArrived = ownMoves.shift()
      if (onArrived) onArrived()
      else onMove(readPlace(state), (location.pathname + location.search).slice(1))
    }
    addEventListener('popstate', handleMove)
    return () => removeEventListener('popstate', handleMove)
  },
}
