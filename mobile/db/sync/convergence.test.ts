/*
 * Runs the convergence check on the kept seeds, on one given seed, or on new seeds for a number of
 * minutes, as the environment says.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { runConvergence } from './testing/convergence';
import { keptSeeds } from './testing/keptSeeds';
import { torture } from './testing/torture';

/** `npm run torture` sets these: to draw new seeds for some minutes, or to repeat one. */
const { TORTURE_MINUTES, TORTURE_SEED } = process.env;
const minutes = Number(TORTURE_MINUTES ?? 0);
const seeds = TORTURE_SEED ? [Number(TORTURE_SEED)] : keptSeeds;

/**
 * Minutes take precedence: if they are set, a given seed is ignored. Without them, each seed is a
 * test with a one-minute limit.
 */
const runs = minutes
  ? [{ name: 'new seeds', run: () => torture(minutes, runConvergence) }]
  : seeds.map((seed) => ({ name: `seed ${seed}`, run: () => runConvergence(seed) }));

beforeAll(() => {
  for (const level of ['info', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
});

test.each(runs)(
  'two devices and the server agree in the end: $name',
  { timeout: (minutes + 1) * 60_000 },
  async ({ run }) => {
    await expect(run()).resolves.toBeUndefined();
  },
);
