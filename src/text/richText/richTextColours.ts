/** The colours that texts can have, by the names that are stored, in the order of the colour bar. */
export const RICH_TEXT_COLOURS = {
  darkblue: '#1F58B2',
  blue: '#1364AD',
  cyan: '#00918F',
  green: '#1A922C',
  orange: '#DA6400',
  brown: '#CE4E00',
  red: '#B52B2F',
  pink: '#A73999',
  purple: '#7745CC',
  white: '#FFFFFF',
  grey: '#767676',
  black: '#3A3A3C',
} as const

export type RichTextColour = keyof typeof RICH_TEXT_COLOURS

/** Writes "#1F58B2" as "rgb(31, 88, 178)". */
export function toRgb(hex: string): string {
  const value = Number.parseInt(hex.slice(1), 16)
  return `rgb(${value >> 16}, ${(value >> 8) & 255}, ${value & 255})`
}
