import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { FIELDS, findFocusable, isUsable } from '../kit/focusPlace'
import { toElement } from '../kit/toElement'

const FOCUS_EVENTS = ['blur', 'focus', 'focusout', 'focusin']

const hide = (event: Event) => event.stopImmediatePropagation()

/** Nobody hears of it: whoever is in the bar of a field is still in the field. */
function moveFocus(to: HTMLElement): void {
  for (const name of FOCUS_EVENTS) window.addEventListener(name, hide, { capture: true })
  to.focus()
  for (const name of FOCUS_EVENTS) window.removeEventListener(name, hide, { capture: true })
}

/** The way of the keyboard between a field and its bar, which stands elsewhere in the page. */
class BarKeys {
  private field: HTMLElement | null = null
  private isPassed = false

  constructor(private readonly getBar: () => HTMLElement | null) {}

  readonly onKeyDown = (event: KeyboardEvent): void => {
    const { activeElement: now } = document
    const bar = this.getBar()
    if (!bar || !(now instanceof HTMLElement)) return
    const buttons = findFocusable(bar).filter(isUsable)
    const isTaken = bar.contains(now)
      ? this.goOn(event, now, buttons)
      : this.enter(event, now, buttons)
    if (!isTaken) return
    event.preventDefault()
    event.stopPropagation()
  }

  /** The focus has gone elsewhere, and so from the field. */
  readonly onFocusOut = ({ target, relatedTarget }: FocusEvent): void => {
    if (!this.getBar()?.contains(target as Node)) return
    this.field?.dispatchEvent(new FocusEvent('focusout', { bubbles: true, relatedTarget }))
  }

  private enter(
    { key, shiftKey }: KeyboardEvent,
    now: HTMLElement,
    [first]: HTMLElement[],
  ): boolean {
    const isTab = key === 'Tab'
    const isEntering = isTab && !shiftKey && !this.isPassed && now.matches(FIELDS)
    this.isPassed &&= isTab
    if (!isEntering || !first) return false
    this.field = now
    moveFocus(first)
    return true
  }

  private goOn(
    { key, shiftKey }: KeyboardEvent,
    now: HTMLElement,
    buttons: HTMLElement[],
  ): boolean {
    const { field } = this
    const isPress = key === 'Enter' || key === ' '
    if (!field || !(isPress || key === 'Tab')) return false
    const stops = [field, ...buttons]
    const next = isPress ? field : stops[stops.indexOf(now) + (shiftKey ? -1 : 1)]
    this.isPassed = !next
    moveFocus(next ?? field)
    if (isPress) now.click()
    return true
  }
}

/**
 * Tab leads from a field through the buttons of its bar and back; the next one goes on from the field. A
 * press leaves the focus in the field, as one with the mouse does.
 */
export function useBarKeys(view: RefObject<View | null>): void {
  useEffect(() => {
    const { onKeyDown, onFocusOut } = new BarKeys(() => toElement(view.current))
    document.addEventListener('keydown', onKeyDown, { capture: true })
    document.addEventListener('focusout', onFocusOut)
    return () => {
      document.removeEventListener('keydown', onKeyDown, { capture: true })
      document.removeEventListener('focusout', onFocusOut)
    }
  }, [view])
}
