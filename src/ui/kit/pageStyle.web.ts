import { theme } from './theme'

/* Marks what the keyboard is at in our colour, and leaves the marking of touches to the widgets. */
const CSS = `
:focus-visible { outline-color: ${theme.colors.primary} }
* { -webkit-tap-highlight-color: transparent }
`

const sheet = document.createElement('style')
sheet.textContent = CSS
document.head.append(sheet)
