import type { AddressBar } from './types'

export type * from './types'

export const addressBar: AddressBar = {
  getPlace: () => 0,
  getPaths: () => [],
  isCover: () => false,
  push() {},
  replace() {},
  move() {},
  listen: () => () => {},
}
