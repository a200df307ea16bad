import type { AddressBar } from './types'

export type * from './types'

let paths = ['']
let place = 0
let cover: number | null = null
let onUserMove: ((place: number, path: string) => void) | null = null

/** A test's browser window. */
export const browserWindow = {
  get paths(): readonly string[] {
    return paths
  },
  get path() {
    return paths[place] ?? ''
  },
  open(path: string): void {
    paths = [path]
    place = 0
    cover = null
  },
  /** The user presses back or forward. */
  move(distance: number): void {
    place += distance
    onUserMove?.(place, browserWindow.path)
  },
}

export const addressBar: AddressBar = {
  getPlace: () => place,
  isCover: () => place === cover,
  push(path, isCover) {
    place += 1
    paths = [...paths.slice(0, place), path]
    if (isCover) cover = place
  },
  replace(path, isCover) {
    paths[place] = path
    if (place === cover && !isCover) cover = null
  },
  move(distance, onArrived) {
    setImmediate(() => {
      place += distance
      onArrived()
    })
  },
  listen(onMove) {
    onUserMove = onMove
    return () => {
      onUserMove = null
    }
  },
}
