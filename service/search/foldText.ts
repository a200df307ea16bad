/** Letters that aren't made of another one and a mark, though people leave the mark out. */
const LETTERS: Readonly<Record<string, string>> = {
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ø: 'o',
  đ: 'd',
  ł: 'l',
  ı: 'i',
  '’': "'",
  '‘': "'",
}

/** The text as searches compare it: without letter case and accents, in plain and full width alike. */
export const foldText = (text: string): string =>
  text
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[ßæœøđłı’‘]/g, (letter) => LETTERS[letter] ?? letter)
