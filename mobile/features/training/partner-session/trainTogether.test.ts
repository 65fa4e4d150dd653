import { trainTogether } from '@corvanta/shared/src/training/partner-session/testing/trainTogether';
import { expect, test } from 'vitest';
import { torture } from '#/db/sync/testing/torture';

/** `npm run torture -- together` sets these: to draw new seeds for some minutes, or to repeat one. */
const { TORTURE_MINUTES, TORTURE_SEED } = process.env;
const minutes = Number(TORTURE_MINUTES ?? 0);

/** What happens when isn't the same in each run, so these are any. */
const KEPT_SEEDS = [1, 2, 3, 4, 5];

test.skipIf(minutes > 0).each(TORTURE_SEED ? [Number(TORTURE_SEED)] : KEPT_SEEDS)(
  'three people in one workout end with the same exercises, and each with their own sets: seed %i',
  async (seed) => {
    await expect(trainTogether(seed)).resolves.toBeUndefined();
  },
);

test.runIf(minutes > 0)(
  'three people in one workout end with the same exercises, and each with their own sets',
  { timeout: (minutes + 1) * 60_000 },
  async () => {
    await expect(torture(minutes, trainTogether)).resolves.toBeUndefined();
  },
);
