import { useEffect } from 'react';
import {
  Easing,
  ReduceMotion,
  type SharedValue,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { getReducedMotion } from '#/platform/accessibility/accessibility';

/** Each value runs from 0 to 1. `exit` moves the card out. */
export interface StartedTimeline {
  card: SharedValue<number>;
  line: SharedValue<number>;
  icon: SharedValue<number>;
  text: SharedValue<number>;
  shine: SharedValue<number>;
  exit: SharedValue<number>;
}

const EXIT_DELAY_MS = 1900;
const EXIT_MS = 260;

/** Plays the card's appearance once, and tells when it has gone. */
export function useStartedTimeline(onDone: () => void): StartedTimeline {
  const card = useSharedValue(0);
  const line = useSharedValue(0);
  const icon = useSharedValue(0);
  const text = useSharedValue(0);
  const shine = useSharedValue(0);
  const exit = useSharedValue(0);
  const done = useLatest(onDone);

  useEffect(() => {
    const tellDone = () => done.current();
    const playExit = () =>
      exit.set(
        withDelay(
          EXIT_DELAY_MS,
          withTiming(1, { duration: EXIT_MS, easing: Easing.in(Easing.quad) }, (finished) => {
            'worklet';
            if (finished) scheduleOnRN(tellDone);
          }),
          // With reduced motion the delay would be skipped, and the card would disappear before it could be read.
          ReduceMotion.Never,
        ),
      );
    const playStill = () => {
      for (const part of [line, icon, text]) part.set(1);
      card.set(withTiming(1, { duration: 160, reduceMotion: ReduceMotion.Never }));
    };
    const playAll = () => {
      card.set(withSpring(1, { damping: 15, stiffness: 240, mass: 0.8 }));
      line.set(withDelay(120, withTiming(1, { duration: 420, easing: Easing.out(Easing.cubic) })));
      icon.set(withDelay(160, withSpring(1, { mass: 1, damping: 9, stiffness: 260 })));
      text.set(withDelay(180, withTiming(1, { duration: 240, easing: Easing.out(Easing.quad) })));
      const sweep = withTiming(1, { duration: 560, easing: Easing.out(Easing.quad) });
      shine.set(withDelay(570, withSequence(withTiming(0.0001, { duration: 0 }), sweep)));
    };
    let isShown = true;
    void getReducedMotion()
      .catch(() => false)
      .then((isReduced) => {
        if (!isShown) return;
        if (isReduced) playStill();
        else playAll();
        playExit();
      });
    return () => {
      isShown = false;
    };
  }, [card, done, exit, icon, line, shine, text]);
  return { card, line, icon, text, shine, exit };
}
