import { useEffect, useRef, useState } from 'react';
import { getScreenReader } from '#/platform/accessibility/accessibility';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { subscribeToHardwareKeyDown } from '#/platform/keyboard/hardwareKeys';
import { useLatest } from '#/hooks/useLatest';

interface Keys {
  next: () => void;
  previous: () => void;
}

/** Why time may stand still that has nothing to do with the picture, and the keys that lead through stories. */
export function useStoryPauses(keys: Keys, isCovered: boolean) {
  const [isPaused, setPaused] = useState(false);
  const [isAway, setAway] = useState(() => getAppPhase() !== 'active');
  useEffect(() => onAppPhaseChange((phase) => setAway(phase !== 'active')), []);
  // Whoever has the screen read out, or moves from button to button, goes on when they are ready.
  useEffect(() => {
    getScreenReader().then(
      (isOn) => isOn && setPaused(true),
      () => {},
    );
  }, []);
  const latest = useLatest({ ...keys, isCovered });
  /** Whoever has gone to a button by Tab presses that one with the space bar. */
  const isAtButton = useRef(false);
  useEffect(
    () =>
      subscribeToHardwareKeyDown(({ key }) => {
        if (latest.current.isCovered) return false;
        switch (key) {
          case 'ArrowRight':
            latest.current.next();
            return true;
          case 'ArrowLeft':
            latest.current.previous();
            return true;
          case 'Tab':
            isAtButton.current = true;
            setPaused(true);
            return false;
          case ' ':
            if (isAtButton.current) return false;
            setPaused((now) => !now);
            return true;
          default:
            return false;
        }
      }),
    [latest],
  );
  return { isPaused, isAway, togglePaused: () => setPaused((now) => !now) };
}
