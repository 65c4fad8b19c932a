/** What keeps the local database over a restart: a journal, a list of texts that only grows. */
export type DatabaseStorage = {
  /** All texts, oldest first; none on a fresh install. */
  read(): Promise<string[]>
  /** Whether `read` failed because the file is damaged. Any other trouble may soon be over. */
  isDamage(error: unknown): boolean
  /**
   * Adds texts, all or none, in the order of the calls. Either they are stored when it returns, or
   * the promise tells when they are, or that they cannot be; by then they are already on their way, so
   * that they survive a page that closes right after the call.
   */
  add(texts: Iterable<string>): void | Promise<void>
  /** The same, and with it goes everything that `read` has found. */
  replace(texts: Iterable<string>): void | Promise<void>
  /** Removes every text that has this in it. */
  remove(part: string): void | Promise<void>
  /** Keeps the present file under another name and goes on with an empty one. */
  setAside(): void
}
