/** Phones keep the place of a keyboard or a screen reader themselves. */
export {}
