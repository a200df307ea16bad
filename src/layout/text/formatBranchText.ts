import type { TextSpan } from './textProperties'

/** The spans of a line as they are drawn: without line breaks and without the doubled first space. */
export const formatBranchText = (spans: readonly TextSpan[] = []): TextSpan[] =>
  spans
    .filter(({ text }) => !text.includes('\n'))
    .map((span) => ({ ...span, text: span.text.replace('  ', ' ') }))
