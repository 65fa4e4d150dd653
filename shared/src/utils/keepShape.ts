import { isRecord } from './isRecord.ts';

/** What a value must be: of a plain type, a list of items alike, or an object of which the named fields are checked. */
export type Shape = 'text' | 'number' | 'flag' | readonly [Shape] | { readonly [field: string]: Shape };

/**
 * Removes everything that doesn't match the shape, item by item and field by field, so that one odd value only costs
 * itself. Null stays, and so do fields that the shape doesn't name.
 */
export function keepShape(value: unknown, shape: Shape): unknown {
  if (value === null) return null;
  if (isList(shape)) {
    return Array.isArray(value) ? value.flatMap((item) => keepItem(item, shape[0])) : undefined;
  }
  if (typeof shape === 'object') return isRecord(value) ? keepFields(value, shape) : undefined;
  return typeof value === TYPES[shape] ? value : undefined;
}

const TYPES = { text: 'string', number: 'number', flag: 'boolean' } as const;

const isList = (shape: Shape): shape is readonly [Shape] => Array.isArray(shape);

function keepItem(item: unknown, shape: Shape): unknown[] {
  const kept = keepShape(item ?? undefined, shape);
  return kept === undefined ? [] : [kept];
}

function keepFields(record: Record<string, unknown>, shape: { readonly [field: string]: Shape }) {
  const kept = { ...record };
  for (const [field, fieldShape] of Object.entries(shape)) {
    if (!Object.hasOwn(record, field)) continue;
    const value = keepShape(record[field], fieldShape);
    if (value === undefined) delete kept[field];
    else kept[field] = value;
  }
  return kept;
}
