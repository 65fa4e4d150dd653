import type { Clause, Comparable } from './clauses';
import type { Columns, PropertyName, Tables, Values } from './columns';
import type { Live } from './live';

/** Sets the columns that are to change; what it leaves out stays, or takes its default in a new row. */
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

/** A row of which only some columns were read. It can be changed all the same. */
export type PartialRow<C extends Columns, Column extends keyof C & string> = Pick<
  Row<C>,
  'id' | 'prepareUpdate' | 'prepareDestroyPermanently' | (PropertyName<Column> & keyof Row<C>)
>;

export interface Query<C extends Columns> {
  fetch(): Promise<Row<C>[]>;
  fetchCount(): Promise<number>;
  /** Tells the rows again when one enters or leaves, or when one of these columns changes on one of them. */
  observeWithColumns(columns: readonly (keyof C & string)[]): Live<Row<C>[]>;
  /** Reads these columns alone: thousands of rows without their payloads are soon read. */
  fetchOnlyColumns<Column extends keyof C & string>(
    columns: readonly Column[],
  ): Promise<PartialRow<C, Column>[]>;
  observeOnlyColumns<Column extends keyof C & string>(
    columns: readonly Column[],
  ): Live<PartialRow<C, Column>[]>;
}

export interface Collection<C extends Columns> {
  query(...clauses: Clause<(keyof C & string) | 'id'>[]): Query<C>;
  prepareCreate(fill: Change<C>): Prepared;
}

/**
 * Small texts that belong to the records and go with them, such as the time of the last pull. Setting and removing
 * need a write around them.
 */
export interface Marks {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface RecordDatabase<T extends Tables> {
  /** Every use opens the database by itself; a start that awaits this can tell why it fails, and try again. */
  open(): Promise<void>;
  get<Name extends keyof T & string>(table: Name): Collection<T[Name]['columns']>;
  /**
   * Runs one writer at a time, each in a transaction: a failure undoes all its changes. Read the rows you change
   * inside it. A write inside a write would wait for itself.
   */
  write<Result>(work: () => Promise<Result>): Promise<Result>;
  /** Applies many prepared changes with few statements. Needs a write around it. */
  batch(prepared: readonly Prepared[]): Promise<void>;
  fetchRaw<Raw extends object>(sql: string, args?: readonly Comparable[]): Promise<Raw[]>;
  /** Runs any statement and tells the observers. Needs a write around it. */
  execute(sql: string, args?: readonly Comparable[]): Promise<void>;
  readonly marks: Marks;
}
