/*
 * Turns values of unknown shape, such as another device's presence, into typed ones, or null where
 * they don't fit.
 */
import { readPerson } from '../../sync/collab/readPerson.ts';
import { isRecord } from '../../utils/isRecord.ts';
import type { CompletionStats, Participant } from './SessionPartner.ts';

/**
 * Zero passes; NaN, infinity, negative numbers and numeric strings don't.
 */
export const isAmount = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0;

/**
 * An odd gender costs only the gender, an unreadable person everything.
 */
export function readParticipant(value: unknown): Participant | null {
  const person = readPerson(value);
  if (!person || !isRecord(value)) return null;
  return { ...person, gender: typeof value.gender === 'string' ? value.gender : null };
}

/**
 * All three amounts or none: one bad count makes the whole result null.
 */
export function readCompletionStats(value: unknown): CompletionStats | null {
  if (!isRecord(value)) return null;
  const { durationSeconds, exerciseCount, setCount } = value;
  return isAmount(durationSeconds) && isAmount(exerciseCount) && isAmount(setCount)
    ? { durationSeconds, exerciseCount, setCount }
    : null;
}
