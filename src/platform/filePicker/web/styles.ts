import { SYSTEM_FONTS } from '../../fonts/systemFonts'

const CSS = `
dialog.crop {
  box-sizing: border-box; width: 100vw; height: 100vh; height: 100dvh;
  max-width: none; max-height: none; margin: 0; border: 0; padding: 0;
  background: #22252a; color: #fff; font: 16px/24px ${SYSTEM_FONTS};
}
dialog.crop[open] { display: flex; flex-direction: column }
dialog.crop h2 { margin: 0; padding: 16px; font-size: 20px; line-height: 28px; font-weight: 600 }
dialog.crop .stage { position: relative; margin: auto; min-height: 0; overflow: hidden }
dialog.crop img, dialog.crop .frame { user-select: none; -webkit-user-select: none }
dialog.crop img {
  display: block; max-width: calc(100vw - 48px);
  max-height: calc(100vh - 160px); max-height: calc(100dvh - 160px);
}
dialog.crop .frame {
  position: absolute; inset: 0; box-sizing: border-box; border: 2px solid #fff;
  box-shadow: 0 0 0 9999px rgb(0 0 0 / 55%); cursor: move; touch-action: none;
}
/* In a small frame there is still room between them to move it. */
dialog.crop .corner {
  position: absolute; width: min(44px, 36%); height: min(44px, 36%); touch-action: none;
}
dialog.crop .corner::after {
  content: ''; position: absolute; width: 20px; height: 20px; border: 0 solid #fff;
}
dialog.crop .left { left: -2px }
dialog.crop .right { right: -2px }
dialog.crop .top { top: -2px }
dialog.crop .bottom { bottom: -2px }
dialog.crop .left::after { left: 0; border-left-width: 5px }
dialog.crop .right::after { right: 0; border-right-width: 5px }
dialog.crop .top::after { top: 0; border-top-width: 5px }
dialog.crop .bottom::after { bottom: 0; border-bottom-width: 5px }
dialog.crop .left.top, dialog.crop .right.bottom { cursor: nwse-resize }
dialog.crop .right.top, dialog.crop .left.bottom { cursor: nesw-resize }
dialog.crop menu { display: flex; justify-content: space-between; gap: 8px; margin: 0; padding: 16px }
dialog.crop button {
  min-width: 64px; min-height: 44px; padding: 8px 16px; border: 0; border-radius: 22px;
  background: none; color: #fff; font: inherit; font-size: 14px; font-weight: 600; cursor: pointer;
}
dialog.crop button:last-child { background: #0870d4 }
dialog.crop button:hover { filter: brightness(0.9) }
dialog.crop :focus-visible { outline: 3px solid #6db6ff; outline-offset: -2px }
`

/** The look of the browser's crop dialog, which travels with it. */
export function styles(): HTMLStyleElement {
  const sheet = document.createElement('style')
  sheet.textContent = CSS
  return sheet
}
