import { theme } from '../../theme'

export const focusRules = `
/* Where the keyboard is. Text fields show it by their border and caret; the ground of a dialog only holds the
   focus for what is on it, unlike an entry that arrow keys lead to. Canvases open at half of their size or less. */
:focus-visible { outline-color: ${theme.colors.primary} }
[data-canvas] :focus-visible { outline: 6px solid ${theme.colors.primary} }
[data-reached], input[role=switch]:focus-visible { outline: auto 1px ${theme.colors.primary} }
[role=option] { outline-offset: -2px }
input:focus, textarea:focus, [tabindex="-1"]:not([role=option]):focus { outline: none }
`
