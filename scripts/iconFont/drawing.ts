/** How an icon is drawn, on a grid of 24 × 24 with y growing downwards. */
export type Drawing =
  /** The name of a Material Design icon. */
  | string
  /** The same for a company's sign, which keeps its exact shape. */
  | { brand: string }
  /** Lines drawn with a round pen, two units wide unless said otherwise. */
  | { pen: string; width?: number }
  | { fill: string }
  /** All of them together. */
  | Drawing[]
  /** A drawing with a small sign in its lower right corner and a gap between them. */
  | { main: Drawing; sign: Drawing }

export const brand = (name: string): Drawing => ({ brand: name })
export const pen = (path: string, width = 2): Drawing => ({ pen: path, width })
export const fill = (path: string): Drawing => ({ fill: path })
export const signed = (main: Drawing, sign: Drawing): Drawing => ({ main, sign })

/** The path of a box with round corners, to be drawn with a pen or filled. */
export function box(x: number, y: number, width: number, height: number, radius = 2): string {
  const [w, h, r] = [width - 2 * radius, height - 2 * radius, radius]
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`
  return `M${x + r} ${y}h${w}${corner(r, r)}v${h}${corner(-r, r)}h${-w}${corner(-r, -r)}v${-h}${corner(r, -r)}z`
}

export function disc(x: number, y: number, radius: number): string {
  const half = (dx: number) => `a${radius} ${radius} 0 0 1 ${dx} 0`
  return `M${x - radius} ${y}${half(2 * radius)}${half(-2 * radius)}z`
}
