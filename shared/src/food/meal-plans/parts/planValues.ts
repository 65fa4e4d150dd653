import { isRecord } from '../../../utils/isRecord.ts';
import { newMealPlanId } from '../newMealPlanId.ts';

type Stored = Record<string, unknown>;

const MOST_LABELS = 40;

/** A trimmed text, cut to what fits. Null for none. */
export const readLine = (value: unknown, most = 120): string | null =>
  (typeof value === 'string' && value.trim().slice(0, most)) || null;

export const readFinite = (value: unknown): number | null =>
  typeof value === 'number' && Number.isFinite(value) ? value : null;

export const readPositive = (value: unknown): number | null => {
  const number = readFinite(value);
  return number !== null && number > 0 ? number : null;
};

export const readRecords = (value: unknown): Stored[] => (Array.isArray(value) ? value.filter(isRecord) : []);

export const oneOf = <Choice extends string>(
  choices: readonly Choice[],
  value: unknown,
  otherwise: Choice,
): Choice => choices.find((choice) => choice === value) ?? otherwise;

/** Texts without those that differ from an earlier one in case only. */
export function readLabels(value: unknown): string[] {
  const labels = new Map<string, string>();
  for (const item of Array.isArray(value) ? value : []) {
    const label = readLine(item);
    const key = label?.toLowerCase() ?? '';
    if (label && !labels.has(key)) labels.set(key, label);
  }
  return [...labels.values()].slice(0, MOST_LABELS);
}

/** Keeps the first that bears an id, and gives every other one a new one. */
export function uniqueId(value: unknown, taken: Set<string>): string {
  const stored = readLine(value, 64);
  const id = stored && !taken.has(stored) ? stored : newMealPlanId();
  taken.add(id);
  return id;
}
