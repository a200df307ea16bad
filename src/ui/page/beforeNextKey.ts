/** Only browsers have keys that move on a page. */
export const beforeNextKey =
  (_act: () => void): (() => void) =>
  () => {}
