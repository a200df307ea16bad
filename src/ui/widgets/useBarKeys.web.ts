import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { newId } from '../../platform/random'
import { FIELDS, findFocusable, isUsable } from '../kit/focusPlace'
import { toElement } from '../kit/toElement'

/** The way of the keys through a bar. Its field keeps the focus, and names the button that is reached. */
class BarKeys {
  private reached: HTMLElement | undefined
  private isPressing = false

  constructor(private readonly getBar: () => HTMLElement | null) {}

  readonly onKeyDown = (event: KeyboardEvent): void => {
    const { activeElement: field } = document
    const bar = this.getBar()
    if (!bar || !field?.matches(FIELDS) || event.key === 'Shift') return
    const isTaken = event.key === 'Tab' ? this.step(event, bar, field) : this.press(event, field)
    if (!isTaken) return
    event.preventDefault()
    event.stopPropagation()
  }

  readonly leave = (): void => {
    if (!this.reached) return
    delete this.reached.dataset.reached
    this.reached = undefined
    document.activeElement?.removeAttribute('aria-activedescendant')
  }

  private step({ shiftKey }: KeyboardEvent, bar: HTMLElement, field: Element): boolean {
    const buttons: (HTMLElement | undefined)[] = findFocusable(bar).filter(isUsable)
    const place = buttons.indexOf(this.reached)
    const next = buttons[place + (shiftKey ? -1 : 1)]
    this.leave()
    if (next) this.reach(next, field)
    // Before the first button comes the field.
    return next !== undefined || (shiftKey && place === 0)
  }

  private reach(button: HTMLElement, field: Element): void {
    this.reached = button
    button.dataset.reached = ''
    button.id ||= newId()
    field.setAttribute('aria-activedescendant', button.id)
  }

  /** Any other key is meant for the field. */
  private press({ key, repeat }: KeyboardEvent, field: Element): boolean {
    const { reached } = this
    this.leave()
    // One that is held goes on belonging to the button.
    if (repeat) return this.isPressing
    this.isPressing = reached !== undefined && (key === 'Enter' || key === ' ')
    if (!this.isPressing) return false
    // Where the press ends the typing, a browser's next Tab goes on from what was scrolled to last.
    field.scrollIntoView({ block: 'nearest' })
    reached?.click()
    return true
  }
}

/**
 * Tab leads from a field to the buttons of its bar, which stands elsewhere in the page, and from the last
 * one to what follows the field.
 */
export function useBarKeys(view: RefObject<View | null>): void {
  useEffect(() => {
    const { onKeyDown, leave } = new BarKeys(() => toElement(view.current))
    document.addEventListener('keydown', onKeyDown, { capture: true })
    document.addEventListener('pointerdown', leave, { capture: true })
    return () => {
      document.removeEventListener('keydown', onKeyDown, { capture: true })
      document.removeEventListener('pointerdown', leave, { capture: true })
    }
  }, [view])
}
