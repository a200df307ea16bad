/*
 * Each example draws one group of the store; the keys of a group are the ids of its items, so an
 * item added to a group shows up here without further change.
 */
import { Items } from './Items'
import { groups } from './store'

export const Alone = () => <Items ids={Object.keys(groups.alone)} />
export const Outlines = () => <Items ids={Object.keys(groups.outlines)} />
export const Collections = () => <Items ids={Object.keys(groups.collections)} />
export const InSection = () => <Items ids={Object.keys(groups.section)} />
export const Marked = () => <Items ids={Object.keys(groups.marked)} isSelected />
export const HeldOver = () => <Items ids={Object.keys(groups.over)} isOver />
export const Fresh = () => <Items ids={Object.keys(groups.fresh)} />
export const Long = () => <Items ids={Object.keys(groups.long)} />
export const Empty = () => <Items ids={Object.keys(groups.empty)} />
