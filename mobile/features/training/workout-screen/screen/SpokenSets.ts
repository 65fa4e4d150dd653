import { spokenTime } from '@corvanta/shared/src/units/spokenTime';
import { nameOfSet } from '@corvanta/shared/src/training/workout/sets/nameOfSet';
import { setNumberOf } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { useEffect } from 'react';
import {
  getActiveEntry,
  lastCompletionStore,
  restStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { announce } from '#/platform/accessibility/accessibility';

/** Says that a set is logged, and how long to rest. The rest itself isn't counted aloud. */
export function SpokenSets() {
  const { t } = useLocalization();
  useEffect(() => {
    const say = () => {
      const { entryKey, setNumber } = lastCompletionStore.getSnapshot() ?? {};
      if (!entryKey || !setNumber) return;
      const rest = restStore.getSnapshot();
      if (setNumber === 'last') return announce(t('Exercise logged'));
      const sets = getActiveEntry(entryKey)?.exerciseData ?? [];
      const index = sets.findIndex((one, at) => setNumberOf(one, at) === setNumber);
      const set = nameOfSet(sets, index);
      if (!rest) announce(t('{set} logged', { set }));
      else {
        const seconds = Math.round((rest.endsAtMs - rest.startedAtMs) / 1000);
        announce(t('{set} logged, rest {time}', { set, time: spokenTime(seconds) }));
      }
    };
    return lastCompletionStore.subscribe(() => queueMicrotask(say)); // its rest begins right after
  }, [t]);
  return null;
}
