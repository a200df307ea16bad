/** A table in which every value equals its key, as the server writes such values. */
export const enumeration = <Key extends string>(...keys: Key[]): { readonly [K in Key]: K } =>
  Object.fromEntries(keys.map((key) => [key, key])) as { [K in Key]: K }
