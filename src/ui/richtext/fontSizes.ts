const PREFIX = 'fontsize-'

/** The sizes that the user can choose, by the names that are stored. */
export const fontSizes: readonly string[] = [8, 10, 12, 14, 16, 18, 24, 30, 36, 48, 60, 72].map(
  (size) => PREFIX + size,
)

/** "24" for "fontsize-24", nothing for the name of any other style. */
export const fontSizeForKey = (name: string): string =>
  name.startsWith(PREFIX) ? name.slice(PREFIX.length) : ''

/** Texts may have sizes that aren't offered: new branches get that of their depth. */
export const isFontSize = (name: string): boolean => fontSizeForKey(name) !== ''

export const getFontSizeLabel = (name: string): string => `${fontSizeForKey(name)} pt`
