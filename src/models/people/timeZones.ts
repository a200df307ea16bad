/**
 * Whether a zone tells where somebody is. Devices that don't know it, or hide it, say "UTC", "Etc/Unknown" or
 * nothing.
 */
export const isPlace = (zone: string | null | undefined): zone is string =>
  Boolean(zone) && !/^(Etc\/)?(UTC|GMT|Unknown)$/.test(zone as string)
