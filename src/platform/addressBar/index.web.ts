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
  isCover: () => history.state?.isCover === true,
  push: (path, isCover) => history.pushState({ place: getPlace() + 1, isCover }, '', `/${path}`),
  replace: (path, isCover) => history.replaceState({ place: getPlace(), isCover }, '', `/${path}`),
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
