import {
  buildWeeklyWorkoutStats,
  type WeeklyWorkoutStats,
} from '@corvanta/shared/src/share-cards/data/weeklyWorkoutStats';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useEffect, useMemo, useState } from 'react';
import { optional } from '#/db/optional';
import { useLive } from '#/hooks/useLive';

/** No day of the same week is further away, whatever the clocks do. */
const WEEK_MS = 7.5 * 24 * 60 * 60 * 1000;

/** What the week of a workout came to, as far as this device knows. Plans and the open workout don't count. */
export function useWeekOf(workout: Workout | null): WeeklyWorkoutStats | null {
  const { value: logs } = useLive(useMemo(() => optional.observeFinishedLogs(), []));
  const [others, setOthers] = useState<readonly Workout[]>([]);
  const at = Date.parse(workout?.workoutLogEndedAt ?? '');
  const near = (logs ?? [])
    .flatMap(({ workoutId, endedAtMs }) => (Math.abs(endedAtMs - at) < WEEK_MS ? workoutId : []))
    .join(' ');
  useEffect(() => {
    if (!near) return;
    let isWanted = true;
    const read = Promise.all(near.split(' ').map((id) => optional.getLocalWorkoutById(id)));
    read.then(
      (found) => isWanted && setOthers(found.filter((one) => one !== null)),
      () => {}, // the card has one sticker less to offer
    );
    return () => {
      isWanted = false;
    };
  }, [near]);
  return useMemo(() => workout && buildWeeklyWorkoutStats(workout, others), [others, workout]);
}
