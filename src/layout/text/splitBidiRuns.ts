const HAS_RIGHT_TO_LEFT = /[\u0590-\u06FF\u0780-\u07BF]/
const RUNS = /[\u0590-\u06FF\u0780-\u07BF]+|[^\u0590-\u06FF\u0780-\u07BF]+/g

/** Cuts a text where Hebrew, Arabic or Thaana begins or ends. */
export const splitBidiRuns = (text: string): string[] =>
  HAS_RIGHT_TO_LEFT.test(text) ? (text.match(RUNS) ?? []) : [text]
