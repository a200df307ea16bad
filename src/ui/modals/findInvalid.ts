import { log } from '../../app/log'

/** Gives true for a valid value, or the message that stands under the field. */
type ValidationRule = (value: never) => true | string

/** By field name. */
export type ValidationRules = Readonly<Record<string, ValidationRule>>

export type ValidationErrors = Readonly<Record<string, string>>

export type FieldValue = readonly [field: string, value: unknown]

/** The messages of the fields that their rules refuse. A field without a rule is valid. */
export function findInvalid(
  rules: ValidationRules,
  fields: readonly FieldValue[],
): ValidationErrors {
  const errors: Record<string, string> = {}
  for (const [field, value] of fields) {
    const rule = rules[field]
    if (!rule) {
      log(`BaseModal: no validation rule present for field '${field}'`)
      continue
    }
    const result = rule(value as never)
    if (result !== true) errors[field] = result
  }
  return errors
}
