export const fingerRules = `
* { -webkit-tap-highlight-color: transparent }
/* A switch is smaller than a finger, so it can be pressed around it. */
input[role=switch] { inset: -12px -2px; width: 44px; height: 44px }
/* A double press would mark the words on what is no button to the browser. */
[role=tab], div:is([role=combobox], [role=checkbox], [role=radio]) { user-select: none; -webkit-user-select: none }
/* What saves a text is barred by its first press. The second one would take the focus from the field. */
[data-keyboard-bar] :disabled * { pointer-events: none }

/* A swipe beyond the first tab or column would leave the app. A pull at the top would load it anew, and without a
   network it would be gone. */
:root { overscroll-behavior: none }
/* Pages that are turned by their tabs alone leave fingers to the pages around them. */
[data-still-pages] { touch-action: auto !important }
/* A field that takes the focus in a sheet that still rises would push the sheet out of its place. */
[data-sheet-area] > div { overflow: clip !important }
/* The free room that long lists keep for their rows: held on to, what one reads would jump as they come. */
div:empty { overflow-anchor: none }
`
