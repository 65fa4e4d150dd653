import { isRecord } from '../utils/isRecord.ts';
import { GARMIN_PROVIDER_ID } from './garminNames.ts';

const isGarmin = (text: string) => text.trim().toLowerCase() === GARMIN_PROVIDER_ID;
const namesGarmin = (text: string) => /\bgarmin\b/i.test(text);
const isOfActivity = (text: string) => text.startsWith('activity:');

/** The fields that tell where an object's data comes from, and when that is Garmin. */
const MARKS: readonly (readonly [field: string, marks: (text: string) => boolean])[] = [
  ['source', isGarmin],
  ['activitySource', isGarmin],
  ['provider', isGarmin],
  ['providerId', isGarmin],
  ['sourceAttribution', namesGarmin],
  ['attribution', namesGarmin],
  ['dataAttribution', namesGarmin],
  // A goal's value that was filled from activities doesn't say whose they were.
  ['sourceKey', isOfActivity],
];
const DEEPEST = 12;

export const mayHoldGarminData = (value: unknown): boolean =>
  isRecord(value) &&
  MARKS.some(([field, marks]) => {
    const text = value[field];
    return typeof text === 'string' && marks(text);
  });

/**
 * What an AI feature may see of a payload: all of it with the person's consent, else only what didn't come from
 * Garmin. Whatever holds no such data stays the very same object.
 */
export function withoutGarminData<Payload extends object>(
  payload: Payload,
  hasConsent: boolean,
): Payload | Partial<Payload> {
  if (hasConsent) return payload;
  return mayHoldGarminData(payload) ? {} : (strip(payload, 0) as Payload | Partial<Payload>);
}

function strip(value: unknown, depth: number): unknown {
  if (typeof value !== 'object' || value === null || depth > DEEPEST) return value;
  const entries = Object.entries(value);
  const kept = entries.flatMap(([key, below]): [string, unknown][] =>
    mayHoldGarminData(below) ? [] : [[key, strip(below, depth + 1)]],
  );
  const isSame = kept.length === entries.length && kept.every(([, below], at) => below === entries[at]?.[1]);
  if (isSame) return value;
  return Array.isArray(value) ? kept.map(([, below]) => below) : Object.fromEntries(kept);
}
