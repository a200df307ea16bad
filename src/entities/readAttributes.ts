import { type FieldKinds, getEntries, put, readOrBlank, type Values } from '../basics/kinds'

const findKind = (fields: FieldKinds, attribute: string) =>
  Object.hasOwn(fields, attribute) ? fields[attribute] : undefined

/** What an attribute may hold, or nothing: then its default has to stand in. */
export function readAttribute(fields: FieldKinds, attribute: string, value: unknown): unknown {
  const kind = findKind(fields, attribute)
  return kind ? readOrBlank(kind, value) : value
}

/** Whether each record has the attribute. */
export function isNeeded(fields: FieldKinds, attribute: string): boolean {
  const kind = findKind(fields, attribute)
  return kind !== undefined && !kind.isOptional
}

/** Mends attributes where they stand, and tells whether there was anything to mend. */
export function mendAttributes(fields: FieldKinds, attributes: object): boolean {
  const values = attributes as Values
  let isMended = false
  for (const [attribute, kind] of getEntries(fields)) {
    const given = values[attribute]
    if (given === undefined) continue
    const sound = readOrBlank(kind, given)
    if (sound === given) continue
    put(values, attribute, sound)
    isMended = true
  }
  return isMended
}
