import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { framesOf, PUSHUP_SIGNALS } from './testing/pushupSignals.ts';
import { PushupTracker } from './PushupTracker.ts';

/** The longest that one frame takes, in milliseconds, without the search for a face. */
function worstStep(): number {
  let worst = 0;
  for (const signal of PUSHUP_SIGNALS) {
    const tracker = new PushupTracker();
    tracker.followHead(true);
    tracker.startCounting();
    const steps: number[] = [];
    for (const { ts, proximity } of framesOf(signal)) {
      const begun = performance.now();
      tracker.step({ ts, face: proximity !== null, ...(proximity !== null && { size: proximity }) });
      steps.push(performance.now() - begun);
    }
    // One in a hundred may wait for the garbage to be collected.
    worst = Math.max(worst, steps.sort((a, b) => a - b)[Math.floor(steps.length * 0.99)] ?? 0);
  }
  return worst;
}

export const jobs: BenchJob[] = [
  {
    name: 'a picture of the push-up camera is worked out, in ms',
    atMost: 2,
    run: () => Promise.resolve(worstStep()),
  },
];
