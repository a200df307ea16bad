import { IS_FIREFOX } from './isFirefox'
import { create } from './parts'

/** Of list items that are selected together, Firefox joins the words, unless another block stands between them. */
export function formatBlocks(name: 'h2' | 'p'): void {
  const isOne = !IS_FIREFOX || getSelection()?.isCollapsed
  const between = [...(isOne ? [] : document.querySelectorAll('li'))].map((item) => {
    const block = create(name, '', '-')
    item.before(block)
    return block
  })
  const remove = () => {
    for (const block of between) block.remove()
  }
  // Before anybody else hears of the change and reads the notes.
  addEventListener('input', remove, { capture: true, once: true })
  document.execCommand('formatBlock', false, name)
  remove()
}
