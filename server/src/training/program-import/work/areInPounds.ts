import type { MarkedLine } from '../marks/tags.ts';
import { BASICS } from '../names/lifts.ts';
import { listNumbers } from '../values/numbers.ts';
import { partWork } from './partWork.ts';

/** So many kilos hardly anybody lifts. What comes first counts. */
const MOST_KG: readonly (readonly [name: RegExp, most: number])[] = [
  [/leg|calf|calves|hip|hamstring|quad|sled|carry|machine/i, Infinity],
  [/(?:lat|lateral|side|front|rear\s+delt)\s+raises?|fly|flies|kickback/i, 30],
  [/dumbbell|\bdbs?\b/i, 55],
  [/curl/i, 60],
  [/push\s?down|extension|skull/i, 80],
  [/overhead|\bohp\b|shoulder|military|^press$/i, 110],
  [/\brows?\b|pull\s?down/i, 130],
  [/bench/i, 180],
  [/squat/i, 240],
  [/dead|\bdl\b/i, 280],
];
const HEAVIEST_PAIR = 50;

/** A pair of pound plates on a bar of 45 lb ends in 5, and of kilos only some do. */
const LEAST_LIFTS = 5;
const isOfPlates = (load: number) => load > 60 && load % 10 === 5;

/** "Maxes: squat 315, bench 225" without a unit: a single one may be somebody's record in kilos. */
function areMaxesInPounds(lines: readonly MarkedLine[]): boolean {
  const maxes = lines.flatMap(({ marks }) =>
    marks.flatMap(({ tag, text }, index) => {
      const name = marks[index - 1];
      const [, most] = MOST_KG.find(([words]) => words.test(name?.text ?? '')) ?? [];
      return tag === 'best' && name?.tag === 'exercise' && most && /^\d+$/.test(text)
        ? [Number(text) > most]
        : [];
    }),
  );
  return maxes.length > 1 && maxes.filter(Boolean).length * 2 > maxes.length;
}

/** "Curls 3x10 65" and "press 3x10 55s" are pounds where no line names a unit. */
export function areInPounds(lines: readonly MarkedLine[]): boolean {
  const pieces = lines.filter(({ role }) => role !== 'talk').flatMap((line) => partWork(line));
  const lifted = pieces
    .filter(({ names: [name] }) => BASICS.test(name?.text ?? ''))
    .flatMap(({ said }) =>
      said.flatMap(({ tag, text }) => (tag === 'load' && /^\d+$/.test(text) ? Number(text) : [])),
    );
  return (
    areMaxesInPounds(lines) ||
    (lifted.length >= LEAST_LIFTS && lifted.every(isOfPlates)) ||
    pieces.some(({ names: [name], said }) => {
      const [, most = Infinity] = MOST_KG.find(([words]) => words.test(name?.text ?? '')) ?? [];
      return said.some(
        ({ tag, text }) =>
          tag === 'load' &&
          !/[%\p{L}]/u.test(text.replace(/(?<=\d)s$/, '')) &&
          listNumbers(text).some((load) => load > (/\ds$/.test(text) ? Math.min(most, HEAVIEST_PAIR) : most)),
      );
    })
  );
}
