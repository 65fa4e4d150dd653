import { type Phrase, phrase } from '../../localization/phrase.ts';
import { formatMeasurementValue } from '../measurements/formatMeasurement.ts';
import { formatDuration } from '../measurements/measurementDuration.ts';
import { formatSetMeasurements } from '../measurements/measurementFormat.ts';
import { findMeasurement, shownMeasurements } from '../measurements/measurementValue.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo, wholeText } from '../../units/numberText.ts';
import { getDisplaySetNumber } from '../workout/sets/setNumbers.ts';
import { getBestCompletedSet } from '../workout/sets/setScore.ts';
import type {
  ExerciseSet,
  SetMeasurement,
  SetType,
  WorkoutDataEntry,
} from '../measurements/WorkoutDataEntry.ts';
import {
  getResolvedWorkoutExerciseCode,
  getTrainedEntries,
  isExerciseList,
} from '../workout/workoutDataTypes.ts';

export type EffortScale = 'RPE' | 'RIR';

/** The number that says the most about an exercise. */
export interface ExerciseHighlight {
  value: string;
  label: Phrase | null;
  /** The sets measure repetitions and nothing else. */
  repsOnly: boolean;
}

export interface CompletedSetRow {
  key: string;
  /** Null for sets that have none, such as warm-ups. */
  setNumber: number | null;
  setType: SetType | null;
  text: string;
  isBest: boolean;
}

export interface CompletedSingleExercise {
  workoutData: WorkoutDataEntry;
  highlight: ExerciseHighlight;
  rows: CompletedSetRow[];
  /** False where the highlight says it all. */
  showRows: boolean;
}

/** For a workout with a single exercise, the list of its sets. Null for others. */
export function buildCompletedSingleExercise(
  entries: readonly WorkoutDataEntry[] | null | undefined,
  system: MeasurementSystem,
  effortScale: EffortScale,
): CompletedSingleExercise | null {
  const [entry, ...others] = getTrainedEntries(entries ?? []);
  if (!entry || others.length > 0 || (isExerciseList(entry) && !getResolvedWorkoutExerciseCode(entry)))
    return null;
  const all = entry.exerciseData ?? [];
  const done = all.filter((set) => set.setCompleted !== false);
  const sets = done.length > 0 ? done : all;
  const best = getBestCompletedSet(sets);
  const highlight = buildSingleExerciseHighlight(sets, best, system);
  if (!highlight) return null;
  const rows = sets.map((set, index): CompletedSetRow => ({
    key: `${set.setNumber ?? index}-${index}`,
    setNumber: getDisplaySetNumber(sets, index),
    setType: set.setType ?? null,
    text: formatCompletedSetRow(set, highlight.repsOnly, system, effortScale),
    isBest: set === best && sets.length > 1,
  }));
  return {
    workoutData: entry,
    highlight,
    rows,
    showRows: rows.length > 1 || rows[0]?.text !== highlight.value,
  };
}

/** The logged value, or that of a plan which is still ahead. 0 if it is no number. */
function numberOf({ measurementValue, measurementPlaceholder }: SetMeasurement): number {
  const number = Number.parseFloat(String(measurementValue ?? measurementPlaceholder));
  return Number.isFinite(number) ? number : 0;
}

export function buildSingleExerciseHighlight(
  sets: readonly ExerciseSet[],
  best: ExerciseSet | null | undefined,
  system: MeasurementSystem = 'metric',
): ExerciseHighlight | null {
  const totals = new Map<string, number>();
  for (const measurement of sets.flatMap((set) => shownMeasurements(set) ?? [])) {
    const { measurementCode: code } = measurement;
    const number = code === 'REST' || code === 'RPE' ? 0 : numberOf(measurement);
    if (number > 0) totals.set(code, (totals.get(code) ?? 0) + number);
  }
  if (totals.size === 0) return null;
  const isMany = sets.length > 1;
  const repsOnly = totals.size === 1 && totals.has('REPS');
  const of = (value: string, many: Phrase, one: Phrase | null) =>
    value ? { value, label: isMany ? many : one, repsOnly } : null;
  const bestSet = () =>
    of(
      formatSetMeasurements(best && shownMeasurements(best), system, '', false, true),
      phrase('Best Set'),
      null,
    );

  if (totals.has('WEIGHT')) return bestSet();
  const reps = totals.get('REPS');
  if (reps) return of(wholeText(reps), phrase('Total Reps'), phrase('Reps'));
  const distance = totals.get('DISTANCE');
  if (distance) {
    return of(
      formatMeasurementValue(distance, 'DISTANCE', system),
      phrase('Total Distance'),
      phrase('Distance'),
    );
  }
  const seconds = totals.get('DURATION') ?? totals.get('HOLD_DURATION');
  return seconds ? of(formatDuration(seconds), phrase('Total Time'), phrase('Time')) : bestSet();
}

/** A rating in the scale that the person chose: RPE 8 leaves 2 in reserve. */
export const formatEffort = (rpe: number, scale: EffortScale): string =>
  scale === 'RPE' ? `RPE ${roundTo(rpe, 1)}` : `${roundTo(Math.max(0, 10 - rpe), 1)} RIR`;

export function formatCompletedSetRow(
  set: ExerciseSet,
  repsOnly: boolean,
  system: MeasurementSystem,
  effortScale: EffortScale,
): string {
  const base = repsOnly
    ? getSetRepsDisplay(set)
    : formatSetMeasurements(shownMeasurements(set), system, '--', false, true);
  const rpe = Number.parseFloat(String(findMeasurement(set, 'RPE')?.measurementValue));
  return rpe > 0 && Number.isFinite(rpe) ? `${base} @ ${formatEffort(rpe, effortScale)}` : base;
}

export function getSetRepsDisplay(set: ExerciseSet): string {
  const reps = shownMeasurements(set)?.find((one) => one.measurementCode === 'REPS');
  const number = reps ? numberOf(reps) : 0;
  return number > 0 ? String(Math.round(number)) : '--';
}
