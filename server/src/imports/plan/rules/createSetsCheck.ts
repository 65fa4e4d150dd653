import { hasTag } from '../../marks/MarkedLine.ts';
import { inDigits } from '../../values/numbers.ts';
import type { PlanEntry } from '../Told.ts';

const COUNT = /(\d+)\s*(?:sets?|series?|rounds?|rondas?|vueltas?)(?!\p{L})/iu;
const INSTEAD =
  /(?<!\p{L})(?:instead\s+of|rather\s+than|where\s+it\s+says|en\s+(?:vez|lugar)\s+de)\s+(\d+)(?!\d|[.,]\d|\s?%)/iu;
const BACK = /(?<!\p{L})(?:back|return|vuelve|volvemos|volver)(?!\p{L})/iu;
/** "Every exercise", and not "every session" */
const OF_ALL =
  /(?<!\p{L})(?:everything|all|every|each|tod[oa]s?|cada)(?!\p{L}|\s+(?:\p{L}+\s+)?(?:time|day|session|workout|week|d[ií]a|vez|sesi[oó]n|entren|semana))/iu;

const countSets = ({ exerciseData }: PlanEntry) => exerciseData?.length ?? 0;
/** A hold of 20 s is a set, and two minutes of marching are none. */
const LONGEST_SET = 60;
const isDoneOnce = (entry: PlanEntry) =>
  countSets(entry) === 1 &&
  !hasTag(entry.line, 'sets', 'rounds') &&
  !entry.exerciseData?.[0]?.setMeasurements?.some(
    ({ measurementCode, measurementValue }) =>
      measurementCode === 'DURATION' && Number(measurementValue) <= LONGEST_SET,
  );
const warmsUp = ({ exerciseData }: PlanEntry) => exerciseData?.some(({ setType }) => setType === 'warmup');

/**
 * Whom a number of sets is said of that names nobody: "4 sets instead of 3" of those with 3, "back to 3 sets" of none with
 * fewer, and "go up to 3 sets" not of a march that is done once.
 */
export function createSetsCheck(entries: readonly PlanEntry[], text: string): (entry: PlanEntry) => boolean {
  const said = inDigits(text);
  const [, wanted] = COUNT.exec(said) ?? [];
  const [, before] = INSTEAD.exec(said) ?? [];
  const has = (count: string) => entries.some((entry) => countSets(entry) === Number(count));
  if (before && wanted && (has(before) || has(wanted))) return (entry) => countSets(entry) === Number(before);
  if (wanted && BACK.test(said)) return (entry) => countSets(entry) >= Number(wanted);
  const areCounted = entries.some((entry) => countSets(entry) > 1);
  return (entry) => !areCounted || !isDoneOnce(entry) || (OF_ALL.test(said) && !warmsUp(entry));
}
