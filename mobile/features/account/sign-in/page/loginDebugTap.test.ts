import { expect, test } from 'vitest';
import { NO_TAPS } from '#/utils/quickTaps';
import { recordLoginDebugTap } from './loginDebugTap';

/** Taps the lights one after another, and says at which tap the sheet opened. */
function openedAt(taps: [colour: string, gapMs: number][]) {
  let now = 1_000_000;
  let state = NO_TAPS;
  return taps.findIndex(([colour, gap]) => {
    now += gap;
    const next = recordLoginDebugTap(state, colour, now);
    state = next.state;
    return next.shouldOpen;
  });
}

const pink = (gap: number): [string, number] => ['pink', gap];

test.each([
  ['five with the longest gaps', Array(5).fill(pink(1500)), 4],
  ['a gap that is too long begins anew', [1500, 1500, 1500, 1501, 1500, 1500, 1500, 1500].map(pink), 7],
  ['another colour begins anew', [...Array(4).fill(pink(9)), ['teal', 9], ...Array(5).fill(pink(9))], 9],
])('%s', (_what, taps, at) => expect(openedAt(taps)).toBe(at));
