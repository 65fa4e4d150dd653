import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import {
  formatMeasurementValue,
  formatSetMeasurements,
} from '@corvanta/shared/src/training/measurements/measurementFormat';
import { GYM_WEIGHT_CODES } from '@corvanta/shared/src/training/measurements/measurementGroups';
import { shownMeasurements } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  SetMeasurement,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { lastLoggedSet, nextOpenSet } from './openSet';

export interface UpNext {
  primary: string;
  secondary: string | null;
}

/** What can be taken in at one look from the floor. */
export interface Glance {
  resting: boolean;
  clock: { rest: number; restProgress: number };
  allDone: boolean;
  totalSets: number;
  doneCount: number;
  /** One for each set, true when it is done. */
  segments: boolean[];
  upNext: UpNext | null;
  lastLine: string | null;
}

/** The rest's whole seconds, and how much of it is still to go. */
export function restCountdown(endsAtMs: number, totalSeconds: number, nowMs: number) {
  const remaining = Math.max(0, Math.ceil((endsAtMs - nowMs) / 1000));
  return { remaining, progress: totalSeconds > 0 ? Math.min(1, remaining / totalSeconds) : 0 };
}

const NOTHING = '–';
const NOT_SHOWN: readonly string[] = ['REST', 'RPE', 'HEART_RATE'];

/** The planned or typed values of a set in large type: the load, and below it the repetitions. */
export function upNextLines(set: ExerciseSet, system: MeasurementSystem): UpNext | null {
  const shown = set.setMeasurements?.filter((one) => !NOT_SHOWN.includes(one.measurementCode)) ?? [];
  const textOf = (measurement: SetMeasurement | undefined) => {
    const text = measurement ? formatMeasurementValue(measurement, system) : NOTHING;
    return text === NOTHING ? null : text;
  };
  const weight = textOf(shown.find((one) => GYM_WEIGHT_CODES.has(one.measurementCode)));
  const reps = textOf(shown.find((one) => one.measurementCode === 'REPS'));
  if (weight && reps) return { primary: weight, secondary: `× ${reps.replace(/ reps$/, '')}` };
  const primary = shown.flatMap((one) => textOf(one) ?? []).join(' × ');
  return primary ? { primary, secondary: null } : null;
}

interface GlanceOptions {
  /** Of the exercise on show. */
  sets: readonly ExerciseSet[];
  /** Of the whole workout. */
  totalSets: number;
  allDone: boolean;
  rest: { endsAtMs: number; totalSeconds: number } | null;
  system: MeasurementSystem;
  nowMs: number;
}

export function buildGlance({ sets, totalSets, allDone, rest, system, nowMs }: GlanceOptions): Glance {
  const { remaining, progress } = rest
    ? restCountdown(rest.endsAtMs, rest.totalSeconds, nowMs)
    : { remaining: 0, progress: 0 };
  const segments = sets.map((set) => set.setCompleted === true);
  const next = nextOpenSet(sets);
  const last = lastLoggedSet(sets);
  return {
    resting: remaining > 0,
    clock: { rest: remaining, restProgress: progress },
    allDone,
    totalSets,
    doneCount: segments.filter(Boolean).length,
    segments,
    upNext: next && upNextLines(next.set, system),
    lastLine: (last && formatSetMeasurements(shownMeasurements(last), system, '', false, true)) || null,
  };
}
