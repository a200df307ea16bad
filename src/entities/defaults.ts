/** What an attribute is when nothing was given: a value, or a maker of a fresh list or map. */
export type Defaults = Record<string, unknown>

export const emptyList = (): unknown[] => []
export const emptyMap = (): Record<string, unknown> => ({})

type Entries = readonly (readonly [name: string, value: unknown])[]

const entriesOf = new WeakMap<Defaults, Entries>()

function getEntries(defaults: Defaults): Entries {
  let entries = entriesOf.get(defaults)
  if (!entries) {
    entries = Object.entries(defaults)
    entriesOf.set(defaults, entries)
  }
  return entries
}

const isEmpty = (value: unknown): boolean => value === emptyList || value === emptyMap

const make = (value: unknown): unknown => (typeof value === 'function' ? value() : value)

/**
 * What null stands for in an attribute: where a list or map belongs, an empty one. A single null there
 * would break every list that looks into it.
 */
export function readNull(name: string, defaults: Defaults): unknown {
  const value = defaults[name]
  return isEmpty(value) ? make(value) : null
}

/** Adds what the record lacks; what it holds stays. */
export function fillDefaults(attributes: object, defaults: Defaults): void {
  const record = attributes as Record<string, unknown>
  for (const [name, value] of getEntries(defaults)) {
    if (record[name] === undefined) record[name] = make(value)
    else if (record[name] === null) record[name] = readNull(name, defaults)
  }
}

export function createDefaults(defaults: Defaults): Record<string, unknown> {
  const record: Record<string, unknown> = {}
  fillDefaults(record, defaults)
  return record
}
