import Graphemer from 'graphemer'

const splitter = new Graphemer()

/**
 * Texts in which every unit is a character of its own: Latin, Greek, Cyrillic, Japanese, Chinese and
 * Korean without combining marks. The splitter takes a hundred times as long for them.
 */
const SIMPLE_TEXT =
  /^[\t\n -~\u00A0-\u00AC\u00AE-\u02FF\u0370-\u0482\u2010-\u2027\u3000-\u3029\u3030-\u3098\u309B-\u9FFF\uAC00-\uD7A3\uFF01-\uFF9D]*$/

/** The characters as people see them: an emoji with its modifiers is one. */
export const splitGraphemes = (text: string): string[] =>
  SIMPLE_TEXT.test(text) ? text.split('') : splitter.splitGraphemes(text)
