import type { Exercise } from '../../exercises/Exercise.ts';
import { type BucketCounts, emptyMuscleUsageCounts, type MuscleBucket } from '../../optim/muscleBuckets.ts';
import { toLocalYmd } from '../../../utils/localDay.ts';
import { normalizeCode } from '../../../utils/normalizeCode.ts';
import { countWorkingSetsServerRule } from '../../workout/sets/countWorkingSets.ts';
import type { WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../../workout/Workout.ts';
import { exerciseCodeOf } from '../../workout/workoutDataTypes.ts';

export type SessionKind = 'strength' | 'cardio' | 'mobility';
export type SessionFocus = 'cardio' | 'mobility' | 'legs' | 'push' | 'pull' | 'core' | 'upper' | 'full';

/** A workout of the last week, as far as it tells what to do next. */
export interface SuggestionSession {
  endedAtMs: number;
  /** The local day on which it ended. */
  dayIso: string;
  durationMinutes: number | null;
  totalWorkingSets: number;
  bucketSets: BucketCounts;
  kind: SessionKind;
  focus: SessionFocus;
  hasIntervalGroup: boolean;
}

export const WEEK_MS = 604_800_000;

/** What kind of training an exercise is. The catalogue says it with tags. */
export function kindOfExercise({ exerciseTags = [] }: Pick<Exercise, 'exerciseTags'>): SessionKind {
  const tags = new Set((exerciseTags ?? []).map(normalizeCode));
  if (tags.has('CARDIO')) return 'cardio';
  return ['STRETCHING', 'YOGA', 'MOBILITY'].some((tag) => tags.has(tag)) ? 'mobility' : 'strength';
}

export interface KnownExercise {
  buckets: ReadonlySet<MuscleBucket>;
  kind: SessionKind;
}

/** The latest first. Workouts in which nothing was done tell nothing. */
export const buildSuggestionSessions = (
  logs: readonly Workout[],
  exerciseByCode: ReadonlyMap<string, KnownExercise>,
  nowMs: number,
): SuggestionSession[] =>
  logs
    .flatMap((log) => toSession(log, exerciseByCode, nowMs) ?? [])
    .sort((a, b) => b.endedAtMs - a.endedAtMs);

function toSession(
  { workoutLogEndedAt, workoutLogDuration, workoutData = [] }: Workout,
  exerciseByCode: ReadonlyMap<string, KnownExercise>,
  nowMs: number,
): SuggestionSession | null {
  const endedAtMs = Date.parse(workoutLogEndedAt ?? '');
  if (!(endedAtMs <= nowMs && endedAtMs >= nowMs - WEEK_MS)) return null;
  const bucketSets = emptyMuscleUsageCounts();
  const kindSets: Record<SessionKind, number> = { strength: 0, cardio: 0, mobility: 0 };
  for (const entry of workoutData) {
    const code = exerciseCodeOf(entry);
    const sets = code ? countWorkingSetsServerRule(entry.exerciseData) : 0;
    const known = exerciseByCode.get(code);
    kindSets[known?.kind ?? 'strength'] += sets;
    for (const bucket of known?.buckets ?? []) bucketSets[bucket] += sets;
  }
  const totalWorkingSets = Object.values(kindSets).reduce((sum, sets) => sum + sets, 0);
  if (totalWorkingSets === 0) return null;
  const kind = mainKind(kindSets);
  const minutes = Math.round((workoutLogDuration ?? 0) / 60);
  return {
    endedAtMs,
    dayIso: toLocalYmd(new Date(endedAtMs)),
    durationMinutes: (workoutLogDuration ?? 0) > 0 ? minutes : null,
    totalWorkingSets,
    bucketSets,
    kind,
    focus: classifyFocus(bucketSets, kind),
    hasIntervalGroup: workoutData.some(isInterval),
  };
}

const isInterval = ({ exerciseGroupType }: WorkoutDataEntry) => exerciseGroupType === 'INTERVAL';

/** Strength, unless something else was more. */
function mainKind({ strength, cardio, mobility }: Record<SessionKind, number>): SessionKind {
  if (strength >= cardio && strength >= mobility) return 'strength';
  return cardio >= mobility ? 'cardio' : 'mobility';
}

export function classifyFocus(
  { chest, shoulders, arms, legs, core, back }: BucketCounts,
  kind: SessionKind,
): SessionFocus {
  if (kind !== 'strength') return kind;
  const total = chest + shoulders + arms + legs + core + back;
  if (total === 0) return 'full';
  if (legs / total >= 0.55) return 'legs';
  if ((chest + shoulders) / total >= 0.55 && back / total < 0.2) return 'push';
  if (back / total >= 0.4 && chest / total < 0.15) return 'pull';
  if (core / total >= 0.5) return 'core';
  return (chest + shoulders + arms + back) / total >= 0.75 ? 'upper' : 'full';
}
