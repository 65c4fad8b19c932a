/** Stores the local database as a journal: a list of texts to which new ones are added. */
export type DatabaseStorage = {
  /** All texts, oldest first; none on a fresh install. */
  read(): Promise<string[]>
  /** Whether `read` failed because the file is damaged. Other errors may be temporary. */
  isDamage(error: unknown): boolean
  /**
   * Adds all texts or none, in the order of the calls. They are stored when this returns, or its promise
   * resolves. The write begins during the call, so it succeeds even if the page closes right after it.
   */
  add(texts: Iterable<string>): void | Promise<void>
  /** The same, but in the place of everything that `read` has returned. */
  replace(texts: Iterable<string>): void | Promise<void>
  /** Removes every text that contains this. */
  remove(part: string): void | Promise<void>
  /** Renames the present file and continues with an empty one. */
  setAside(): void
}
