import type { MarkedLine } from '../marks/tags.ts';
import { listNumbers } from '../values/numbers.ts';
import { partWork } from './partWork.ts';

/** So many kilos hardly anybody lifts. What comes first counts. */
const MOST_KG: readonly (readonly [name: RegExp, most: number])[] = [
  [/leg|calf|calves|hip|hamstring|quad|sled|carry|machine/i, Infinity],
  [/(?:lat|lateral|side|front|rear\s+delt)\s+raises?|fly|flies|kickback/i, 30],
  [/dumbbell|\bdbs?\b/i, 55],
  [/curl/i, 60],
  [/push\s?down|extension|skull/i, 80],
  [/overhead|\bohp\b|shoulder|military/i, 110],
  [/\brows?\b|pull\s?down/i, 130],
  [/bench/i, 180],
  [/squat/i, 240],
  [/dead|\bdl\b/i, 280],
];
const HEAVIEST_PAIR = 50;

/** "Curls 3x10 65" and "press 3x10 55s" are pounds where no line names a unit. */
export const areInPounds = (lines: readonly MarkedLine[]): boolean =>
  lines
    .filter(({ role }) => role !== 'talk')
    .flatMap((line) => partWork(line))
    .some(({ names: [name], said }) => {
      const [, most = Infinity] = MOST_KG.find(([words]) => words.test(name?.text ?? '')) ?? [];
      return said.some(
        ({ tag, text }) =>
          tag === 'load' &&
          !/[%\p{L}]/u.test(text.replace(/(?<=\d)s$/, '')) &&
          listNumbers(text).some((load) => load > (/\ds$/.test(text) ? Math.min(most, HEAVIEST_PAIR) : most)),
      );
    });
