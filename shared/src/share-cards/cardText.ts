import type { CardContext } from './CardContext.ts';
import { resolveActivityData } from './data/resolveActivityData.ts';
import { resolveWorkoutData } from './data/resolveWorkoutData.ts';

/** Numbers that say nothing when they are 0. */
const HIDDEN_AT_ZERO: ReadonlySet<string> = new Set([
  'prCount',
  'exerciseCount',
  'totalSets',
  'totalReps',
  'lapCount',
  'weeklyWorkoutCount',
  'weeklyActiveDays',
  'weeklyTotalSets',
  'weeklyTotalReps',
  'weeklyExerciseCount',
  'weeklyPRCount',
]);

/** What a card says under a key, or an empty text. */
export function cardText(source: string, { workout, activity, weeklyStats, ...reader }: CardContext): string {
  const text = activity
    ? resolveActivityData(source, activity, reader)
    : resolveWorkoutData(source, workout, { ...reader, weeklyStats: weeklyStats ?? null });
  const isZero = HIDDEN_AT_ZERO.has(source) && Number(text.trim().replaceAll(',', '')) === 0;
  return isZero ? '' : text;
}
