import type { TextSelection } from './textEdit'

/** Made by us to keep the last line open; it is no part of the text. */
const isLineEnd = (node: Node): boolean =>
  node instanceof HTMLElement && node.dataset.end !== undefined

function readNode(node: Node): string {
  if (node instanceof Text) return node.data
  if (node.nodeName === 'BR') return isLineEnd(node) ? '' : '\n'
  return [...node.childNodes].map(readNode).join('')
}

/** The text of an element that the browser edits. It may have put a line break at the very end. */
export function readText(element: HTMLElement): string {
  const text = readNode(element)
  const last = element.lastChild
  return last?.nodeName === 'BR' && !isLineEnd(last) ? text.slice(0, -1) : text
}

/** How many UTF-16 units stand before a place in the element. */
export function getOffset(element: HTMLElement, node: Node, offset: number): number {
  const range = document.createRange()
  range.selectNodeContents(element)
  range.setEnd(node, offset)
  return readNode(range.cloneContents()).length
}

/** The place after so many units: at the end of a run rather than at the beginning of the next. */
function findPlace(element: HTMLElement, offset: number): [node: Node, offset: number] {
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  let rest = offset
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    const { length } = node as Text
    if (rest <= length) return [node, rest]
    rest -= length
  }
  return [
    element,
    element.lastChild && isLineEnd(element.lastChild) ? 0 : element.childNodes.length,
  ]
}

export function placeSelection(element: HTMLElement, { start, end }: TextSelection): void {
  const [startNode, startOffset] = findPlace(element, start)
  const [endNode, endOffset] = findPlace(element, end)
  document.getSelection()?.setBaseAndExtent(startNode, startOffset, endNode, endOffset)
}
