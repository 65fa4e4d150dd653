/*
 * Counts frames on the UI thread with a frame callback and on the JS thread with
 * requestAnimationFrame, and turns both into rates about once a second. The UI counters are shared
 * values, which the timer on the JS side reads and resets.
 */
import { useEffect, useState } from 'react';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';

export interface FrameStats {
  uiFps: number;
  jsFps: number;
  estimatedHz: number;
  worstFrameMs: number;
}

const SAMPLE_MS = 1000;
/** What displays come with. */
const RATES = [60, 90, 120, 144];

/**
 * On a tie the lower rate stays: 75 is 15 away from both 60 and 90, and gives 60.
 */
const nearestRate = (fps: number) =>
  RATES.reduce((best, rate) => (Math.abs(rate - fps) < Math.abs(best - fps) ? rate : best));

/** How many frames both threads drew in the last second. Null until the first one is over. */
export function useFrameStats(): FrameStats | null {
  const [stats, setStats] = useState<FrameStats | null>(null);
  const frames = useSharedValue(0);
  const worst = useSharedValue(0);
  useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    frames.set(frames.value + 1);
    worst.set(Math.max(worst.value, timeSincePreviousFrame ?? 0));
  });
  useEffect(() => {
    let jsFrames = 0;
    let next = requestAnimationFrame(function count() {
      jsFrames += 1;
      next = requestAnimationFrame(count);
    });
    let startedAt = performance.now();
    // Not reset with the counters, so one slow second does not lower the estimated display rate.
    let fastest = 0;
    const timer = setInterval(() => {
      const now = performance.now();
      // Divides by the time that really passed, as the timer can be late: 60 frames in 1020 ms are
      // 59 fps, not 60.
      const toFps = (count: number) => Math.round((count * 1000) / (now - startedAt));
      const uiFps = toFps(frames.get());
      fastest = Math.max(fastest, uiFps);
      setStats({
        uiFps,
        jsFps: toFps(jsFrames),
        estimatedHz: nearestRate(fastest),
        worstFrameMs: Math.round(worst.get()),
      });
      startedAt = now;
      jsFrames = 0;
      frames.set(0);
      worst.set(0);
    }, SAMPLE_MS);
    return () => {
      cancelAnimationFrame(next);
      clearInterval(timer);
    };
  }, [frames, worst]);
  return stats;
}
