/**
 * A copy of a JSON-like value that shares nothing with it. Dates become the text that they are
 * stored and sent as, so that memory, disk and wire hold the same.
 */
export function deepCopy<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) return value.map(deepCopy) as T
  const { toJSON } = value as { toJSON?: unknown }
  if (typeof toJSON === 'function') return toJSON.call(value)
  const copy: Record<string, unknown> = {}
  for (const key of Object.keys(value))
    copy[key] = deepCopy((value as Record<string, unknown>)[key])
  return copy as T
}
