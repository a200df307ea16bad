interface ColorManagerOptions {
  /** In the order in which they are proposed. */
  colors: readonly string[]
  used?: readonly string[]
}

const isSame = (one: string | undefined, other: string) =>
  one?.toLowerCase() === other.toLowerCase()

/** Proposes colours in turn. Once all of them are used, it begins anew. */
export class ColorManager {
  readonly colors: readonly string[]
  availableColors: string[] = []
  usedColors: string[] = []

  constructor({ colors, used = [] }: ColorManagerOptions) {
    if (!colors) throw new Error('options.colors is missing')
    this.colors = colors
    this.resetColors()
    for (const color of used) {
      if (this.availableColors.length === 0) this.resetColors()
      this.setColorUsed(color)
    }
  }

  /** Another one than the given one, as long as there are several. */
  getNextColor(colorToAvoid = '', markAsUsed = false): string {
    const isLast =
      this.availableColors.length === 1 && isSame(this.availableColors[0], colorToAvoid)
    if (isLast || this.availableColors.length === 0) this.resetColors()
    const [first = '', second = first] = this.availableColors
    const color = isSame(first, colorToAvoid) ? second : first
    if (markAsUsed) this.setColorUsed(color)
    return color
  }

  setColorUsed(color: string): this {
    const index = this.availableColors.findIndex((each) => isSame(each, color))
    if (index >= 0) {
      this.availableColors.splice(index, 1)
      this.usedColors.push(color)
    }
    return this
  }

  resetColors(): this {
    this.availableColors = [...this.colors]
    return this
  }
}
