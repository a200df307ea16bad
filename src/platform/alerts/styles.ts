import { SYSTEM_FONTS } from '../fonts/systemFonts'

const CSS = `
dialog.alert {
  box-sizing: border-box; width: min(340px, calc(100vw - 48px)); max-height: calc(100vh - 48px);
  margin: auto; padding: 0; border: 0; border-radius: 4px; overflow: auto; outline: 1px solid transparent;
  background: #fff; color: #3c3f43; box-shadow: 0 8px 32px rgb(0 0 0 / 25%);
  font: 16px/24px ${SYSTEM_FONTS};
}
dialog.alert::backdrop { background: rgb(0 0 0 / 50%) }
dialog.alert div { padding: 16px 16px 0; overflow-wrap: anywhere }
dialog.alert h2 { margin: 0 0 8px; font-size: 20px; line-height: 28px; font-weight: 600 }
dialog.alert p { margin: 0; white-space: pre-line }
dialog.alert menu {
  position: sticky; bottom: 0; background: inherit;
  display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px;
  margin: 0; padding: 16px 4px 8px;
}
dialog.alert button {
  min-width: 64px; min-height: 44px; padding: 8px 12px; border: 0; border-radius: 22px;
  background: none; color: #0870d4; font: inherit; font-size: 14px; font-weight: 600; cursor: pointer;
}
dialog.alert .destructive { color: #b00020 }
dialog.alert button:hover { background: #3c3f430f }
dialog.alert button:focus-visible { outline: 2px solid #0d84f6; outline-offset: -2px }
`

/** The look of the browser's alerts. It travels with each one, so that no order of loading matters. */
export function styles(): HTMLStyleElement {
  const sheet = document.createElement('style')
  sheet.textContent = CSS
  return sheet
}
