import { readWishes, type Wish } from '../../understanding/readWishes.ts';
import { STAY_SEATED } from './sayings.table.ts';

/** What people want in a thousand ways, in the words that the rules know. */
const KNOWN: Readonly<Record<Wish, string | null>> = {
  easy: 'gentle, tired',
  stretch: 'stretching',
  sweat: 'circuit',
  heavy: 'heavy',
  bare: 'no equipment',
  gym: null, // as everybody who names no place
  quiet: 'no jumping',
  seated: STAY_SEATED,
  upright: 'no floor',
  newcomer: 'new to training',
  steady: 'balance',
  play: 'no equipment, circuit',
};

/** `text` is what was said, in English, and `asked` the same as it was written. */
export const withKnownWishes = (text: string, asked: string) =>
  [text, ...[...readWishes(asked)].flatMap((wish) => KNOWN[wish] ?? [])].filter(Boolean).join(', ');
