/** For a field of one line: a browser's would join the words at its line breaks, and store them so. */
export const toOneLine = (text: string): string => text.replace(/\r\n?|\n/g, ' ')
