import type { Translate } from '../../localization/phrase.ts';
import { SHORT_MONTHS } from '../../localization/shortMonths.ts';
import { convertKgToGymLbs } from '../../units/pounds.ts';
import { roundTo } from '../../units/numberText.ts';
import { findMeasurement, readNumber } from '../measurements/measurementValue.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseSessions } from './performanceHistory.ts';
import { estimatedMax } from './performanceModel.ts';
import type { ProgressionContext, ProgressionHistoryMeta } from './ProgressionContext.ts';
import { isPlannedSet } from './progressionSets.ts';

interface DoneSet {
  /** Null for an exercise without weights. */
  weightKg: number | null;
  reps: number;
}

/** The last time that an exercise was done, from which the next one is planned. */
export interface LastSession {
  completedAt: number;
  sets: DoneSet[];
  best: DoneSet;
}

export function lastSession(
  exercise: WorkoutDataEntry,
  context: Pick<ProgressionContext, 'history' | 'workoutId' | 'now'>,
): LastSession | null {
  const sessions = exerciseSessions(exercise, context);
  // A lighter session on purpose is no measure for the next one.
  const measured = sessions.filter(({ isExcluded }) => !isExcluded);
  for (const { entry, completedAt } of measured.length > 0 ? measured : sessions) {
    const sets = (entry.exerciseData ?? []).flatMap((set): DoneSet | [] => {
      const valueOf = (code: string) => readNumber(findMeasurement(set, code)?.measurementValue);
      const reps = valueOf('REPS');
      return set.setCompleted && isPlannedSet(set) && reps ? { weightKg: valueOf('WEIGHT'), reps } : [];
    });
    const [first, ...others] = sets;
    if (!first) continue;
    const scoreOf = ({ weightKg, reps }: DoneSet) => (weightKg ? estimatedMax({ weightKg, reps }) : reps);
    return { completedAt, sets, best: others.reduce((a, b) => (scoreOf(b) > scoreOf(a) ? b : a), first) };
  }
  return null;
}

export const progressionHistoryMeta = (workouts: readonly Workout[]): ProgressionHistoryMeta => {
  const ends = workouts
    .map(({ workoutLogEndedAt }) => Date.parse(workoutLogEndedAt ?? ''))
    .filter(Number.isFinite);
  return { lastTrainedAt: ends.length > 0 ? Math.max(...ends) : null };
};

export type LoadUnit = 'kg' | 'lb';

/** A weight as people write it. Pounds are rounded to halves. */
export const formatLoad = (weightKg: number, unit: LoadUnit) =>
  String(unit === 'lb' ? Math.round(convertKgToGymLbs(weightKg) * 2) / 2 : roundTo(weightKg, 2));

export const formatGuideSet = ({ weightKg, reps }: Partial<DoneSet>, unit: LoadUnit) =>
  weightKg && weightKg > 0 ? `${formatLoad(weightKg, unit)} × ${reps ?? 0}` : String(reps ?? 0);

interface LastLineOptions {
  t: Translate;
  view: 'sets' | 'best';
  unit: LoadUnit;
}

/** One line such as "Mar 4 · 60 × 10, 60 × 9". */
export function formatLastLine(
  last: LastSession | null | undefined,
  { t, view, unit }: LastLineOptions,
): string {
  if (!last) return t('No history yet');
  const date = new Date(last.completedAt);
  const month = SHORT_MONTHS[date.getMonth()];
  const day = month ? t('{month} {day}', { month, day: date.getDate() }) : '';
  const isWithoutWeight = !last.sets.some(({ weightKg }) => weightKg && weightKg > 0);
  const sets = view === 'best' ? [last.best] : last.sets;
  const list = sets.map((set) => formatGuideSet(set, unit)).join(', ');
  const reps = isWithoutWeight ? t('{list} reps', { list }) : list;
  return `${day} · ${view === 'best' ? t('Best set {set}', { set: reps }) : reps}`;
}
