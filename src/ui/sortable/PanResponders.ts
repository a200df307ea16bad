export interface PanMove {
  /** The way since the touch began. */
  dx: number
  dy: number
  /** The finger in window coordinates. */
  moveX: number
  moveY: number
}

/** Who wants to take a touch over from the views below it. */
export interface PanResponderConfig {
  onMoveShouldSetPanResponder(move: PanMove): boolean
  onPanResponderGrant(): void
  onPanResponderMove(move: PanMove): void
  onPanResponderRelease(): void
  /** Something else took the touch. */
  onPanResponderTerminate(): void
  /** After either of the two. */
  onPanResponderEnd(): void
  /** The touch ended, and nobody had claimed it. */
  onTouchEnd(): void
}

/** Gives each touch to the first of the registered ones that claims it, until the touch ends. */
export class PanResponders {
  private readonly configs = new Map<number, PanResponderConfig>()
  private lastId = 0
  private owner: PanResponderConfig | null = null

  readonly setPanResponderConfig = (config: PanResponderConfig): number => {
    this.lastId += 1
    this.configs.set(this.lastId, config)
    return this.lastId
  }

  readonly cleanUpPanResponder = (id: number): void => {
    if (this.owner === this.configs.get(id)) this.owner = null
    this.configs.delete(id)
  }

  /** Whether somebody has the touch. */
  move(move: PanMove): boolean {
    if (!this.owner) {
      this.owner =
        [...this.configs.values()].find((config) => config.onMoveShouldSetPanResponder(move)) ??
        null
      this.owner?.onPanResponderGrant()
    }
    this.owner?.onPanResponderMove(move)
    return this.owner !== null
  }

  end(isReleased: boolean): void {
    const { owner } = this
    this.owner = null
    if (!owner) {
      for (const config of this.configs.values()) config.onTouchEnd()
      return
    }
    if (isReleased) owner.onPanResponderRelease()
    else owner.onPanResponderTerminate()
    owner.onPanResponderEnd()
  }
}
