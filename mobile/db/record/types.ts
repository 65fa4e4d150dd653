import type { SqliteValue } from '#/platform/database/sqlite';
import type { Clause, Comparable } from './clauses';
import type { Columns, PropertyName, Tables, Values } from './columns';
import type { Live } from './live';

/** Sets the columns to change. Others stay as they are, or get their default in a new row. */
export type Change<C extends Columns> = (row: Partial<Values<C>>) => void;

/** One change, made ready for a batch. */
export interface Prepared {
  readonly table: string;
  readonly rowKey: string;
  readonly change: 'create' | 'update' | 'destroy';
  /** Property names to the values that are written. */
  readonly values: Readonly<Record<string, unknown>>;
}

/** A row as it was read. A change writes to the database and leaves this copy as it is. */
export type Row<C extends Columns> = Readonly<Values<C>> & {
  /** The layer's own key, unlike the record's id. */
  readonly id: string;
  update(change: Change<C>): Promise<void>;
  prepareUpdate(change: Change<C>): Prepared;
  prepareDestroyPermanently(): Prepared;
};

/** A row of which only some columns were read. It can still be changed. */
export type PartialRow<C extends Columns, Column extends keyof C & string> = Pick<
  Row<C>,
  'id' | 'prepareUpdate' | 'prepareDestroyPermanently' | (PropertyName<Column> & keyof Row<C>)
>;

export interface Query<C extends Columns> {
  fetch(): Promise<Row<C>[]>;
  fetchCount(): Promise<number>;
  /** Reports the rows again when one is added or removed, or when one of these columns changes. */
  observeWithColumns(columns: readonly (keyof C & string)[]): Live<Row<C>[]>;
  /** Reads only these columns. Without their payloads thousands of rows are read quickly. */
  fetchOnlyColumns<Column extends keyof C & string>(
    columns: readonly Column[],
  ): Promise<PartialRow<C, Column>[]>;
  /** `readFirst` may know the rows already, where one question has read those of many queries. */
  observeOnlyColumns<Column extends keyof C & string>(
    columns: readonly Column[],
    readFirst?: () => Promise<PartialRow<C, Column>[]>,
  ): Live<PartialRow<C, Column>[]>;
  /** Reports what an SQL aggregate makes of these columns, without reading the rows. */
  observeValue<Value extends SqliteValue>(
    expression: string,
    columns: readonly (keyof C & string)[],
  ): Live<Value | null>;
}

export interface Collection<C extends Columns> {
  query(...clauses: Clause<(keyof C & string) | 'id'>[]): Query<C>;
  prepareCreate(fill: Change<C>): Prepared;
}

/**
 * Small texts that are stored with the records and deleted with them, such as the time of the last pull. Set and
 * remove them inside a write.
 */
export interface Marks {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface RecordDatabase<T extends Tables> {
  /** Every use opens the database by itself. Await this at the start to learn why it fails, and to try again. */
  open(): Promise<void>;
  get<Name extends keyof T & string>(table: Name): Collection<T[Name]['columns']>;
  /**
   * Runs one writer at a time, each in a transaction that a failure undoes. Read the rows that you change inside it.
   * A write inside a write would wait for itself forever.
   */
  write<Result>(work: () => Promise<Result>): Promise<Result>;
  /** Applies many prepared changes with few statements. Call it inside a write. */
  batch(prepared: readonly Prepared[]): Promise<void>;
  fetchRaw<Raw extends object>(sql: string, args?: readonly Comparable[]): Promise<Raw[]>;
  /** Runs any statement and informs the observers. Call it inside a write. */
  execute(sql: string, args?: readonly Comparable[]): Promise<void>;
  /** SQLite leaves what was deleted in its file until something is written over it. This writes the file anew. */
  compact(): Promise<void>;
  readonly marks: Marks;
}
