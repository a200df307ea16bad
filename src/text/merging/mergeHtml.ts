import { type HtmlLine, joinHtml, splitHtml } from './htmlLines'
import { mergeLines, type Versions } from './mergeLines'

const getWords = ({ around, html }: HtmlLine): string => [...around, html].join('')

/** Of lists and tables too, each item is a line by itself. */
export function mergeHtml({ begun, theirs, mine }: Versions<string>): string {
  const versions = { begun: splitHtml(begun), theirs: splitHtml(theirs), mine: splitHtml(mine) }
  return joinHtml(mergeLines(versions, getWords, (line) => line.mine))
}
