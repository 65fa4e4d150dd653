export type Comparison = '=' | '!=' | '>' | '<' | '>=' | '<=' | 'like';
export type Comparable = string | number | boolean | null;

export type Condition<Column extends string = string> =
  | { readonly kind: 'where'; readonly column: Column; readonly op: Comparison; readonly value: Comparable }
  | { readonly kind: 'in'; readonly column: Column; readonly values: readonly Comparable[] };

export type Clause<Column extends string = string> =
  | Condition<Column>
  | { readonly kind: 'sort'; readonly column: Column; readonly direction: 'asc' | 'desc' }
  | { readonly kind: 'skip'; readonly count: number }
  | { readonly kind: 'take'; readonly count: number };

export function where<Column extends string>(
  column: Column,
  op: Comparison,
  value: Comparable,
): Condition<Column>;
export function where<Column extends string>(
  column: Column,
  op: 'in',
  values: readonly Comparable[],
): Condition<Column>;
export function where<Column extends string>(
  column: Column,
  op: Comparison | 'in',
  value: Comparable | readonly Comparable[],
): Condition<Column> {
  if (op === 'in') return { kind: 'in', column, values: Array.isArray(value) ? value : [] };
  return { kind: 'where', column, op, value: value as Comparable };
}

export const sortBy = <Column extends string>(
  column: Column,
  direction: 'asc' | 'desc' = 'asc',
): Clause<Column> => ({ kind: 'sort', column, direction });

export const skip = (count: number): Clause<never> => ({ kind: 'skip', count });
export const take = (count: number): Clause<never> => ({ kind: 'take', count });

/** Text for a `like` pattern. Characters that are no letters or digits match any one character. */
export const sanitizeLike = (searched: string) => searched.replace(/[^a-zA-Z0-9]/g, '_');
