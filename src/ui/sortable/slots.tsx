import {
  type ComponentType,
  createContext,
  isValidElement,
  type ReactElement,
  useContext,
  useMemo,
} from 'react'
import type { CellType } from './types'

export const ActiveCellType = createContext<CellType | null>(null)

/** What an owner draws between, before or in place of the rows. */
export type Slot = ComponentType<never> | ReactElement | null

function withCellType(Owned: ComponentType<object>) {
  return function SlotView(props: object) {
    return <Owned {...props} {...{ activeCellType: useContext(ActiveCellType) }} />
  }
}

/** Tells an owner's separator, header or empty view what is being dragged. */
export function useSlot(owned: Slot | undefined) {
  return useMemo(
    () => (owned && !isValidElement(owned) ? withCellType(owned as ComponentType<object>) : owned),
    [owned],
  )
}
