import { beforeAll, expect, test, vi } from 'vitest';
import { torture } from '#/db/sync/testing/torture';
import { logOnTwoDevices } from './testing/logOnTwoDevices';

/** `npm run torture -- workout` sets these: to draw new seeds for some minutes, or to repeat one. */
const { TORTURE_MINUTES, TORTURE_SEED } = process.env;
const minutes = Number(TORTURE_MINUTES ?? 0);

/** What happens when isn't the same in each run, so these are any. */
const KEPT_SEEDS = [1, 2, 3, 4, 5, 1708038741];

beforeAll(() => {
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
});

test.skipIf(minutes > 0).each(TORTURE_SEED ? [Number(TORTURE_SEED)] : KEPT_SEEDS)(
  'what two devices log in one open workout is all there: seed %i',
  async (seed) => {
    await expect(logOnTwoDevices(seed)).resolves.toBeUndefined();
  },
);

test.runIf(minutes > 0)(
  'what two devices log in one open workout is all there',
  { timeout: (minutes + 1) * 60_000 },
  async () => {
    await expect(torture(minutes, logOnTwoDevices)).resolves.toBeUndefined();
  },
);
