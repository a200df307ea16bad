const SEEN = 'img, picture, svg, video, audio, iframe, hr, table, input, canvas, math'

/** Without text, pictures and the like. Editors leave a lone zero-width space in an empty text. */
export const isBlank = (notes: HTMLElement): boolean =>
  !notes.querySelector(SEEN) && !/[^\s\u200B\uFEFF]/.test(notes.textContent ?? '')
