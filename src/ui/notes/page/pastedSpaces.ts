/** What pages are laid out with. */
export const BOXES =
  'div, section, article, header, footer, main, aside, nav, form, fieldset, details, summary, figure, figcaption, address'

export const BLOCKS = `p, ul, ol, dl, table, h1, h2, h3, h4, h5, h6, blockquote, pre, hr, ${BOXES}`

/** Between their parts there is no text, only the line breaks of their source. */
const FRAMES = 'ul, ol, dl, table, thead, tbody, tfoot, tr'

const KEPT_SPACES = /white-space[\w-]*:\s*(pre|break)/i

/**
 * Chats and the like show line breaks and several spaces as they are written. Firefox doesn't copy that style: there
 * the plain text tells of the breaks.
 */
export function keepSpaces(root: HTMLElement, plain: string): void {
  const isKept = !root.querySelector(`br, li, ${BLOCKS}`) && /\S\s*\n\s*\S/.test(plain)
  for (const text of listTexts(root)) {
    const style = text.parentElement?.closest('[style*="white-space"]')?.getAttribute('style')
    if (text.parentElement?.matches(`${FRAMES}, pre, pre *`)) continue
    if (!isKept && !KEPT_SPACES.test(style ?? '')) continue
    const [first = '', ...lines] = writeSpaces(text.data).split('\n')
    text.replaceWith(first, ...lines.flatMap((line) => [document.createElement('br'), line]))
  }
}

/** Browsers show only one of several spaces, and none at the start of a line. */
export const writeSpaces = (text: string): string =>
  text.replace(/\t/g, '    ').replace(/([\n ]) /g, '$1\u00a0')

/** Between blocks, line breaks of the source would become empty paragraphs. */
export function dropBlanks(root: HTMLElement): void {
  const blanks = listTexts(root).filter((text) => {
    const isAtBlock = [text.previousSibling, text.nextSibling].some(
      (each) => each instanceof Element && each.matches(BLOCKS),
    )
    const isBetween = isAtBlock || text.parentElement?.matches(FRAMES)
    return isBetween && !/[^ \t\r\n]/.test(text.data)
  })
  for (const blank of blanks) blank.remove()
}

function listTexts(root: HTMLElement): Text[] {
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
  const texts: Text[] = []
  while (walker.nextNode()) texts.push(walker.currentNode as Text)
  return texts
}
