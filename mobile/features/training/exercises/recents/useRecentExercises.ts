import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';
import { useEffect, useState } from 'react';
import { getCompletedExercises } from '#/db/exercises/getCompletedExercises';
import { queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import { optional } from '#/db/optional';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useAuth } from '#/lib/session/useAuth';
import { loadLatestUsage, loadLoggedUsage } from './loadLoggedUsage';
import { mergeRecentEntriesByRecency, type RecentExerciseEntry } from './recentExercises';
import { loadRecentExercisesSnapshot, saveRecentExercisesSnapshot } from './recentsSnapshot';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export type RecentExercise = RecentExerciseEntry & { exercise: ExerciseListItem };

interface Recents {
  /** The last used first. They stay as they are while somebody reads them. */
  recents: readonly RecentExercise[];
  /** Whether there is something to show, or everything has been read. */
  isKnown: boolean;
  /** Everything that the person has ever done, once it has been read. */
  used: readonly RecentExercise[] | null;
}

const NONE: Recents = { recents: [], isKnown: false, used: null };

/** The person's recent exercises: as they were last shown, with the latest workouts, or else out of all workouts. */
export function useRecentExercises(isEnabled = true): Recents {
  const userId = useAuth().authData?.userInfo.userId;
  const [shown, setShown] = useState<Recents & { userId?: string | undefined }>(NONE);

  useEffect(() => {
    if (!isEnabled) return;
    let isWanted = true;
    const show = (part: Partial<Recents>) =>
      isWanted &&
      setShown((now) => ({ ...(now.userId === userId ? now : NONE), ...part, isKnown: true, userId }));
    const first = loadFirstRecents(userId).then(
      (recents) => {
        if (recents.length > 0) show({ recents });
        return recents;
      },
      () => [],
    );
    const task = scheduleIdleTask(
      () =>
        void Promise.all([loadRecentExercises(), first]).then(
          ([used, { length }]) => {
            void saveRecentExercisesSnapshot(userId, used);
            show(length > 0 ? { used } : { used, recents: used });
          },
          () => void first.then((used) => show({ used })),
        ),
    );
    return () => {
      isWanted = false;
      task.cancel();
    };
  }, [isEnabled, userId]);

  return shown.userId === userId ? shown : NONE;
}

/** What can be shown at once. Empty on a device that has shown none yet. */
async function loadFirstRecents(userId: string | undefined): Promise<RecentExercise[]> {
  const kept = (await loadRecentExercisesSnapshot<RecentExercise>(userId)) ?? [];
  if (kept.length === 0) return [];
  const keptCodes = new Set(kept.map(({ exerciseCode }) => exerciseCode));
  const latest = await loadLatestUsage();
  const added = latest.filter(({ exerciseCode }) => !keptCodes.has(exerciseCode));
  const known = [...kept, ...(added.length > 0 ? await withExercises(added) : [])];
  const times = latest.flatMap((entry) => {
    const exercise = known.find(({ exerciseCode }) => exerciseCode === entry.exerciseCode);
    return exercise ? [{ ...exercise, lastUsedTime: entry.lastUsedTime }] : [];
  });
  return mergeRecentEntriesByRecency(known, times);
}

async function loadRecentExercises(): Promise<RecentExercise[]> {
  void optional.deduplicateLocalWorkouts().catch(reportUnexpected);
  const [completed, logged] = await Promise.all([getCompletedExercises().catch(() => []), loadLoggedUsage()]);
  const stored = completed.map(({ exerciseCode, completedAt }) => ({
    exerciseCode,
    lastUsedTime: new Date(completedAt).toISOString(),
    useCount: 1,
  }));
  const entries = mergeRecentEntriesByRecency(logged, stored);
  return entries.length > 0 ? withExercises(entries) : [];
}

async function withExercises(entries: readonly RecentExerciseEntry[]): Promise<RecentExercise[]> {
  const exerciseCodes = entries.map(({ exerciseCode }) => exerciseCode);
  const { items } = await queryLocalExercises({ exerciseCodes, pageSize: exerciseCodes.length });
  const exercises = new Map(items.map((exercise) => [exercise.exerciseCode, exercise]));
  return entries.flatMap((entry) => {
    const exercise = exercises.get(entry.exerciseCode);
    return exercise ? [{ ...entry, exercise }] : [];
  });
}
