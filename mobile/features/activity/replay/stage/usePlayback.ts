import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useEffect, useState } from 'react';

/** After the app has slept, the film goes on where it stood. */
const LONGEST_STEP_MS = 100;

/** A film's clock. It runs as soon as the film is ready, and stops at its end. */
export function usePlayback(lengthMs: number, isReady: boolean) {
  const [atMs, setAtMs] = useState(0);
  const [isWanted, setWanted] = useState(true);
  const isOver = atMs >= lengthMs;
  const isRunning = isReady && isWanted && !isOver;
  useEffect(() => {
    if (!isRunning) return undefined;
    let last = performance.now();
    let frame = requestAnimationFrame(function step(now) {
      const passed = clamp(now - last, 0, LONGEST_STEP_MS);
      last = now;
      setAtMs((current) => Math.min(lengthMs, current + passed));
      frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [isRunning, lengthMs]);
  return {
    atMs,
    isRunning,
    isOver,
    seek: (share: number) => setAtMs(clamp(share, 0, 1) * lengthMs),
    pause: () => setWanted(false),
    toggle: () => {
      if (isOver) setAtMs(0);
      setWanted(isOver || !isWanted);
    },
  };
}
