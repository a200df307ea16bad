import { type FieldKinds, getEntries, put, readOrBlank, type Values } from '../app/kinds'

/** What an attribute may hold, or nothing: then its default has to stand in. */
export function readAttribute(fields: FieldKinds, attribute: string, value: unknown): unknown {
  const kind = Object.hasOwn(fields, attribute) ? fields[attribute] : undefined
  return kind ? readOrBlank(kind, value) : value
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
