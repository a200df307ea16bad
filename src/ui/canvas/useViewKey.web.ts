/** Browsers forget an animated style, and would take the focus from a new view. */
export const useViewKey = (_isAnimated: boolean): number => 0
