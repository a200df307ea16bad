import { runListCommand } from './runListCommand'
import type { WritingPlace } from './selection'

/** Tab moves list items and goes from cell to cell. Where it has nothing to do, it leaves the notes. */
export function handleTabKey(notes: HTMLElement, place: WritingPlace): void {
  notes.addEventListener('keydown', (event) => {
    const { key, shiftKey, altKey, ctrlKey, metaKey, isComposing } = event
    if (key !== 'Tab' || altKey || ctrlKey || metaKey || isComposing) return
    const around = place.find('li, td, th')
    const isHandled = around?.matches('li')
      ? moveItem(around, shiftKey)
      : around !== null && goToCell(notes, around, shiftKey ? -1 : 1, place)
    if (isHandled) event.preventDefault()
  })
}

/** The first item of a list has none above it that could take it in. */
function moveItem(item: HTMLElement, isOut: boolean): boolean {
  if (!isOut && !item.previousElementSibling) return false
  runListCommand(isOut ? 'outdent' : 'indent')
  return true
}

function goToCell(notes: HTMLElement, cell: Element, step: number, place: WritingPlace): boolean {
  const table = cell.closest('table') ?? notes
  const cells = [...table.querySelectorAll('td, th')].filter(
    (each) => each.closest('table') === table,
  )
  const next = cells[cells.indexOf(cell) + step]
  if (!next) return false
  const range = document.createRange()
  range.selectNodeContents(next)
  place.moveTo(range)
  next.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  return true
}
