/*
 * How wide each printable character is drawn, so that texts are measured without asking the device.
 */

export const TextStyles = ['regular', 'bold', 'italic', 'bolditalic'] as const

export type TextStyle = (typeof TextStyles)[number]

/** Widths at a font size of 100, in the order of `TextStyles`. */
type Advances = readonly [number, number, number, number]

export type Letters = ReadonlyMap<string, Advances>

type Row = readonly [...Advances, characters: string]

export const createMap = (rows: readonly Row[]): Letters =>
  new Map(
    rows.flatMap(([regular, bold, italic, boldItalic, characters]) =>
      [...characters].map((each) => [each, [regular, bold, italic, boldItalic]] as const),
    ),
  )

/** Slanted characters are as wide as upright ones. */
const upright = (regular: number, bold: number, characters: string): Row => [
  regular,
  bold,
  regular,
  bold,
  characters,
]

export const robotoMap = createMap([
  upright(19, 24, "'"),
  upright(22, 28, 'ijl'),
  upright(26, 28, '|'),
  upright(28, 28, 'I ,./\\'),
  upright(28, 33, 'ft!:;[]'),
  upright(33, 33, '()-`'),
  upright(33, 39, 'r{}'),
  upright(36, 47, '"'),
  upright(39, 39, '*'),
  upright(47, 58, '^'),
  upright(50, 50, 'z'),
  upright(50, 56, 'Jcksvxy'),
  upright(56, 56, '0123456789ae#$_'),
  upright(56, 61, 'Lbdghnopqu?'),
  upright(58, 58, '+<=>~'),
  upright(61, 61, 'FTZ'),
  upright(67, 67, 'EPSVXY'),
  upright(67, 72, 'ABK&'),
  upright(72, 72, 'CDHNRU'),
  upright(72, 78, 'w'),
  upright(78, 78, 'GOQ'),
  upright(83, 83, 'M'),
  upright(83, 89, 'm'),
  upright(89, 89, '%'),
  upright(94, 94, 'W'),
  upright(102, 98, '@'),
])

/** Taken from the four fonts of Open Sans, in which maps are drawn. */
export const openSansMap = createMap([
  [22, 27, 21, 25, "'"],
  [25, 31, 25, 30, 'ijl'],
  [26, 26, 26, 26, ' '],
  [26, 29, 25, 29, ',.:;'],
  [26, 29, 26, 29, '!'],
  [27, 33, 27, 33, 'J'],
  [28, 33, 27, 32, 'I'],
  [28, 36, 27, 32, '`'],
  [29, 34, 28, 34, '()'],
  [32, 32, 31, 32, '-'],
  [33, 33, 29, 33, '[]'],
  [34, 39, 31, 37, 'f'],
  [36, 43, 33, 41, 't'],
  [37, 41, 35, 42, '/\\'],
  [38, 39, 35, 35, '{}'],
  [40, 47, 38, 45, '"'],
  [41, 45, 40, 42, 'r'],
  [43, 48, 43, 46, '?'],
  [44, 41, 39, 40, '_'],
  [47, 49, 44, 46, 'z'],
  [48, 50, 43, 47, 's'],
  [48, 51, 45, 48, 'c'],
  [50, 57, 46, 51, 'v'],
  [50, 57, 46, 52, 'y'],
  [52, 55, 48, 53, 'F'],
  [52, 56, 48, 52, 'L'],
  [52, 58, 48, 53, 'x'],
  [53, 62, 49, 57, 'k'],
  [54, 56, 52, 54, 'g'],
  [55, 54, 55, 54, '*'],
  [55, 55, 50, 53, 'S'],
  [55, 55, 55, 55, '|'],
  [55, 58, 50, 53, 'T'],
  [56, 56, 52, 54, 'E'],
  [56, 59, 50, 56, 'e'],
  [56, 60, 57, 59, 'a'],
  [56, 62, 51, 56, 'Y'],
  [57, 57, 55, 55, '0123456789$'],
  [57, 57, 57, 55, '^'],
  [57, 57, 57, 57, '+<=>~'],
  [57, 58, 53, 54, 'Z'],
  [58, 67, 52, 61, 'X'],
  [60, 62, 56, 58, 'o'],
  [60, 63, 57, 61, 'P'],
  [60, 65, 55, 59, 'V'],
  [61, 63, 58, 59, 'dq'],
  [61, 63, 58, 60, 'bp'],
  [61, 66, 56, 61, 'K'],
  [61, 66, 58, 60, 'hnu'],
  [62, 66, 57, 61, 'R'],
  [63, 64, 59, 61, 'C'],
  [63, 69, 56, 63, 'A'],
  [65, 65, 64, 65, '#'],
  [65, 67, 60, 62, 'B'],
  [73, 72, 68, 69, 'G'],
  [73, 74, 67, 68, 'D'],
  [73, 75, 67, 71, '&'],
  [73, 76, 68, 69, 'U'],
  [74, 77, 68, 70, 'H'],
  [75, 81, 70, 75, 'N'],
  [77, 86, 72, 79, 'w'],
  [78, 80, 72, 73, 'OQ'],
  [83, 90, 79, 86, '%'],
  [90, 90, 85, 86, '@'],
  [90, 94, 84, 88, 'M'],
  [93, 97, 85, 89, 'W'],
  [93, 98, 87, 90, 'm'],
])
