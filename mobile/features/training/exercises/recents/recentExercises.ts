import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { exerciseCodeOf, INTERNAL_CODE_PREFIX } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';

export interface RecentExerciseEntry {
  exerciseCode: string;
  /** An ISO 8601 text. */
  lastUsedTime: string;
  /** In how many finished workouts it was done. */
  useCount: number;
}

export type ExerciseSortOption = 'alphabetical' | 'recent' | 'mostLogged';

const USUAL_LIMIT = 20;

/** What the finished workouts hold, the last used first. */
export function buildLoggedExerciseUsageFromWorkouts(
  workouts: readonly Workout[],
  limit = USUAL_LIMIT,
): RecentExerciseEntry[] {
  const seenIds = new Set<string>();
  const entries = new Map<string, RecentExerciseEntry>();
  for (const workout of workouts) {
    const endedAt = Date.parse(workout.workoutLogEndedAt ?? '');
    const workoutId = workout.workoutId?.trim();
    if (workout.workoutType !== 'Log' || Number.isNaN(endedAt) || (workoutId && seenIds.has(workoutId))) {
      continue;
    }
    if (workoutId) seenIds.add(workoutId);
    const usedAt = new Date(endedAt).toISOString();
    for (const exerciseCode of codesOfWorkout(workout)) {
      const known = entries.get(exerciseCode);
      entries.set(exerciseCode, {
        exerciseCode,
        lastUsedTime: known && timeOf(known) >= endedAt ? known.lastUsedTime : usedAt,
        useCount: (known?.useCount ?? 0) + 1,
      });
    }
  }
  return [...entries.values()].sort(byLastUse).slice(0, Math.max(0, limit));
}

/** Each once, however many entries have it. */
const codesOfWorkout = ({ workoutData = [] }: Workout) =>
  new Set(workoutData.map(exerciseCodeOf).filter((code) => code && !code.startsWith(INTERNAL_CODE_PREFIX)));

const timeOf = ({ lastUsedTime }: RecentExerciseEntry) => Date.parse(lastUsedTime);
const byLastUse = (a: RecentExerciseEntry, b: RecentExerciseEntry) => timeOf(b) - timeOf(a);

/** One entry for each code: the first one met, with the latest time of all. */
export function mergeRecentEntriesByRecency<Entry extends RecentExerciseEntry>(
  first: readonly Entry[],
  second: readonly Entry[],
): Entry[] {
  const merged = new Map<string, Entry>();
  for (const entry of [...first, ...second]) {
    const known = merged.get(entry.exerciseCode);
    if (!known) merged.set(entry.exerciseCode, entry);
    else if (timeOf(entry) > timeOf(known)) {
      merged.set(entry.exerciseCode, { ...known, lastUsedTime: entry.lastUsedTime });
    }
  }
  return [...merged.values()].sort(byLastUse);
}

/** The recent exercises that come before a list in this order. An alphabetical list has none. */
export function sortRecentEntries<Entry extends RecentExerciseEntry>(
  entries: readonly Entry[],
  option: ExerciseSortOption,
): Entry[] {
  switch (option) {
    case 'recent':
      return entries.toSorted(byLastUse);
    case 'mostLogged':
      return entries.toSorted((a, b) => b.useCount - a.useCount || byLastUse(a, b));
    case 'alphabetical':
      return [];
  }
}

/** The recents, then the results without them. */
export function mergeExercisesWithRecents<Item extends ExerciseListItem>(
  results: readonly Item[],
  recents: readonly (RecentExerciseEntry & { exercise: Item })[],
  option: ExerciseSortOption,
): readonly Item[] {
  if (option === 'alphabetical') return results;
  const recentCodes = new Set(recents.map(({ exerciseCode }) => normalizeCode(exerciseCode)).filter(Boolean));
  return [
    ...recents.map(({ exercise }) => exercise),
    ...results.filter(({ exerciseCode }) => !recentCodes.has(normalizeCode(exerciseCode))),
  ];
}
