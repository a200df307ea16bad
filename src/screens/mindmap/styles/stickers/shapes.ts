/** The colours that all stickers share. */
export const paint = {
  ink: '#34435e',
  white: '#ffffff',
  grey: '#c3cfdf',
  blue: '#3d9bff',
  sky: '#a9d8ff',
  teal: '#16c1b4',
  green: '#5cc26a',
  leaf: '#2f9e5c',
  yellow: '#ffc93c',
  orange: '#ff9440',
  red: '#f4606c',
  pink: '#ff9fc0',
  violet: '#9a7bea',
  brown: '#a9714b',
  skin: '#f7c9a3',
} as const

/** An area, or a line where it has a width. Later ones lie on top. */
export type Layer = readonly [colour: keyof typeof paint, path: string, width?: number]

export function box(x: number, y: number, width: number, height: number, radius = 1): string {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx} ${dy}`
  const [w, h, r] = [width - 2 * radius, height - 2 * radius, radius]
  return `M${x + r} ${y}h${w}${corner(r, r)}v${h}${corner(-r, r)}h${-w}${corner(-r, -r)}v${-h}${corner(r, -r)}z`
}

export function oval(x: number, y: number, rx: number, ry = rx): string {
  const half = (dx: number) => `a${rx} ${ry} 0 0 1 ${dx} 0`
  return `M${x - rx} ${y}${half(2 * rx)}${half(-2 * rx)}z`
}

/** Rays, petals or teeth: the same thing at even distances around a middle. */
export const around = (
  count: number,
  radius: number,
  draw: (x: number, y: number) => string,
  [x, y] = [12, 12],
): string =>
  Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * index) / count - Math.PI / 2
    const round = (value: number) => Number(value.toFixed(2))
    return draw(round(x + radius * Math.cos(angle)), round(y + radius * Math.sin(angle)))
  }).join('')

export function star(points: number, outer: number, inner: number, [x, y] = [12, 12]): string {
  let count = 0
  const corner = (cx: number, cy: number) => {
    const isTip = count++ % 2 === 0
    const scale = isTip ? 1 : inner / outer
    return `${count === 1 ? 'M' : 'L'}${(x + (cx - x) * scale).toFixed(2)} ${(y + (cy - y) * scale).toFixed(2)}`
  }
  return `${around(2 * points, outer, corner, [x, y])}z`
}
