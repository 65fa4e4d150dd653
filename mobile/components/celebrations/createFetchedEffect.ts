import { inTime } from '@corvanta/shared/src/utils/inTime';
import { createElement, useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { createLazyValue } from '#/lib/stores/createLazyValue';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { CelebrationEffect } from './CelebrationEntry';
import type { CelebrationKey } from './celebrationKeys';

/** What comes later than this would surprise people who have gone on already. */
const PATIENCE_MS = 1000;

/** All of them are one script: one for each would cut the app's own into more pieces. */
const effects = createLazyValue(async () => (await import('./effects/effects')).EFFECTS);

/** Whether the effects are there, or come within a second. */
export const fetchCelebrations = (): Promise<boolean> =>
  inTime(effects.get(), PATIENCE_MS, () => null).then(Boolean, () => false);

/** An effect that is done at once where its code can't be had. */
export function createFetchedEffect(key: CelebrationKey): CelebrationEffect {
  return function FetchedEffect(props) {
    const state = useExternalStore(effects);
    const onDone = useLatest(props.onDone);
    useEffect(() => {
      let isWanted = true;
      void fetchCelebrations().then((isThere) => !isThere && isWanted && onDone.current());
      return () => {
        isWanted = false;
      };
    }, [onDone]);
    const effect = state.at === 'ready' && state.value[key];
    return effect ? createElement(effect, props) : null;
  };
}
