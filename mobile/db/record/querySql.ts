import type { SqliteValue } from '#/platform/database/sqlite';
import type { Clause, Comparable, Comparison, Condition } from './clauses';

export interface QuerySql {
  /** What follows "WHERE", never empty. */
  readonly conditions: string;
  /** Sorting and paging, which follow the conditions. */
  readonly order: string;
  readonly args: readonly SqliteValue[];
  /** How many of the arguments belong to the conditions. */
  readonly conditionArgs: number;
  /** The choice and order of the rows depend on these columns. */
  readonly columns: readonly string[];
  readonly skips: boolean;
}

export function toQuerySql(clauses: readonly Clause[]): QuerySql {
  const args: SqliteValue[] = [];
  const columns: string[] = [];
  const conditions: string[] = [];
  const sorts: string[] = [];
  let skipped = 0;
  let taken = -1;

  const toSql = (condition: Condition): string => {
    columns.push(condition.column);
    if (condition.kind === 'in') {
      // All values are passed as one argument, because SQLite limits how many can be bound.
      args.push(JSON.stringify(condition.values.map(toArgument)));
      return `"${condition.column}" IN (SELECT value FROM json_each(?))`;
    }
    const value = toArgument(condition.value);
    if (condition.op === '!=' && value !== null) {
      // This form can use an index, which "IS NOT ?" can't. Only few rows are not "synced".
      const column = `"${condition.column}"`;
      args.push(value, value);
      return `(${column} < ? OR ${column} > ? OR ${column} IS NULL)`;
    }
    args.push(value);
    return comparisonSql(condition.column, condition.op);
  };

  for (const clause of clauses) {
    switch (clause.kind) {
      case 'where':
      case 'in':
        conditions.push(toSql(clause));
        break;
      case 'sort':
        columns.push(clause.column);
        sorts.push(`"${clause.column}" ${clause.direction}`);
        break;
      case 'skip':
        skipped = clause.count;
        break;
      case 'take':
        taken = clause.count;
        break;
    }
  }

  const conditionArgs = args.length;
  let order = sorts.length > 0 ? ` ORDER BY ${sorts.join(', ')}` : '';
  if (skipped > 0 || taken >= 0) {
    order += ' LIMIT ? OFFSET ?'; // an offset needs a limit; -1 is none
    args.push(taken, skipped);
  }
  return {
    conditions: conditions.join(' AND ') || '1',
    order,
    args,
    conditionArgs,
    columns,
    skips: skipped > 0,
  };
}

const comparisons = new Map<string, Partial<Record<Comparison, string>>>();

/** These texts are kept, because building one takes longer than finding a row by its id. */
function comparisonSql(column: string, op: Comparison): string {
  let kept = comparisons.get(column);
  if (!kept) {
    kept = {};
    comparisons.set(column, kept);
  }
  return (kept[op] ??= `"${column}" ${OPERATORS[op]} ?`);
}

/** `IS` finds null as well. */
const OPERATORS = {
  '=': 'IS',
  '!=': 'IS NOT',
  '>': '>',
  '<': '<',
  '>=': '>=',
  '<=': '<=',
  like: 'LIKE',
} as const;

export const toArgument = (value: Comparable): SqliteValue =>
  typeof value === 'boolean' ? Number(value) : value;
