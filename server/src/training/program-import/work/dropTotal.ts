import type { ImportedSet } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import type { WrittenEntry as Entry } from '../values/WrittenSet.ts';
import { numbered } from './entries.ts';
import type { SaidSet } from './tellParts.ts';

/** "Swim, 2000 m total" above its parts is no further one. */
export function dropTotal(entry: Entry) {
  const sets = [...partWhole(entry.exerciseData ?? [], entry.writtenAs ?? '')];
  entry.exerciseData = sets;
  const [total = 0, ...parts] = sets.map(({ setMeasurements }) => {
    const way = setMeasurements?.find(({ measurementCode: code }) => code === 'DISTANCE');
    return Number(way?.measurementValue ?? 0) * (way?.preferredUnit === 'M' ? 1 : 1000);
  });
  // "Swim (2000 m)" above many kinds of parts needs no "total".
  const isTold = /\btotal\b/i.test(entry.exerciseNotes ?? '') || new Set(parts).size > 2;
  if (isTold && parts.length > 1 && parts.reduce((sum, part) => sum + part, 0) === total)
    entry.exerciseData = numbered(sets.slice(1));
  // "1800 m altogether" below them
  const before = [total, ...parts.slice(0, -1)];
  if (new Set(before).size > 2 && before.reduce((sum, part) => sum + part, 0) === parts.at(-1))
    entry.exerciseData = numbered(sets.slice(0, -1));
}

const OTHERS =
  /^(?:and\s+|y\s+)?(?:the\s+|el\s+)?(?:rest|remainder|resto|lo\s+que\s+(?:queda|sobra|falt[ae])|what(?:ever)?(?:['’]s|\s+is)\s+left|spin\s+easy|easy\s+spin|cool[\s-]?down|vuelta\s+a\s+la\s+calma)(?!\p{L})/iu;

const valueOf = ({ setMeasurements }: ImportedSet, code: string) =>
  Number(setMeasurements?.find(({ measurementCode }) => measurementCode === code)?.measurementValue ?? 0);
const lastOf = (set: ImportedSet) => valueOf(set, 'DURATION') + valueOf(set, 'REST');

/** "60 min: 4 x 5 min", and not "60 min, then 4 x 5 min" */
const WHOLE_OF_SETS =
  /\d\s*(?:h(?:\d\d)?|hrs?|hours?|horas?|min\p{L}*|['’])\)?\s*(?:[:,;(·–-]|with|w\/|con|incl\p{L}*)\s*(?:\d+\s*(?:sets|series)\s+(?:of|de)\s+)?\d+\s*[x×]\s*\d/iu;
/** "1 hr: 15 min easy, 4 x 5 min" */
const WHOLE_OF_PARTS = /\d\s*(?:h(?:\d\d)?|hrs?|hours?|horas?|min\p{L}*|['’])\)?\s*:\s*\d+\s*(?:min|['’])/iu;
const LEAST_PARTS = 3;
const LEAST_SECONDS = 60;

/**
 * "1 hr turbo" above "15 min, 5 x 3 min, 3 min easy between, 15 min" lasts as long as its parts. The minutes that are
 * left belong to "and the rest easy", or come before and after the only intervals.
 */
function partWhole(sets: readonly SaidSet[], written: string): readonly SaidSet[] {
  const isWarmUp = ({ setType }: SaidSet) => setType === 'warmup';
  const first = sets.slice(
    0,
    sets.findIndex((set) => valueOf(set, 'REST') > 0),
  );
  const whole = first.toSorted((one, other) => lastOf(other) - lastOf(one))[0];
  const parts = sets.filter((set) => set !== whole);
  const areTimed = parts.every((set) => valueOf(set, 'DURATION') > 0);
  // "60 min: 10 min warm up" and "10 min warm up"; "45 min: 8x30 s sprints" calls all of them sprints.
  const isOwn = whole?.said && !parts.every(({ said }) => said?.startsWith(whole.said ?? ''));
  const isNamed = isOwn || (whole && isWarmUp(whole) && !parts.some(isWarmUp));
  if (!whole || isNamed || parts.length < LEAST_PARTS || !areTimed) return sets;
  const all = valueOf(whole, 'DURATION');
  const left = all - parts.reduce((sum, set) => sum + lastOf(set), 0);
  const isOver = -left > all / 10;
  // Of "10 min jog, 2 x 400 m, cool down" nobody knows how long it lasts.
  // "45 min, 6 x 20 s strides" comes on top.
  if (all === 0 || isOver || left > (3 * all) / 4) return sets;
  const [ending] = parts.flatMap(({ said }) => said?.split(', ').filter((one) => OTHERS.test(one)) ?? []);
  const told = parts.map((set) => ({
    ...set,
    ...(set.said && {
      said: set.said
        .split(', ')
        .filter((one) => one !== ending)
        .join(', '),
    }),
  }));
  const toSet = (seconds: number): SaidSet => ({
    setNumber: 0,
    setMeasurements: [{ measurementCode: 'DURATION', preferredUnit: null, measurementValue: seconds }],
  });
  if (left <= all / 10 && !ending) return numbered<SaidSet>(parts);
  if (ending) return numbered<SaidSet>(left > 0 ? [...told, { ...toSet(left), said: ending }] : parts);
  if (parts.some(isWarmUp) || WHOLE_OF_PARTS.test(written)) return numbered<SaidSet>([...parts, toSet(left)]);
  if (!WHOLE_OF_SETS.test(written)) return sets;
  const half = Math.floor(left / 2 / LEAST_SECONDS) * LEAST_SECONDS;
  return numbered<SaidSet>([{ ...toSet(half), setType: 'warmup' }, ...parts, toSet(left - half)]);
}
