import { StyleSheet, type TextStyle } from 'react-native'
import { getRunStyle } from './runStyle'

interface Run {
  text: string
  styles: readonly string[]
}

export interface LineFit {
  numberOfLines?: number
  style?: TextStyle
}

const NORMAL_SIZE = 16
const LINE_HEIGHT = 1.4

const readSize = ({ styles }: Run): number =>
  StyleSheet.flatten(getRunStyle(styles, {})).fontSize ?? NORMAL_SIZE

/**
 * How many lines a box of this height shows in full, and how high they are. Lines of several sizes
 * can't be counted beforehand: they are cut by the box.
 */
export function fitLines(runs: readonly Run[], height: number): LineFit {
  const sizes = new Set(runs.filter(({ text }) => text.trim()).map(readSize))
  const [fontSize = NORMAL_SIZE] = sizes
  if (sizes.size > 1) return {}
  const lineHeight = Math.round(fontSize * LINE_HEIGHT)
  const numberOfLines = Math.max(1, Math.floor(height / lineHeight))
  return { numberOfLines, style: { fontSize, lineHeight } }
}
