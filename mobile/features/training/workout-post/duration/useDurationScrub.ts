import { useState } from 'react';
import { scrubDuration } from './durationScrub';

interface DurationScrubOptions {
  active: boolean;
  startedAt?: string | null | undefined;
  /** Seconds. */
  duration: number;
  maxDurationSec?: number | undefined;
}

/** Lets somebody correct how long a workout took. A choice counts for the duration that it was made from. */
export function useDurationScrub({ active, duration, ...workout }: DurationScrubOptions) {
  const [atMs] = useState(() => Date.now());
  const [choice, setChoice] = useState<{ from: number; pickedSec: number | null } | null>(null);
  const pickedSec = active && choice?.from === duration ? choice.pickedSec : null;
  return {
    ...scrubDuration({ ...workout, duration, atMs, pickedSec }),
    duration,
    setPickedSec: (seconds: number | null) => setChoice({ from: duration, pickedSec: seconds }),
  };
}
