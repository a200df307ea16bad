const ORGANIC_THEMES = new Set(['organic', 'organic_dsa', 'freehand', 'organic_v2'])

/** Whether a mind map's style lets its branches grow freely around their parent. */
export const isOrganicTheme = (themeId: string | null | undefined): boolean =>
  ORGANIC_THEMES.has(themeId ?? '')

/** The longest text that is written along the line of an organic branch. */
const MAX_LABEL_LENGTH = 50

export const needsBox = (text: string): boolean => text.trim().length > MAX_LABEL_LENGTH
