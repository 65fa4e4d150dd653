import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/hooks/useLatest';
import { getReducedMotion } from '#/platform/accessibility/accessibility';
import { FallingPoop } from './FallingPoop';
import { LOG_COUNT, startRain, stepRain } from './rainSimulation';

const LONGEST_STEP_S = 0.05;

/** It rains logs, once. Nothing falls for people who want no motion. */
export function PoopRainOverlay({ onDone }: { onDone: () => void }) {
  const sky = useWindowDimensions();
  const latest = useLatest(onDone);
  const sim = useSharedValue<number[] | null>(null);
  const isOver = useSharedValue(false);
  const [sizes] = useState(() => Array.from({ length: LOG_COUNT }, () => 30 + Math.random() * 34));
  const end = () => latest.current();
  useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const now = sim.value;
    if (!now || isOver.value) return;
    const next = [...now];
    const seconds = Math.min(LONGEST_STEP_S, (timeSincePreviousFrame ?? 16) / 1000);
    const isFalling = stepRain(next, sky, seconds);
    sim.value = next;
    if (isFalling) return;
    isOver.value = true;
    scheduleOnRN(end);
  });
  useEffect(() => {
    void getReducedMotion().then((isStill) => (isStill ? latest.current() : sim.set(startRain(sky))));
    // Its sky stays as it was when the rain began.
  }, []); // oxlint-disable-line react/exhaustive-deps
  return sizes.map((size, index) => <FallingPoop key={index} index={index} sim={sim} size={size} />);
}
