/**
 * A column's kind; "?" allows null. Without it, a column that was given no value holds '', 0 or false. An instant is
 * stored in epoch milliseconds and may be given as ISO text.
 */
export type ColumnKind = 'text' | 'number' | 'boolean' | 'text?' | 'number?' | 'boolean?' | 'instant?';

/** Column name (snake_case) to kind. Every table also has the layer's own row key `id`. */
export type Columns = Readonly<Record<string, ColumnKind>>;

export interface TableDescription<C extends Columns = Columns> {
  readonly columns: C;
  /** The columns of each index, in order. */
  readonly indexes?: readonly (readonly string[])[];
}

export type Tables = Readonly<Record<string, TableDescription>>;

/** `workout_id` → `workoutId`. */
export type PropertyName<Column extends string> = Column extends `${infer Head}_${infer Tail}`
  ? `${Head}${Capitalize<PropertyName<Tail>>}`
  : Column;

interface Kinds {
  text: string;
  number: number;
  boolean: boolean;
  'text?': string | null;
  'number?': number | null;
  'boolean?': boolean | null;
  'instant?': number | null;
}

/** The values of a row under their property names. */
export type Values<C extends Columns> = {
  -readonly [Column in keyof C & string as PropertyName<Column>]: Kinds[C[Column]];
};

export const toPropertyName = (column: string) =>
  column.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());
