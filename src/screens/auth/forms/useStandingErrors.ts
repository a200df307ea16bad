import { useRef } from 'react'

/**
 * What the last check of a form has found, without the fields that have changed since: nobody should
 * read that a name is missing beside the one they have typed.
 */
export function useStandingErrors<Errors extends object>(
  errors: Errors,
  values: Readonly<Record<keyof Errors, unknown>>,
): Errors {
  const checked = useRef({ errors, values })
  if (checked.current.errors !== errors) checked.current = { errors, values }
  const standing = { ...errors }
  for (const name of Object.keys(errors) as (keyof Errors)[]) {
    if (values[name] !== checked.current.values[name]) standing[name] = null as Errors[typeof name]
  }
  return standing
}
