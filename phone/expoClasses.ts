// The native classes that Expo's packages expect, each by its name.

type Listener = (...args: unknown[]) => void

export class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>()

  private of(name: string) {
    const found = this.listeners.get(name) ?? new Set()
    this.listeners.set(name, found)
    return found
  }
  addListener(name: string, listener: Listener) {
    this.of(name).add(listener)
    return { remove: () => this.removeListener(name, listener) }
  }
  removeListener(name: string, listener: Listener) {
    this.of(name).delete(listener)
  }
  removeAllListeners(name: string) {
    this.of(name).clear()
  }
  emit(name: string, ...args: unknown[]) {
    for (const listener of [...this.of(name)]) listener.apply(this, args)
  }
}

export class NativeModule extends EventEmitter {
  constructor(readonly __expo_module_name__: string) {
    super()
  }
}

export class SharedObject extends EventEmitter {
  release() {}
}

export class SharedRef extends SharedObject {}
