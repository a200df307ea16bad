const wish = matchMedia('(prefers-reduced-motion: reduce)')

/** Whether the user wants things to stand still. */
export const isMotionReduced = (): boolean => wish.matches
