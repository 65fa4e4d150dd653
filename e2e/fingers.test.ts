import { expect } from 'vitest';
import { torture } from '../mobile/db/sync/testing/torture.ts';
import { runFingers } from './fingers/runFingers.ts';
import { test } from './harness.ts';

/** A run that every test repeats. Set it to another that ever failed. */
const KEPT_SEED = 1;

/** `npm run torture -- fingers` sets these: to draw new seeds for some minutes, or to repeat one. */
const { TORTURE_MINUTES, TORTURE_SEED = KEPT_SEED } = process.env;
const minutes = Number(TORTURE_MINUTES ?? 0);

test('random fingers lose nothing', { timeout: (minutes + 5) * 60_000, retry: 0 }, async () => {
  const done = minutes > 0 ? torture(minutes, runFingers) : runFingers(Number(TORTURE_SEED));
  await expect(done).resolves.toBeUndefined();
});
