/** Browsers say it by the role of its text. */
export const useSpokenError = (_text: unknown): void => {}
