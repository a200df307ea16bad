/** Seeded chance: the same seed gives the same run. */
export class Chance {
  private state: number

  constructor(seed: number) {
    this.state = (seed * 2654435761) >>> 0
  }

  /** From 0 up to, not including, 1. */
  next = (): number => {
    this.state = (this.state + 0x6d2b79f5) >>> 0
    let t = this.state
    t = Math.imul(t ^ (t >>> 15), t | 1)
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }

  below(limit: number): number {
    return Math.floor(this.next() * limit)
  }

  happens(probability: number): boolean {
    return this.next() < probability
  }

  pick<T>(list: readonly T[]): T {
    return list[this.below(list.length)] as T
  }

  pickByFrequency<T>(list: readonly (readonly [value: T, frequency: number])[]): T {
    let left = this.next() * list.reduce((sum, [, frequency]) => sum + frequency, 0)
    const found = list.find(([, frequency]) => {
      left -= frequency
      return left < 0
    })
    return (found ?? list[0])?.[0] as T
  }

  fill = <T extends ArrayBufferView>(bytes: T): T => {
    const view = new Uint8Array(bytes.buffer, bytes.byteOffset, bytes.byteLength)
    for (let i = 0; i < view.length; i += 1) view[i] = this.below(256)
    return bytes
  }
}
