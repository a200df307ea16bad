/**
 * Whether a key belongs to a text that is being composed, as in Japanese or Korean. Safari ends the
 * composition before it tells of the key that ended it, which it marks so.
 */
export const isComposing = (event: { isComposing?: boolean; keyCode?: number }): boolean =>
  event.isComposing === true || event.keyCode === 229
