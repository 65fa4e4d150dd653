import type { RunKind } from './RunPlan.ts';

/** What a run is good for. Weeks take turns, so that nobody reads the same sentence all the time. */
const REASONS: Readonly<Record<RunKind, readonly string[]>> = {
  easy: [
    'Easy minutes build the heart and the legs without tiring you out.',
    'Most of your running is easy, so that the hard days can be hard.',
    'If you can talk in whole sentences, the pace is right.',
  ],
  long: [
    'Time on your feet teaches the body to use fat and to go on when it is tired.',
    'The longest run of the week is about time, not about pace.',
    'Slow down before you stop: the last minutes count most.',
  ],
  intervals: [
    'Short, fast efforts raise what your heart can deliver.',
    'Recover fully, so that the last effort is as good as the first.',
    'A little speed each week keeps easy running light.',
  ],
  tempo: [
    'Comfortably hard running moves the pace that you can hold for an hour.',
    'Hold back in the first effort: it should feel almost too easy.',
  ],
  progression: [
    'Finishing faster than you began teaches you to save strength.',
    'Let the pace come to you, step by step.',
  ],
  hills: [
    'Hills make legs strong, and are kinder to them than fast running on the flat.',
    'Short steps, eyes up: the top comes by itself.',
  ],
  'run-walk': [
    'Walking breaks let you go on for longer than running alone.',
    'Every minute counts, at any speed.',
    'Stop while it still feels good, and you will want to come back.',
  ],
  event: ['Begin slower than you want to, and enjoy what you have trained for.'],
};

export const whyOf = (kind: RunKind, week: number): string => {
  const reasons = REASONS[kind];
  return reasons[week % reasons.length] ?? '';
};
