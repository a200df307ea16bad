import type { TextStyle } from 'react-native'
import { scale } from '../kit/scale'

interface Run {
  text: string
  styles: readonly string[]
}

const NORMAL_SIZE = 16
const LINE_HEIGHT = 1.4

function readSize({ styles }: Run): number {
  const name = styles.findLast((each) => each.startsWith('fontsize-'))
  return Number.parseInt(name?.slice('fontsize-'.length) ?? '', 10) || scale(NORMAL_SIZE)
}

/**
 * How many lines a box of this height shows in full, and how high they are. Lines of several sizes
 * can't be counted beforehand: they are cut by the box.
 */
export function fitLines(
  runs: readonly Run[],
  height: number,
): { numberOfLines?: number; style: TextStyle } {
  const sizes = new Set(runs.filter(({ text }) => text.trim()).map(readSize))
  const [fontSize = scale(NORMAL_SIZE)] = sizes
  if (sizes.size > 1) return { style: { fontSize: scale(NORMAL_SIZE) } }
  const lineHeight = Math.round(fontSize * LINE_HEIGHT)
  const numberOfLines = Math.max(1, Math.floor(height / lineHeight))
  return { numberOfLines, style: { fontSize, lineHeight } }
}
