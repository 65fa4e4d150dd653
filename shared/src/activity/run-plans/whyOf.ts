import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { RunKind } from './RunPlan.ts';

/** What a run is good for. Weeks take turns, so that nobody reads the same sentence all the time. */
const REASONS: Readonly<Record<RunKind, readonly [Phrase, ...Phrase[]]>> = {
  easy: [
    phrase('Easy minutes build the heart and the legs without tiring you out.'),
    phrase('Most of your running is easy, so that the hard days can be hard.'),
    phrase('If you can talk in whole sentences, the pace is right.'),
  ],
  long: [
    phrase('Time on your feet teaches the body to use fat and to go on when it is tired.'),
    phrase('The longest run of the week is about time, not about pace.'),
    phrase('Slow down before you stop: the last minutes count most.'),
  ],
  intervals: [
    phrase('Short, fast efforts raise what your heart can deliver.'),
    phrase('Recover fully, so that the last effort is as good as the first.'),
    phrase('A little speed each week keeps easy running light.'),
  ],
  tempo: [
    phrase('Comfortably hard running moves the pace that you can hold for an hour.'),
    phrase('Hold back in the first effort: it should feel almost too easy.'),
  ],
  progression: [
    phrase('Finishing faster than you began teaches you to save strength.'),
    phrase('Let the pace come to you, step by step.'),
  ],
  hills: [
    phrase('Hills make legs strong, and are kinder to them than fast running on the flat.'),
    phrase('Short steps, eyes up: the top comes by itself.'),
  ],
  'run-walk': [
    phrase('Walking breaks let you go on for longer than running alone.'),
    phrase('Every minute counts, at any speed.'),
    phrase('Stop while it still feels good, and you will want to come back.'),
  ],
  event: [phrase('Begin slower than you want to, and enjoy what you have trained for.')],
};

export const whyOf = (kind: RunKind, week: number): Phrase => {
  const reasons = REASONS[kind];
  return reasons[week % reasons.length] ?? reasons[0];
};
