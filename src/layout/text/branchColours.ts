import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { TextProps, TextSpan } from './textProperties'

/** What a mind map is drawn on. */
export const ThemeColorStyle = { DARK: 'dark', LIGHT: 'light', DSA: 'dsa' } as const

export type ThemeColorStyle = (typeof ThemeColorStyle)[keyof typeof ThemeColorStyle]

/** The grounds on which some text colours can't be read; "dsa" is the cream one. */
export type BranchBackground = {
  isBlackBackground: boolean
  isWhiteBackground: boolean
  isDsaBackground: boolean
}

type ColouredSpan = {
  textProps: Omit<TextProps, 'fill' | 'textDecoration'> & {
    color: string
    textDecorationLine?: TextProps['textDecoration']
  }
  text: string
}

type Colour = string | null | undefined

const BLACKS: readonly Colour[] = ['black', 'rgb(0,0,0)', 'rgb(58, 58, 60)']
const WHITES: readonly Colour[] = ['white', 'rgb(255, 255, 255)']

/** The text colour of most map styles, which is also the ground of a dark map. */
const DARK_TEXT_COLOUR = '#3a3a3c'

/** Without a colour style, a box that lets the map shine through has no special ground. */
export function getBranchBoxTrickyBackground(
  paperItem: Pick<PaperItemModel, 'getFillStartColour' | 'getFillEndColour'>,
  themeColorStyle?: ThemeColorStyle | null,
): BranchBackground {
  const fills = [paperItem.getFillStartColour(), paperItem.getFillEndColour()]
  const isFilled = (...colours: Colour[]) => fills.every((fill) => colours.includes(fill))
  const ground = isFilled('transparent') ? themeColorStyle : null
  return {
    isBlackBackground: isFilled('#000000') || ground === ThemeColorStyle.DARK,
    isWhiteBackground: isFilled('#FFFFFF', '#ffffff') || ground === ThemeColorStyle.LIGHT,
    isDsaBackground: isFilled('#FFF6DD', '#fff6dd') || ground === ThemeColorStyle.DSA,
  }
}

/**
 * The text colour of an item as `formatBranchFontColor` is to be given it. On a dark ground the
 * colour that the map styles give to texts could not be seen, so it becomes one that adapts.
 */
export const getAdaptableTextColour = (colour: Colour, isBlackBackground: boolean): Colour =>
  isBlackBackground && colour?.toLowerCase() === DARK_TEXT_COLOUR ? 'black' : colour

function adaptFill(fill: string, isBlackBackground: boolean, isLightBackground: boolean): string {
  const seen = isBlackBackground && BLACKS.includes(fill) ? 'white' : fill
  return isLightBackground && WHITES.includes(seen) ? 'black' : seen
}

/** A span as it is drawn: black and white give way to the background, every other colour stays. */
export function formatBranchFontColor(
  { textProps: { fill, textDecoration, ...textProps }, text }: TextSpan,
  colour: Colour,
  isBlackBackground: boolean,
  isWhiteBackground: boolean,
  isDsaBackground: boolean,
): ColouredSpan {
  const isLight = isWhiteBackground || isDsaBackground
  const isNeutral = !colour || BLACKS.includes(colour) || WHITES.includes(colour)
  const base = isNeutral ? (isLight ? 'black' : 'white') : colour
  const color = fill ? adaptFill(fill, isBlackBackground, isLight) : base
  const decoration = textDecoration ? { textDecorationLine: textDecoration } : null
  return { textProps: { ...textProps, ...decoration, color }, text }
}
