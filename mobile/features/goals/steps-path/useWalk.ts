import { useEffect, useRef } from 'react';
import { cancelAnimation, Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { PATH, replayFrom, walkMs } from './pathRules';
import type { useStepPathSeen } from './seenSteps';

/** Lets the walker go on from where it was last seen to the day's count. */
export function useWalk(steps: number, isToday: boolean, seen: ReturnType<typeof useStepPathSeen>) {
  const reducedMotion = useReducedMotion();
  const walked = useSharedValue(isToday ? replayFrom(seen.steps) : Math.max(0, steps));
  const phase = useSharedValue(0);
  const hasWalked = useRef(false);
  const latest = useLatest(seen);

  useEffect(() => {
    if (!seen.loaded) return;
    const target = Math.max(0, steps);
    const first = isToday ? replayFrom(latest.current.steps) : target;
    const start = hasWalked.current ? Math.min(walked.get(), target) : first;
    hasWalked.current = true;
    const land = () => {
      if (isToday) latest.current.markSeen(target);
    };
    if (reducedMotion || start >= target) {
      cancelAnimation(walked);
      cancelAnimation(phase);
      phase.set(0);
      walked.set(target);
      land();
      return;
    }
    const duration = walkMs(start, target);
    walked.set(start);
    phase.set(0);
    phase.set(withTiming(duration / PATH.walkCycleMs, { duration, easing: Easing.linear }));
    walked.set(
      withTiming(target, { duration, easing: Easing.inOut(Easing.quad) }, (isWhole) => {
        'worklet';
        if (!isWhole) return;
        phase.set(0);
        scheduleOnRN(land);
      }),
    );
  }, [isToday, latest, phase, reducedMotion, seen.loaded, steps, walked]);
  return { walked, phase };
}
