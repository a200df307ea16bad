type Listener = (...args: unknown[]) => void

/** The classes of Expo's native side, from which its packages derive theirs. */
export class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>()

  addListener(name: string, listener: Listener) {
    const all = this.listeners.get(name) ?? new Set()
    this.listeners.set(name, all.add(listener))
    return { remove: () => this.removeListener(name, listener) }
  }

  removeListener(name: string, listener: Listener): void {
    this.listeners.get(name)?.delete(listener)
  }

  removeAllListeners(name: string): void {
    this.listeners.delete(name)
  }

  listenerCount(name: string): number {
    return this.listeners.get(name)?.size ?? 0
  }

  emit(name: string, ...args: unknown[]): void {
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener(...args)
  }
}

export class SharedObject extends EventEmitter {
  release(): void {}
}

export class SharedRef extends SharedObject {}

export class NativeModule extends EventEmitter {}
