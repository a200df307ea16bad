import type { SyncMessage } from './messages'

/** Where somebody has put a branch of a mind map. */
export type BranchPlace = {
  paperItemId: string
  relative: { x: number; y: number }
  controlPoints?: unknown[] | null
  /** Only for a branch that has a picture beside its line. */
  coverImage?: { position?: unknown; rotation?: unknown }
}

const LAYOUTS = ['UPDATE_LAYOUT', 'SYNC_POSITIONS']

export const isLayout = ({ type }: Pick<SyncMessage, 'type'>): boolean => LAYOUTS.includes(type)

/** The places that a message gives; none when it is no layout. */
export const getPlaces = (message: Pick<SyncMessage, 'type' | 'data'>): BranchPlace[] =>
  isLayout(message) ? ((message.data.paperItems as BranchPlace[] | undefined) ?? []) : []
