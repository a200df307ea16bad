/** Markup shows no line breaks of the text; this puts one in the place of each. */
export const nl2br = (text: string): string => text.replaceAll('\n', '<br>')
