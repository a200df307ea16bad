/** The emoji by each of its names. A table has one emoji a line, with its names behind it. */
export const readEmojiTable = (table: string): ReadonlyMap<string, string> =>
  new Map(
    table
      .trim()
      .split('\n')
      .flatMap((line) => {
        const [emoji = '', ...names] = line.split(' ')
        return names.map((name): [string, string] => [name, emoji])
      }),
  )
