/** A style for what is told by its colour, to keep it in the high-contrast colours of a system. */
export const ownColours: object = { forcedColorAdjust: 'none' }
