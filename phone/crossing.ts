// Passes values between the phone and the app, whose code runs in a separate realm with its own built-in
// objects.
import vm from 'node:vm'

export type Call = (...args: unknown[]) => unknown
type Class = { prototype: object }

/** Create objects in the app's own realm. */
type Makers = {
  list: (values: unknown[]) => unknown
  record: (entries: [string, unknown][]) => unknown
  bytes: (buffer: Buffer) => unknown
  error: (error: { message: string; code?: string }) => Error
}

const makers = `({
  list: values => Array.from(values),
  record: entries => Object.fromEntries(entries),
  bytes: buffer => Uint8Array.from(buffer),
  error: ({ message, code }) => Object.assign(new Error(message), code && { code }),
})`

const isClass = (value: unknown) => typeof value === 'function' && /^class\b/.test(String(value))

const isRecord = (value: unknown): value is object =>
  value instanceof Object && Object.getPrototypeOf(value) === Object.prototype

export function createCrossing(context: vm.Context) {
  const inApp = vm.runInContext(makers, context) as Makers

  /**
   * Copies lists, records and bytes for the app. Functions and classes are wrapped, so that the app can call
   * them.
   */
  function toApp(value: unknown): unknown {
    if (isClass(value)) return exposeClass(value as Class)
    if (typeof value === 'function') return expose(value as Call)
    if (Buffer.isBuffer(value)) return inApp.bytes(value)
    if (Array.isArray(value)) return inApp.list(value.map(toApp))
    if (!isRecord(value)) return value
    return inApp.record(Object.entries(value).map(([name, part]) => [name, toApp(part)]))
  }

  function fail(error: unknown): never {
    throw inApp.error(error instanceof Error ? error : new Error(String(error)))
  }

  /**
   * Wraps a function of the phone: what it returns or throws is copied for the app, as are the arguments of
   * the app's callbacks.
   */
  function expose(answer: Call): Call {
    const toPhone = (value: unknown) =>
      typeof value === 'function'
        ? (...args: unknown[]) => (value as Call)(...args.map(toApp))
        : value
    return function (this: unknown, ...args) {
      try {
        const result = answer.apply(this, args.map(toPhone))
        return result instanceof Promise ? result.then(toApp).catch(fail) : toApp(result)
      } catch (error) {
        return fail(error)
      }
    }
  }

  function exposeClass(native: Class) {
    const members = Object.entries(Object.getOwnPropertyDescriptors(native.prototype))
    for (const [name, { value, get }] of members) {
      if (name === 'constructor') continue
      const member = get ? { get: expose(get) } : { value: expose(value as Call) }
      Object.defineProperty(native.prototype, name, member)
    }
    return native
  }

  return toApp
}
