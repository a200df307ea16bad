/** The colours of the main branches, in turn. */
export const BRANCH_COLOURS = [
  '#69AAFF',
  '#7BDA42',
  '#F5B500',
  '#F24E54',
  '#B088F6',
  '#4DC9FF',
  '#FB8E00',
  '#00D0C5',
]

export const CENTRAL_IDEA_STROKE = '#BABABA'
export const DARK_TEXT = '#3A3A3C'
export const WHITE = '#FFFFFF'
export const TRANSPARENT = 'transparent'

/** A value for every main branch. */
export const forAllBranches = <Value>(value: Value): Value[] => Array(8).fill(value)
