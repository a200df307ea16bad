const CSS = `
dialog.alert {
  box-sizing: border-box; width: min(340px, calc(100vw - 48px)); max-height: calc(100vh - 48px);
  margin: auto; padding: 0; border: 0; border-radius: 12px; overflow: auto;
  background: #fff; color: #3c4043; box-shadow: 0 8px 32px rgb(0 0 0 / 25%);
  font: 15px/1.45 OpenSans-Regular, system-ui, sans-serif;
}
dialog.alert::backdrop { background: rgb(0 0 0 / 45%) }
dialog.alert div { padding: 24px 24px 0; overflow-wrap: anywhere }
dialog.alert h2 { margin: 0 0 8px; font-size: 18px; line-height: 1.35 }
dialog.alert p { margin: 0; white-space: pre-line }
dialog.alert menu {
  display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px;
  margin: 0; padding: 16px 12px 12px;
}
dialog.alert button {
  min-height: 40px; padding: 8px 12px; border: 0; border-radius: 8px;
  background: none; color: #0d6fcf; font: inherit; font-weight: 600; cursor: pointer;
}
dialog.alert button:hover { background: #0d84f014 }
dialog.alert button:focus-visible { outline: 2px solid #0d84f0; outline-offset: -2px }
`

/** The look of the browser's alerts. It travels with each one, so that no order of loading matters. */
export function styles(): HTMLStyleElement {
  const sheet = document.createElement('style')
  sheet.textContent = CSS
  return sheet
}
