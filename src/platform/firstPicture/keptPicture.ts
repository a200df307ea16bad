/** By this name the browser's small storage keeps it. */
export const KEPT_PICTURE = 'firstPicture'

export interface KeptPicture {
  /** Of the window it was drawn for. */
  width: number
  html: string
  css: string
  /** Where the icons come from. */
  iconFont: string
}

/** What was pressed in it. */
export interface Press {
  x: number
  y: number
  label: string
}

/** By this a pressed control is known again, once the app has drawn its own. */
export function labelOf(pressed: EventTarget | null): string {
  const control = (pressed as Element | null)?.closest('[role]')
  return control
    ? `${control.getAttribute('role')} ${control.getAttribute('aria-label') ?? control.textContent}`
    : ''
}
