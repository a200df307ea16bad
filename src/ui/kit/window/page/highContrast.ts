export const contrastRules = `
/* High-contrast colours of a system leave out grounds and shadows. What is chosen gets a frame, and a wider one
   while it has the focus; choices without words, sliders and progress keep their colours. */
@media (forced-colors: active) {
  :is([aria-selected=true], [aria-pressed=true], [role=radio][aria-checked=true]) { outline: 2px solid CanvasText; outline-offset: -2px }
  :is([aria-selected=true], [aria-pressed=true], [role=radio][aria-checked=true]):focus-visible { outline-width: 5px }
  [aria-pressed=true] { outline-offset: 1px }
  [role=tab]:not([aria-selected=true]) { border-color: Canvas !important }
  [role=radio]:not(:has([dir])), [role=slider], [role=progressbar] { forced-color-adjust: none }
  [role=status][aria-live=off], [role=tooltip] { outline: 1px solid }
}
`
