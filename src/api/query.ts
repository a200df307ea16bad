import { encode } from './encode'
import type { Query, QueryValue } from './types'

/** The query of a request, without its "?". Lists become `name[]` pairs; missing values none. */
export function encodeQuery(query: Query): string {
  return Object.entries(query)
    .flatMap(([name, value]) =>
      isList(value) ? value.map((item) => pair(`${name}[]`, item)) : [pair(name, value)],
    )
    .filter((each) => each !== null)
    .join('&')
}

function isList(value: Query[string]): value is readonly QueryValue[] {
  return Array.isArray(value)
}

function pair(name: string, value: QueryValue): string | null {
  if (value === null || value === undefined) return null
  return `${encode(name)}=${encode(String(value))}`
}
