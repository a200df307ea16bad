import { makeMutable } from 'react-native-reanimated'

/** How high the titles of sections are drawn, by the sections' ids. */
export type TitleHeights = Readonly<Partial<Record<string, number>>>

/** One without a name is taken where the name would stand. */
const LEAST = 32

/** Where a mouse takes sections. */
export class TitleBars {
  readonly heights = makeMutable<TitleHeights>({})
  /** Once more: on phones, what is written for the animation thread can't be read at once. */
  private known: TitleHeights = {}

  readonly note = (id: string, drawn: number): void => {
    const height = Math.max(LEAST, drawn)
    // Under another screen it has none.
    if (drawn === 0 || this.known[id] === height) return
    this.known = { ...this.known, [id]: height }
    this.heights.value = this.known
  }
}
