import { useEffect } from 'react';
import { Easing, ReduceMotion, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import type { CelebrationEffectProps } from '../CelebrationEntry';
import { useCelebrationTimeline } from './useCelebrationTimeline';
import { useCelebrationValues } from './useCelebrationValues';

const FADE_IN_MS = 220;
const FADE_OUT_MS = 460;
/** How long the still picture stands. */
const STILL_MS = 2800;

interface Script {
  endMs: number;
  /** The high point, which people see as a still picture when they want no motion. */
  stillMs: number;
  /** What happens besides the picture, by its moment: above all what is felt. Nothing of it in the still picture. */
  beats?: readonly (readonly [ms: number, action: () => void])[];
}

/**
 * Runs an effect. Its pictures follow one clock, in milliseconds, so that a scene is a function of time: it can be
 * stopped anywhere, and its still picture is the same drawing.
 */
export function useScene({ onDone, reducedMotion }: CelebrationEffectProps, script: Script) {
  const { beat, fireDone } = useCelebrationTimeline(onDone);
  const values = useCelebrationValues(() => ({ clock: reducedMotion ? script.stillMs : 0, presence: 0 }));
  useEffect(() => {
    const { clock, presence } = values;
    const { endMs, beats = [] } = script;
    const shownMs = reducedMotion ? STILL_MS : endMs;
    presence.set(
      withSequence(
        fade(1, FADE_IN_MS),
        withDelay(shownMs - FADE_IN_MS - FADE_OUT_MS, fade(0, FADE_OUT_MS), ReduceMotion.Never),
      ),
    );
    if (!reducedMotion) {
      clock.set(withTiming(endMs, { duration: endMs, easing: Easing.linear }));
      for (const [ms, action] of beats) beat(ms, action);
    }
    beat(shownMs, fireDone);
    // It plays once, however often its screen is drawn.
  }, []); // oxlint-disable-line react/exhaustive-deps
  return values;
}

/** Fades stay for people who want less motion. */
const fade = (to: number, duration: number) =>
  withTiming(to, { duration, easing: Easing.inOut(Easing.quad), reduceMotion: ReduceMotion.Never });
