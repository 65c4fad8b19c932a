/** One record as it lies in storage. */
export type StoredRow = {
  readonly table: string
  /** Unique within its table. */
  readonly key: string
  /** Rows of a table are listed by place, smallest first. */
  readonly place: number
  readonly text: string
}

/** A row without text is deleted. */
export type RowChange = Omit<StoredRow, 'text'> & { readonly text: string | null }

/** What keeps the local database over a restart. */
export type DatabaseStorage = {
  /** Every stored row in any order; none on a fresh install. Fails when the file is damaged. */
  read(): Promise<StoredRow[]>
  /**
   * Stores all changes or none, in the order of the calls. Either they are stored when it returns,
   * or the promise tells when they are; by then they are already on their way, so that they
   * survive a page that closes right after the call. It goes through the changes before it returns.
   */
  write(changes: Iterable<RowChange>): void | Promise<void>
  /** Keeps the present file under another name and goes on with an empty one. */
  setAside(): void
}
