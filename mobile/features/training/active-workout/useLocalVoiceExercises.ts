import { useEffect, useState } from 'react';
import { listVoiceMatchExercises, type VoiceMatchExercise } from '#/db/exercises/listVoiceMatchExercises';
import { subscribeBootstrapStatus } from '#/features/training/exercise-cache/exerciseCacheService';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';

/** The exercises that spoken names are compared with. Empty until the catalogue is on the device. */
export function useLocalVoiceExercises(): VoiceMatchExercise[] | undefined {
  const [exercises, setExercises] = useState<VoiceMatchExercise[]>();
  const isKnown = exercises !== undefined;

  useEffect(() => {
    if (isKnown) return undefined;
    let isWanted = true;
    const load = async () => {
      const found = await listVoiceMatchExercises().catch(() => []);
      if (isWanted && found.length > 0) setExercises(found);
    };
    const idle = scheduleIdleTask(() => void load());
    const stop = subscribeBootstrapStatus((phase) => {
      if (phase.kind === 'complete' && phase.result.status === 'ok') void load();
    });
    return () => {
      isWanted = false;
      idle.cancel();
      stop();
    };
  }, [isKnown]);

  return exercises;
}
