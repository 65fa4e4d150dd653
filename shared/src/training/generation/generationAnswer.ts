import { isRecord } from '../../utils/isRecord.ts';
import { toRecord } from '../../utils/toRecord.ts';
import type { Workout } from '../workout/Workout.ts';

const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** The answer's own fields first, then those around them: some answers come wrapped, some don't. */
const levelsOf = (answer: unknown) => [toRecord(toRecord(answer)['data']), toRecord(answer)];

const findText = (answer: unknown, names: readonly string[]) =>
  levelsOf(answer)
    .flatMap((level) => names.map((name) => level[name]))
    .find(isFilled) ?? null;

/** The workout that an answer carries, or is. */
export function getWorkoutFromGenerateResult(answer: unknown): Workout | null {
  const levels = levelsOf(answer);
  const found = [
    ...levels.flatMap((level) => [level['workout'], level['Workout']]),
    ...levels.filter((level) => Array.isArray(level['workoutData'])),
  ].find(isRecord);
  return (found as Workout | undefined) ?? null;
}

export const getWorkoutIdFromGenerateResult = (answer: unknown, workout: Workout | null): string | null =>
  [workout?.workoutId, toRecord(workout)['WorkoutId']].find(isFilled) ??
  findText(answer, ['workoutId', 'WorkoutId']);

export function getOutputSummaryFromGenerateResult(answer: unknown): string | null {
  const given = levelsOf(answer)
    .flatMap((level) => [level['outputSummary'], level['OutputSummary']])
    .find((value) => value !== undefined && value !== null);
  return isFilled(given) && given.trim() ? given : null;
}

const IN_PROGRESS = 'already being generated';

/** Why nothing was made, in words for the person; null where only a general sentence remains. */
export function describeGenerationFailure(status: number | undefined, body: unknown, statusText?: string) {
  const { message, errors } = toRecord(body);
  const detail = message || errors;
  if (status === 409) {
    const isRunning = typeof detail === 'string' && detail.includes(IN_PROGRESS);
    return isRunning ? ('inProgress' as const) : ('dailyLimit' as const);
  }
  const text = isRecord(detail) ? Object.values(detail).flat().filter(Boolean).join('\n') : detail;
  return { text: (isFilled(text) && text) || statusText || null };
}
