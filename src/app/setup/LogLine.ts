import { hideValue, isSecret, REDACTED } from '../../log'
import type { Breadcrumb } from '../../platform/crashReporter'

/**
 * A log line as a breadcrumb. Most lines are never looked at, so a line of plain values is put
 * together when it is read; objects are written at once, since they may change afterwards.
 */
export class LogLine implements Breadcrumb {
  readonly level: Breadcrumb['level']
  private readonly parts: unknown[]

  constructor(parts: unknown[], level: Breadcrumb['level']) {
    this.level = level
    this.parts = parts.some(isChangeable) ? [parts.map(toText).join(' ')] : parts
  }

  get message(): string {
    return this.parts.map(toText).join(' ')
  }

  /** The area prefix of the line: what stands before the first colon, if that is on the first line. */
  get category(): string {
    return /^(.*?):/.exec(this.message)?.[1]?.toLowerCase() ?? 'app'
  }
}

function isChangeable(part: unknown): boolean {
  return typeof part === 'object' && part !== null
}

/** Records come without their secrets. */
export function toText(part: unknown): string {
  if (part === undefined || typeof part === 'function') return ''
  if (typeof part !== 'object') return String(part)
  try {
    return JSON.stringify(part instanceof Error ? withHiddenMembers(part) : part, hideSecrets)
  } catch (error) {
    return `[Missing log arg: ${error instanceof Error ? error.message : error}]`
  }
}

// Message and stack of an error are hidden from JSON.
function withHiddenMembers(error: Error): object {
  const names = Object.getOwnPropertyNames(error) as (keyof Error)[]
  const message = hideValue(error.message)
  const stack = error.stack?.replace(error.message, () => message)
  return { ...Object.fromEntries(names.map((name) => [name, error[name]])), stack, message }
}

// Whoever logs a record should have redacted it; this is for the one who forgot.
function hideSecrets(name: string, value: unknown): unknown {
  return isSecret(name) ? REDACTED : value
}
