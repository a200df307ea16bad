import { type RefObject, useEffect, useRef } from 'react'
import type { TextInput } from 'react-native'

/** Once a form has been checked, the first field with an error gets the focus. */
export function useWrongField<Errors extends object>(
  errors: Errors,
  fields: Partial<Record<keyof Errors, RefObject<TextInput | null>>>,
): void {
  const latest = useRef(fields)
  useEffect(() => {
    const names = Object.keys(latest.current) as (keyof Errors)[]
    const wrong = names.find((name) => errors[name])
    if (!wrong) return
    // A browser takes the focus from the field that has sent the form, but only after the check.
    const timer = setTimeout(() => latest.current[wrong]?.current?.focus())
    return () => clearTimeout(timer)
  }, [errors])
}
