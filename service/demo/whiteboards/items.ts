import type { ItemRow } from '../createWhiteboard'

export const YELLOW = '#FEE990'
export const GREEN = '#B2FE90'
export const BLUE = '#A5E4FF'
export const PINK = '#FFC6DD'

export const note = (
  key: string,
  text: string,
  x: number,
  y: number,
  stroke: string,
  parent?: string,
): ItemRow => ({ key, type: 'note', text, x, y, parent, more: { stroke, boxShape: 'folded' } })

/** Something drawn by hand, as large as its lines. */
export const drawing = (
  type: 'shape' | 'arrow' | 'annotation',
  picture: string,
  [x, y]: [number, number],
  [width, height]: [number, number],
): ItemRow => {
  const isArrow = type === 'arrow'
  const object = {
    type: isArrow ? 'arrow' : picture,
    // Arrows are placed by their centre.
    left: isArrow ? width / 2 : 0,
    top: isArrow ? height / 2 : 0,
    width,
    height,
    strokeWidth: 2,
    opacity: 1,
  }
  const key = `${type} ${picture}`
  return { key, type, x, y, width, height, picture, more: { data: { objects: [object] } } }
}
