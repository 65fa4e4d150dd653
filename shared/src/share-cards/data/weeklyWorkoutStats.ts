import type { Workout, WorkoutAchievement } from '../../training/workout/Workout.ts';
import { doneSets } from '../../training/workout/sets/doneSets.ts';
import { summarizeWorkoutTotals } from '../../training/workout/sets/volume.ts';
import { findMeasurement } from '../../training/measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../training/measurements/WorkoutDataEntry.ts';
import { addDaysYmd, parseYmd, toLocalYmd } from '../../utils/localDay.ts';
import { mondayOf } from '../../utils/weekStartIso.ts';

interface WeeklyBestSet {
  exerciseName: string;
  weightKg: number;
  reps: number;
  volume: number;
}

/** What a training week came to. */
export interface WeeklyWorkoutStats {
  /** "MAR 3 - MAR 9" */
  weekRange: string;
  workoutCount: number;
  activeDays: number;
  totalDurationSeconds: number;
  totalVolumeKg: number;
  totalSets: number;
  totalReps: number;
  exerciseCount: number;
  prCount: number;
  topPRAchievement: WorkoutAchievement | null;
  bestSet: WeeklyBestSet | null;
}

const RANKS: Readonly<Record<string, number>> = {
  PERSONAL_BEST_WEIGHT: 5,
  PERSONAL_BEST_VOLUME: 4,
  PERSONAL_BEST_SET: 3,
  PERSONAL_BEST_REPS: 2,
  WORKOUT_MILESTONE: 1,
};

/** The week from Monday to Sunday in which a workout lies, whatever day the person's weeks begin with. */
export function buildWeeklyWorkoutStats(
  workout: Workout,
  others: readonly Workout[] = [],
  now = new Date(),
): WeeklyWorkoutStats {
  const anchor = workoutDate(workout) ?? now;
  const monday = mondayOf(toLocalYmd(anchor));
  // Counted on the calendar: where the clocks go back, a week has more hours.
  const sunday = addDaysYmd(monday, 6);
  const week = withoutRepeats([workout, ...others]).filter((one) => {
    const date = workoutDate(one);
    if (!date) return one === workout;
    const day = toLocalYmd(date);
    return day >= monday && day <= sunday;
  });
  const totals = week.map(workoutTotals);
  const sum = (pick: (one: ReturnType<typeof workoutTotals>) => number) =>
    totals.reduce((total, one) => total + pick(one), 0);
  const achievements = week.flatMap(({ workoutAchievements }) => workoutAchievements ?? []);
  return {
    weekRange: toRange(parseYmd(monday), parseYmd(sunday), now),
    workoutCount: week.length,
    activeDays: new Set(
      week.flatMap((one) => {
        const date = workoutDate(one);
        return date ? toLocalYmd(date) : [];
      }),
    ).size,
    totalDurationSeconds: sum(({ duration }) => duration),
    totalVolumeKg: sum(({ volume }) => volume),
    totalSets: sum(({ sets }) => sets),
    totalReps: sum(({ reps }) => reps),
    exerciseCount: sum(({ exercises }) => exercises),
    prCount: achievements.length,
    topPRAchievement: findTopPR(achievements),
    bestSet: findHeaviestSet(week.flatMap(({ workoutData }) => workoutData ?? [])),
  };
}

/** When it was done, as well as that is known. */
export function workoutDate({
  workoutLogEndedAt,
  workoutLogStartedAt,
  updatedAt,
  createdAt,
}: Workout): Date | null {
  const text = workoutLogEndedAt || workoutLogStartedAt || updatedAt || createdAt;
  const date = new Date(text ?? Number.NaN);
  return Number.isNaN(date.getTime()) ? null : date;
}

/** The first of those with one id. Those without any follow. */
function withoutRepeats(workouts: readonly Workout[]): Workout[] {
  const byId = new Map<string, Workout>();
  const others: Workout[] = [];
  for (const workout of workouts) {
    const id = workout.workoutId?.trim();
    if (!id) others.push(workout);
    else if (!byId.has(id)) byId.set(id, workout);
  }
  return [...byId.values(), ...others];
}

/** What a workout came to. The server may know more of it than its sets tell, or less. */
export function workoutTotals({ workoutData, workoutSummary, workoutLogDuration }: Workout) {
  const computed = summarizeWorkoutTotals(doneSets(workoutData));
  return {
    volume: positive(workoutSummary?.totalVolume) || positive(computed.totalVolume),
    sets: Math.max(positive(workoutSummary?.totalSets), computed.totalSets),
    reps: Math.max(positive(workoutSummary?.totalReps), computed.totalReps),
    exercises: Math.max(positive(workoutSummary?.exerciseCount), computed.exerciseCount),
    duration: positive(workoutLogDuration) || positive(workoutSummary?.estimatedDuration),
  };
}

/** Servers send some numbers as texts. */
function positive(value: unknown): number {
  const number = Number.parseFloat(String(value));
  return Number.isFinite(number) && number > 0 ? number : 0;
}

/** The highest kind of record, and of these the largest step. */
export function findTopPR(achievements: readonly WorkoutAchievement[]): WorkoutAchievement | null {
  const rank = ({ achievementType }: WorkoutAchievement) => RANKS[achievementType] ?? 0;
  const step = ({ newValue, previousValue }: WorkoutAchievement) => (newValue ?? 0) - (previousValue ?? 0);
  return achievements.toSorted((a, b) => rank(b) - rank(a) || step(b) - step(a))[0] ?? null;
}

function findHeaviestSet(entries: readonly WorkoutDataEntry[]): WeeklyBestSet | null {
  let best: WeeklyBestSet | null = null;
  for (const { exerciseName, exerciseCode, exerciseData } of entries) {
    for (const set of exerciseData ?? []) {
      if (set.setCompleted === false) continue;
      const [weightKg, reps] = [valueOf(set, 'WEIGHT'), valueOf(set, 'REPS')];
      const volume = weightKg * reps;
      if (volume <= (best?.volume ?? 0)) continue;
      best = { exerciseName: exerciseName ?? exerciseCode ?? '', weightKg, reps, volume };
    }
  }
  return best;
}

const valueOf = (set: ExerciseSet, code: 'WEIGHT' | 'REPS') =>
  positive(findMeasurement(set, code)?.measurementValue);

function toRange(first: Date, last: Date, now: Date): string {
  const withYear = first.getFullYear() !== last.getFullYear() || first.getFullYear() !== now.getFullYear();
  const format = new Intl.DateTimeFormat('en-US', {
    month: 'short',
    day: 'numeric',
    ...(withYear && { year: 'numeric' }),
  });
  return `${format.format(first)} - ${format.format(last)}`.toUpperCase();
}
