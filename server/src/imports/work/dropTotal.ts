import type { ImportedSet } from '@corvanta/shared/src/program-import/CanonicalProgram';
import type { WrittenEntry as Entry } from '../values/WrittenSet.ts';
import { numbered } from './entries.ts';
import type { SaidSet } from './tellParts.ts';

/** "Swim, 2000 m total" above its parts is no further one. */
export function dropTotal(entry: Entry) {
  const sets = withoutWhole(fillWhole(entry.exerciseData ?? []));
  entry.exerciseData = sets;
  const [total = 0, ...parts] = sets.map(({ setMeasurements }) => {
    const way = setMeasurements?.find(({ measurementCode: code }) => code === 'DISTANCE');
    return Number(way?.measurementValue) * (way?.preferredUnit === 'M' ? 1 : 1000);
  });
  // "Swim (2000 m)" above many kinds of parts needs no "total".
  const isTold = /\btotal\b/i.test(entry.exerciseNotes ?? '') || new Set(parts).size > 2;
  if (isTold && parts.length > 1 && parts.reduce((sum, part) => sum + part, 0) === total)
    entry.exerciseData = numbered(sets.slice(1));
}

const OTHERS =
  /^(?:and\s+|y\s+)?(?:the\s+|el\s+)?(?:rest|remainder|resto|spin\s+easy|easy\s+spin|cool[\s-]?down|vuelta\s+a\s+la\s+calma)(?!\p{L})/iu;

/** "1h15: 15 min easy, 4x8 min with 4 min between, and the rest easy" ends with the minutes that are left. */
function fillWhole(sets: readonly SaidSet[]): readonly SaidSet[] {
  const [whole, ...parts] = sets;
  const [ending] = parts.flatMap(({ said }) => said?.split(', ').filter((one) => OTHERS.test(one)) ?? []);
  const last = (set: SaidSet | undefined) => (set ? valueOf(set, 'DURATION') + valueOf(set, 'REST') : 0);
  const left = last(whole) - parts.reduce((sum, set) => sum + last(set), 0);
  // Of "10 min jog, 2 x 400 m, cool down" nobody knows how long it lasts.
  if (!ending || left <= 0 || parts.some((set) => valueOf(set, 'DURATION') === 0)) return sets;
  const told = parts.map((set) => ({
    ...set,
    ...(set.said && {
      said: set.said
        .split(', ')
        .filter((one) => one !== ending)
        .join(', '),
    }),
  }));
  const time = { measurementCode: 'DURATION', preferredUnit: null, measurementValue: left };
  return numbered<SaidSet>([...told, { setNumber: 0, said: ending, setMeasurements: [time] }]);
}

const valueOf = ({ setMeasurements }: ImportedSet, code: string) =>
  Number(setMeasurements?.find(({ measurementCode }) => measurementCode === code)?.measurementValue ?? 0);

const LEAST_PARTS = 4;

/** "1 hr turbo" above "15 min, 5 x 3 min, 3 min easy between, 15 min" lasts as long as its parts. */
function withoutWhole(sets: readonly ImportedSet[]): ImportedSet[] {
  const last = (set: ImportedSet) => valueOf(set, 'DURATION') + valueOf(set, 'REST');
  const all = sets.reduce((sum, set) => sum + last(set), 0);
  const isParted =
    sets.length > LEAST_PARTS &&
    sets.some((set) => valueOf(set, 'REST') > 0) &&
    sets.every((set) => valueOf(set, 'DURATION') > 0);
  const whole = sets.findIndex((set) => {
    const own = valueOf(set, 'DURATION');
    return !valueOf(set, 'REST') && own > 0 && Math.abs(all - own - own) <= own / 10;
  });
  return isParted && whole >= 0 ? numbered(sets.filter((_set, index) => index !== whole)) : [...sets];
}
