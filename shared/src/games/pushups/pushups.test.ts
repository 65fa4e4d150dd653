/*
 * Plays each signal through a fresh tracker, frame by frame, and compares the final count with the
 * true one; without a tolerance it must match exactly.
 */
import { expect, test } from 'vitest';
import { framesOf, PUSHUP_SIGNALS } from './testing/pushupSignals.ts';
import { PushupTracker } from './PushupTracker.ts';

test.each(PUSHUP_SIGNALS)('$name: $count', (signal) => {
  const tracker = new PushupTracker();
  tracker.startCounting();
  for (const { ts, proximity } of framesOf(signal)) {
    tracker.step({ ts, face: proximity !== null, ...(proximity !== null && { size: proximity }) });
  }
  const { count } = tracker.state;
  expect(Math.abs(count - signal.count), `counted ${count}`).toBeLessThanOrEqual(signal.tolerance ?? 0);
});
