/** On phones a field keeps its keyboard under what covers it. */
export const beforeTyping =
  (_act: () => void): (() => void) =>
  () => {}
