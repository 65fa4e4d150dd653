/*
 * Counts presses in `unsent` on top of the last known claps and sends them as one number after a
 * pause. Each press restarts the timer; the server's answer then replaces the counts that came
 * with the workout, and the sent presses leave `unsent`.
 */
import { clapWorkoutLog } from '@corvanta/shared/src/api/client/clapWorkoutLog.generated';
import { type Claps, MOST_CLAPS_PER_PERSON } from '@corvanta/shared/src/social/Claps';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Presses that follow each other closely go out together. */
const PAUSE_MS = 600;

/** The high fives of a log. Each press counts at once, and is taken back when the server doesn't get it. */
export function useHighFives(workout: Workout, onSent: () => void) {
  const { t } = useLocalization();
  const workoutId = workout.workoutId ?? '';
  const [answered, setAnswered] = useState<Claps>();
  const [unsent, setUnsent] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { userClaps, totalClaps } = answered ?? {
    userClaps: workout.userClaps ?? 0,
    totalClaps: workout.totalClaps ?? 0,
  };

  const send = async () => {
    clearTimeout(timer.current);
    // An emptied ref tells the unmount cleanup that no presses are waiting for the timer.
    timer.current = undefined;
    const count = unsent;
    try {
      const { data } = await clapWorkoutLog(workoutId, { count });
      if (data) setAnswered(data);
      onSent();
    } catch {
      toast.error(t('Your high five did not get through'));
    } finally {
      // Subtracting keeps a press made during the request: with 2 sent and 3 now counted, 1
      // remains.
      setUnsent((now) => now - count);
    }
  };
  const latestSend = useLatest(send);
  // Leaving the page within the pause sends at once what the timer still held.
  useEffect(
    () => () => {
      if (timer.current) void latestSend.current();
    },
    [latestSend],
  );

  const give = () => {
    if (userClaps + unsent >= MOST_CLAPS_PER_PERSON) return;
    haptics.light();
    setUnsent(unsent + 1);
    clearTimeout(timer.current);
    // The timer reads the ref when it fires, as this render's `send` doesn't know of the press
    // yet.
    timer.current = setTimeout(() => void latestSend.current(), PAUSE_MS);
  };
  return { given: userClaps + unsent, total: totalClaps + unsent, give };
}
