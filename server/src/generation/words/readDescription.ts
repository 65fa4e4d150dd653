import { readWishes, type Wish } from '../../understanding/readWishes.ts';
import { readSore, type Sore } from './readSore.ts';
import { IN_GYM, JUST_STRETCHING, PLAY, SWEAT } from './wishWords.ts';
import { STAY_SEATED } from './sayings.table.ts';
import { toEnglishRequest } from './toEnglishRequest.ts';
import { AFTER_SITTING, toKnownWords } from './toKnownWords.ts';

/** What people want in a thousand ways, in the words that the rules know, unless these say it more exactly. */
const KNOWN: Readonly<Record<Wish, readonly [known: string, unless?: RegExp]>> = {
  easy: ['gentle, tired', /\b(?:gentle|light|easy|heavy)\b/],
  stretch: [JUST_STRETCHING, new RegExp(AFTER_SITTING)],
  sweat: [SWEAT, /\b(?:circuits?|lean|weight)\b/],
  heavy: ['heavy'],
  bare: ['no equipment'],
  gym: [IN_GYM],
  quiet: ['no jumping'],
  seated: [STAY_SEATED],
  upright: ['no floor'],
  newcomer: ['new to training'],
  steady: ['balance'],
  play: [`${SWEAT}, ${PLAY}`],
};

/** A workout that somebody describes: what they wrote, in English, and what they mean by it. */
export function readDescription(asked: string): { prompt: string; sore: Sore } {
  const sore = readSore(asked);
  const text = toKnownWords(sore.rest);
  const wishes = [...readWishes(asked)].flatMap((wish) => {
    const [known, unless] = KNOWN[wish];
    return known && !unless?.test(text) ? known : [];
  });
  return { prompt: toEnglishRequest(asked), sore: { ...sore, rest: [sore.rest, ...wishes].join(', ') } };
}
