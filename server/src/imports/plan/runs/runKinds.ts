import { isEmpty } from '../../work/entries.ts';
import type { SaidSet } from '../../work/tellParts.ts';
import { listWeekdays } from '../heads.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import type { PlanEntry } from '../Told.ts';

/** A set of a run with all around it that tells how it is run. */
export interface RunPart {
  set: SaidSet;
  entry: PlanEntry;
  day: PlanDay;
  week: PlanWeek;
}

/** Tells whether a part of a run is "tempo", one of the "800s" or "the long run". */
export type RunKind = (part: RunPart) => boolean;

const asWords = (words: string) => new RegExp(String.raw`(?<!\p{L})(?:${words})(?!\p{L})`, 'iu');

const REPEATED = asWords(
  String.raw`intervals?|repeats|(?:speed|interval)\s+work|series|fartlek|hills?|cuestas|\d+\s*x\s*\d.*`,
);
const LONG = asWords(String.raw`long|larg[oa]s?|tiradas?`);
export const EASY = asWords(
  String.raw`easy|gentle|recovery\s+runs?|suaves?|tranquil\p{L}*|c[oó]mod\p{L}*|rodajes?`,
);
const SLOW = asWords(String.raw`slow(?:ly)?|lent[oa]s?|despacio`);
const STRIDES = asWords(String.raw`strides?|rectas|progresi(?:ones|v[oa]s)|aceleraciones|accelerations`);
const TEMPO = asWords('tempo');
const RACE_PACE = asWords(
  String.raw`(?:race|goal|target|marathon)\s+pace|h?mp|(?:ritmo|objetivo)\s+(?:(?:de|para|en)\s+)?(?:la\s+)?(?:carrera|competici[oó]n|marat[oó]n)`,
);
/** How runs are called in what is said of all of them, and beside each. */
const MANNERS: readonly RegExp[] = [
  EASY,
  TEMPO,
  asWords('threshold|umbral'),
  asWords('steady|moderate|constante'),
  RACE_PACE,
  asWords(String.raw`half(?:\s+marathon)?\s+pace|ritmo\s+(?:de\s+)?(?:la\s+)?media`),
  asWords(String.raw`10\s*k(?:m)?\s+pace|ritmo\s+(?:de\s+)?10\s*k(?:m)?`),
  asWords(String.raw`5\s*k(?:m)?\s+pace|ritmo\s+(?:de\s+)?5\s*k(?:m)?`),
];
const FAST = asWords(
  String.raw`hard|fast(?:er)?|quick(?:er)?|quality|speed|track|pista|r[aá]pid\p{L}*|fuertes?|ritmo`,
);
const RACE = /(?<!\p{L})(?:race(?:\s+day)?|marathon|carrera|marat[oó]n|parkrun)(?!\p{L}|\s+\p{L})/iu;

const RUN = /^(?:runs?|running|jogs?|jogging)$/i;
export const isRun = ({ exerciseName }: PlanEntry) => RUN.test(exerciseName ?? '');
/** "25 min a ritmo de carrera" is none. */
export const isRace = ({ exerciseNotes, exerciseData }: PlanEntry, { head }: PlanDay) =>
  RACE.test(`${exerciseNotes ?? ''}. ${head.title}`) &&
  !exerciseData?.some((set) =>
    set.setMeasurements?.some(({ measurementCode }) => measurementCode === 'DURATION'),
  );

const BY_FEEL =
  /(?<!\p{L})(?:(?:no|without|sin)\s+(?:\p{L}+\s+){0,2}(?:watch|pace|clock|reloj|ritmo)|how\s+you\s+feel|by\s+feel|a\s+tu\s+aire|por\s+sensaciones)(?!\p{L})/iu;
/** "Sundays without a watch" are run at no pace. */
export const listByFeel = (text: string): number[] => (BY_FEEL.test(text) ? listWeekdays(text) : []);

/** What is said of it, and otherwise of its day. */
function wordsOf({ set, entry, day }: Omit<RunPart, 'week'>): string {
  const own = set.said ?? '';
  const isTold = [...MANNERS, LONG, FAST, STRIDES, REPEATED].some((words) => words.test(own));
  return isTold ? own : [own, entry.exerciseNotes, day.head.title].filter(Boolean).join(', ');
}

const isStride = ({ said = '' }: SaidSet) => STRIDES.test(said);
const wayOf = ({ setMeasurements }: SaidSet) => JSON.stringify(setMeasurements ?? []);

/** "6x400 m", and not "40 min and 4 strides" */
export const isRepeated = ({ exerciseData }: PlanEntry) => {
  const sets = (exerciseData ?? []).filter((set) => !isEmpty(set) && !isStride(set));
  return sets.some((set, index) => index > 0 && wayOf(set) === wayOf(sets[index - 1] ?? set));
};
const isSaid = (words: readonly RegExp[], entry: PlanEntry, day: PlanDay) =>
  (entry.exerciseData ?? []).some((set: SaidSet) => {
    const said = wordsOf({ set, entry, day });
    return words.some((one) => one.test(said));
  });

export const hasRepeats = (entry: PlanEntry, day: PlanDay) =>
  isRepeated(entry) || isSaid([REPEATED], entry, day);
export const isFast = (entry: PlanEntry, day: PlanDay) =>
  hasRepeats(entry, day) || isSaid([FAST, ...MANNERS.filter((words) => words !== EASY)], entry, day);

export const metresOf = ({ setMeasurements }: SaidSet): number => {
  const way = setMeasurements?.find(({ measurementCode }) => measurementCode === 'DISTANCE');
  const size = { M: 1, MI: 1609, YD: 0.9 }[way?.preferredUnit ?? ''] ?? 1000;
  return Number(way?.measurementValue ?? 0) * size;
};
const lengthOf = ({ exerciseData }: PlanEntry) =>
  (exerciseData ?? []).reduce((sum, set) => sum + metresOf(set), 0);

/** The longest run of a week needs no name for it. */
const isLong: RunKind = (part) => {
  const { entry, day, week } = part;
  const words = wordsOf(part);
  if (LONG.test(words)) return true;
  if (words.trim() || entry.exerciseData?.length !== 1) return false;
  const others = week.days.filter((one) => one !== day).flatMap(({ entries }) => entries.filter(isRun));
  return others.length > 0 && others.every((other) => lengthOf(other) < lengthOf(entry));
};

export const isRepeat: RunKind = ({ set, entry }) => {
  const sets = entry.exerciseData ?? [];
  const at = sets.indexOf(set);
  const isSame = (other: SaidSet | undefined) => other !== undefined && wayOf(other) === wayOf(set);
  return !isStride(set) && !isEmpty(set) && (isSame(sets[at - 1]) || isSame(sets[at + 1]));
};

/** "The 400s and 1ks" */
export const METRES = /(?<![\d:.,])(?:(\d{3,4})\s*(?:m(?!\p{L}))?|(\d)\s*k)s?(?![\p{L}\d:%])/giu;

/** "Race pace" is that of the race, and so is "10k pace" where it is one. */
export function isPaceOfRace(words: string, set: SaidSet): boolean {
  const [, way] = /(\d{1,2})\s*k(?:m)?(?!\p{L})/iu.exec(words) ?? [];
  const isOfLength = way !== undefined && /pace|ritmo/i.test(words) && Number(way) * 1000 === metresOf(set);
  return RACE_PACE.test(words) || /(?<!\p{L})(?:race|carrera)\W*$/iu.test(words) || isOfLength;
}

/** Which runs these words mean. */
export function listKinds(words: string): RunKind[] {
  const weekdays = listWeekdays(words);
  if (weekdays.length > 0) return [({ day }) => weekdays.includes(day.weekday ?? 0)];
  const lengths = [...words.matchAll(METRES)].map(([, metres, km]) => Number(metres ?? Number(km) * 1000));
  return [
    ...MANNERS.filter((manner) => manner.test(words)).map(
      (manner): RunKind =>
        (part) =>
          // "3 min hard / 2 min easy"
          manner.test(wordsOf(part)) && !(manner === EASY && isRepeat(part)),
    ),
    ...(LONG.test(words) ? [isLong] : []),
    ...(REPEATED.test(words) ? [isRepeat] : []),
    ...lengths.map(
      (length): RunKind =>
        (part) =>
          isRepeat(part) && metresOf(part.set) === length,
    ),
  ];
}

const ALWAYS = asWords(String.raw`always|all|also|too|siempre|tod[oa]s|tambi[eé]n|(?:satur|sun)days`);

const LONG_RUNS = asWords(String.raw`long\s+runs|tiradas\s+largas|rodajes\s+largos`);

/** "Long runs at easy pace", "tiradas largas, suaves" and "Sundays always slow" */
export function readMannerOfAll(text: string): { kinds: readonly RunKind[]; manner: string } | undefined {
  const [manner] = EASY.exec(text) ?? SLOW.exec(text) ?? [];
  const weekdays = listWeekdays(text);
  const areDays = weekdays.length > 0;
  // "Tuesdays easy, Sundays long"
  if (weekdays.length > 1) return undefined;
  if (!manner || !(areDays ? ALWAYS.test(text) || LONG_RUNS.test(text) : LONG.test(text))) return undefined;
  return { kinds: listKinds(areDays ? text : 'long'), manner };
}

/** "Intervals", "the fast sessions" and "quality days" */
export const meansFast = (text: string) => FAST.test(text) || REPEATED.test(text) || TEMPO.test(text);
export const meansRepeats = (text: string) => REPEATED.test(text) && !TEMPO.test(text);

/** "10 km" in a week says nothing of how it is run, and is none of its fast ones. */
export const isPlainRun: RunKind = ({ set, entry, day }) =>
  entry.exerciseData?.length === 1 && !wordsOf({ set, entry, day }).trim() && !isEmpty(set);

/** "Sundays easy, 6:00/km" says how these are run. */
export const readManner = (text: string): string | undefined =>
  listWeekdays(text).length > 0 ? EASY.exec(text)?.[0] : undefined;
