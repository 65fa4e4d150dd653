import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useCallback, useEffect, useState } from 'react';
import { fetchCelebrations } from '#/components/celebrations/createFetchedEffect';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { getFinishedStreak } from '../openCompletedWorkout';

/** The day on which this device last celebrated somebody's streak. */
const celebratedDay = createPersonalStore<string | null>(
  null,
  personalJson('cv-celebrated-day', (stored) => (typeof stored === 'string' ? stored : null)),
);

/** One day is no streak yet. */
const SHORTEST = 2;

type Celebration = { at: 'deciding' | 'none' | 'over' } | { at: 'playing'; days: number };

/** Celebrates the days in a row once a day, on the summary of the workout that was just finished. */
export function useStreakCelebration(workoutId: string) {
  const [celebration, setCelebration] = useState<Celebration>({ at: 'deciding' });
  useEffect(() => {
    let isWanted = true;
    const decide = async () => {
      const days = await getFinishedStreak(workoutId);
      const plays = days >= SHORTEST && (await isFirstToday()) && (await fetchCelebrations());
      if (!isWanted) return;
      setCelebration(plays ? { at: 'playing', days } : { at: 'none' });
      if (plays) await celebratedDay.update(() => toLocalYmd());
    };
    // The page has something to say without it, too.
    decide().catch(() => isWanted && setCelebration((now) => (now.at === 'deciding' ? { at: 'none' } : now)));
    return () => {
      isWanted = false;
    };
  }, [workoutId]);
  const end = useCallback(() => setCelebration({ at: 'over' }), []);
  return { celebration, end };
}

async function isFirstToday() {
  await celebratedDay.whenRead();
  return celebratedDay.getSnapshot() !== toLocalYmd();
}
