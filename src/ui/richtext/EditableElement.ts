import { getOffset, isBackward, placeSelection, readText } from './editableText'
import type { TextSelection } from './textEdit'

export interface EditableHandlers {
  isMultiline: boolean
  onChangeText?: (text: string) => void
  onSelectionChange?: (selection: TextSelection) => void
  onUndo?: () => void
  onRedo?: () => void
}

/** What may cover the lower end of the page while there is typing. */
const BAR_HEIGHT = 64

/**
 * An element in which the browser edits the text. After each edit the app tells how the text looks
 * now; the element is written anew only where the browser drew it differently, and never while a
 * text is being composed: that would end the composition.
 */
export class EditableElement {
  private text = ''
  private selection: TextSelection = { start: 0, end: 0 }
  private isBackward = false
  private isComposing = false
  private content: Element | null = null

  constructor(
    private readonly element: HTMLElement,
    private readonly getHandlers: () => EditableHandlers,
  ) {}

  /** Returns the function that ends it. */
  listen(): () => void {
    const ending = new AbortController()
    const { signal } = ending
    const { element } = this
    element.addEventListener('beforeinput', (event) => this.beforeInput(event), { signal })
    element.addEventListener('input', () => this.report(), { signal })
    element.addEventListener('keydown', (event) => this.keyDown(event), { signal })
    element.addEventListener('paste', (event) => this.paste(event), { signal })
    element.addEventListener('focus', () => this.showSelection(), { signal })
    element.addEventListener('compositionstart', () => this.compose(true), { signal })
    element.addEventListener('compositionend', () => this.compose(false), { signal })
    document.addEventListener('selectionchange', () => this.reportSelection(), { signal })
    return () => ending.abort()
  }

  /** Shows the text as it is drawn in another element. */
  draw(content: Element): void {
    const isFirst = this.content === null
    this.content = content
    if (this.isComposing) return
    this.text = content.textContent ?? ''
    if (isFirst) this.selection = { start: this.text.length, end: this.text.length }
    this.markEmpty()
    // Without a break at its end, an empty last line has no height and takes no cursor.
    const nodes = [...content.cloneNode(true).childNodes]
    if (!this.text || this.text.endsWith('\n')) nodes.push(document.createElement('br'))
    const next = document.createElement('div')
    next.append(...nodes)
    if (next.innerHTML === this.element.innerHTML) return
    this.element.replaceChildren(...next.childNodes)
    this.showSelection()
  }

  setSelection(start: number, end: number): void {
    this.selection = { start, end }
    this.isBackward = false
    this.showSelection()
  }

  private markEmpty(): void {
    this.element.toggleAttribute('data-empty', this.text === '')
  }

  private get hasFocus(): boolean {
    return document.activeElement === this.element
  }

  private showSelection(): void {
    if (!this.hasFocus || this.isComposing) return
    placeSelection(this.element, this.selection, this.isBackward)
  }

  private compose(isComposing: boolean): void {
    this.isComposing = isComposing
    if (isComposing) return
    this.report()
    // Korean begins the next composition at once; what is drawn then waits for its end.
    setTimeout(() => {
      if (this.content) this.draw(this.content)
    })
  }

  /** What was dragged away is dropped right after, at a place among the nodes that stand now. */
  private waitForDrop(): void {
    this.compose(true)
    setTimeout(() => this.compose(false))
  }

  /** The text first, then the selection that follows from it. */
  private report(): void {
    this.changeText(readText(this.element))
    this.reportSelection()
  }

  private changeText(text: string): void {
    if (text === this.text) return
    this.text = text
    this.markEmpty()
    this.getHandlers().onChangeText?.(text)
  }

  private reportSelection(): void {
    const range = this.getRange()
    if (!range) return
    const { element, text } = this
    this.isBackward = isBackward(range)
    const start = Math.min(getOffset(element, range.startContainer, range.startOffset), text.length)
    const end = Math.min(getOffset(element, range.endContainer, range.endOffset), text.length)
    if (start === this.selection.start && end === this.selection.end) return
    this.selection = { start, end }
    this.getHandlers().onSelectionChange?.(this.selection)
  }

  private getRange(): Range | null {
    const selection = this.hasFocus ? document.getSelection() : null
    const range = selection?.rangeCount ? selection.getRangeAt(0) : null
    return range && this.element.contains(range.commonAncestorContainer) ? range : null
  }

  /** Browsers break lines and take back edits each in their own way. */
  private beforeInput(event: InputEvent): void {
    if (event.isComposing) return
    if (event.inputType === 'deleteByDrag') this.waitForDrop()
    const { isMultiline, onUndo, onRedo } = this.getHandlers()
    const breakLine = () => (isMultiline ? this.insert('\n') : this.element.blur())
    const own: Partial<Record<string, () => void>> = {
      insertParagraph: breakLine,
      insertLineBreak: breakLine,
      historyUndo: onUndo,
      historyRedo: onRedo,
    }
    const { data } = event
    const run = own[event.inputType] ?? (data?.includes('\n') ? () => this.insert(data) : undefined)
    if (!run && !event.inputType.startsWith('format')) return
    event.preventDefault()
    run?.()
  }

  private keyDown(event: KeyboardEvent): void {
    if (event.isComposing || event.altKey || !(event.ctrlKey || event.metaKey)) return
    const key = event.key.toLowerCase()
    if (key !== 'z' && key !== 'y') return
    event.preventDefault()
    const { onUndo, onRedo } = this.getHandlers()
    if (key === 'z' && !event.shiftKey) onUndo?.()
    else onRedo?.()
  }

  private paste(event: ClipboardEvent): void {
    if (this.isComposing) return
    event.preventDefault()
    this.insert(event.clipboardData?.getData('text/plain') ?? '')
  }

  /** The element itself changes when the new text is drawn. */
  private insert(given: string): void {
    const lines = given.replaceAll(/\r\n?/g, '\n')
    const text = this.getHandlers().isMultiline ? lines : lines.replaceAll('\n', ' ')
    if (!this.hasFocus || !text) return
    this.reportSelection()
    const { start, end } = this.selection
    const cursor = start + text.length
    this.changeText(this.text.slice(0, start) + text + this.text.slice(end))
    this.setSelection(cursor, cursor)
    this.getHandlers().onSelectionChange?.(this.selection)
    requestAnimationFrame(() => this.scrollToCursor())
  }

  /** A browser does it only for what it inserts itself. */
  private scrollToCursor(): void {
    this.reportSelection()
    const range = this.isComposing ? null : this.getRange()
    if (!range) return
    const marker = document.createElement('span')
    marker.style.scrollMarginBottom = `${BAR_HEIGHT}px`
    range.insertNode(marker)
    marker.scrollIntoView({ block: 'nearest', inline: 'nearest' })
    marker.remove()
    this.element.normalize()
    this.showSelection()
  }
}
