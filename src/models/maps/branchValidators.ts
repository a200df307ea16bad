import { log } from '../../log'
import type { Point } from '../attributeTypes'
import type { PaperItemAttribute, PaperItemAttributes } from './branchAttributes'

/*
 * What keeps a setter from writing. A value that the item already has changes nothing; one that an
 * item can't have is logged.
 */

type Item = { get<Name extends PaperItemAttribute>(name: Name): PaperItemAttributes[Name] }

const isNothing = (value: unknown): value is null | undefined =>
  value === null || value === undefined

function refuse(key: string, value: unknown, expected = ''): false {
  log(`PAPER: invalid value for ${key} provided${expected}`, value)
  return false
}

export function validProps(item: Item, key: PaperItemAttribute, value: unknown): boolean {
  if (value === item.get(key)) return false
  return isNothing(value) ? refuse(key, value) : true
}

export const validPropsObject = validProps

export function validPropsString(item: Item, key: PaperItemAttribute, value: unknown): boolean {
  if (!validProps(item, key, value)) return false
  return typeof value === 'string' || refuse(key, value, ', expected string')
}

export const validPropsColour = validPropsString

export function validPropsNumber(item: Item, key: PaperItemAttribute, value: unknown): boolean {
  if (!validProps(item, key, value)) return false
  return Number.isFinite(value) || refuse(key, value, ', expected Number')
}

/** Whether the value is a point, be it the stored one or not. */
export function validPropsXY(
  key: PaperItemAttribute,
  value: Partial<Point> | null | undefined,
): value is Point {
  return (Number.isFinite(value?.x) && Number.isFinite(value?.y)) || refuse(key, value)
}
