/** Marks what heads a part of a page, whose own heading is its title. Phones know one rank only. */
export const partHeading = { role: 'heading', 'aria-level': 2 } as { role: 'heading' }
