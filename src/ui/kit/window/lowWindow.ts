/*
 * Marks for the page's styles. In a browser at 400 %, bars and buttons would leave hardly a line of what
 * stands between them, so they scroll out of the way there.
 */

/** A list that scrolls by itself, or what holds it. All that stands beside it scrolls away first. */
export const listArea = { dataSet: { listArea: '' } }

/** All that this view holds scrolls as one. It has no long list. */
export const scrollsAsOne = { dataSet: { scrollsAsOne: '' } }
