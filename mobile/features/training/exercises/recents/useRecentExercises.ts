import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';
import { useEffect, useState } from 'react';
import { getCompletedExercises } from '#/db/exercises/getCompletedExercises';
import { queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import { optional } from '#/db/optional';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useAuth } from '#/lib/session/useAuth';
import { loadLoggedUsage } from './loadLoggedUsage';
import { mergeRecentEntriesByRecency, type RecentExerciseEntry } from './recentExercises';
import { loadRecentExercisesSnapshot, saveRecentExercisesSnapshot } from './recentsSnapshot';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export type RecentExercise = RecentExerciseEntry & { exercise: ExerciseListItem };

interface Recents {
  /** The last used first. */
  recents: readonly RecentExercise[];
  /** Whether there is something to show, or everything has been read. */
  isKnown: boolean;
  /** Whether everything has been read. */
  hasLoaded: boolean;
}

const NONE: Recents = { recents: [], isKnown: false, hasLoaded: false };

/** The person's recent exercises: as they were last shown, or else out of their workouts. */
export function useRecentExercises(isEnabled = true): Recents {
  const userId = useAuth().authData?.userInfo.userId;
  const [shown, setShown] = useState<Recents & { userId?: string | undefined }>(NONE);

  useEffect(() => {
    if (!isEnabled) return;
    let isWanted = true;
    let isShown = false;
    const show = (recents: readonly RecentExercise[], hasLoaded: boolean) => {
      isShown ||= hasLoaded || recents.length > 0;
      if (isWanted) setShown({ recents, isKnown: isShown, hasLoaded, userId });
    };
    const kept = loadRecentExercisesSnapshot<RecentExercise>(userId).then((snapshot) => {
      if (snapshot && snapshot.length > 0) show(snapshot, false);
    });
    const task = scheduleIdleTask(
      () =>
        void Promise.all([loadRecentExercises(), kept]).then(
          ([recents]) => {
            void saveRecentExercisesSnapshot(userId, recents);
            // A list that somebody is reading stays as it is. The next look finds the new ones.
            if (isShown) setShown((now) => ({ ...now, hasLoaded: true }));
            else show(recents, true);
          },
          () => isWanted && setShown((now) => ({ ...now, isKnown: true, hasLoaded: true })),
        ),
    );
    return () => {
      isWanted = false;
      task.cancel();
    };
  }, [isEnabled, userId]);

  return shown.userId === userId ? shown : NONE;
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
