/** The two-letter language code of a locale identifier ("fr_CA", "fr-CA"); English when there is none. */
export function languageCode(identifier: string | null | undefined): string {
  return identifier ? identifier.slice(0, 2) : 'en'
}
