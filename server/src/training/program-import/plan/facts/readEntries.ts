import { isDeepStrictEqual } from 'node:util';
import { checkTime } from '../../limitTime.ts';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark, MarkedLine } from '../../marks/tags.ts';
import { findCalled } from '../../names/findCalled.ts';
import { isActivity } from '../../names/isActivity.ts';
import { BAND } from '../../names/nameWithBand.ts';
import { isPartOfSession, nameExercise, raceOf, type Use } from '../../names/nameExercise.ts';
import { listOpenMoves } from '../../names/openMoves.ts';
import { withWay } from '../../names/withWay.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import { listNumbers } from '../../values/numbers.ts';
import type { WrittenSet } from '../../values/WrittenSet.ts';
import { readMaxes } from '../../values/readMaxes.ts';
import { partWork, type Piece } from '../../work/partWork.ts';
import { readSets } from '../../work/readSets.ts';
import { type Entry, has, isMeasured } from '../Entry.ts';

export interface Context {
  reading: Reading;
  isExercise: IsExercise;
  /** "3x10 of each unless noted" and "week 1: 3x5 @ 80%" are for whoever says nothing. */
  areTold?: boolean;
}

type Said = Pick<MarkedLine, 'text' | 'marks'>;

/** The exercises of a line with their sets. One without a name says more of an exercise that stands elsewhere. */
export function readEntries(line: Said, context: Context, areShared = !context.areTold): Entry[] {
  checkTime();
  const pieces = partWork(line, areShared);
  return pieces.map((piece, index) => {
    const first = Math.min(...[...piece.names, ...piece.said].map(({ start }) => start));
    const own = line.text.slice(index > 0 ? first : 0, pieces[index + 1]?.names[0]?.start);
    return readPiece(piece, line, own, context);
  });
}

function readPiece(
  { names, said: all }: Piece,
  line: Said,
  own: string,
  { reading, isExercise, areTold }: Context,
): Entry {
  const [name] = names;
  const strides = findStrides(name, all);
  const workedOut = all.filter((mark, index) => isWorkedOut(line.text, mark, all[index + 1]));
  const said = all
    .filter((mark) => mark !== strides && !workedOut.includes(mark))
    .map((mark) => holdStill(name?.text ?? '', mark, all));
  const { sets: written, notes, tempo, isPerHand } = readSets(line.text, said, reading);
  const [count = 1] = listNumbers(strides?.text ?? '');
  const sets =
    strides && name
      ? [...written, ...Array.from({ length: count }, () => ({ target: {}, said: name.text }))]
      : written;
  const areMeasured = sets.some(isMeasured);
  const isLoaded = sets.some((set) => has(set, 'WEIGHT'));
  const use = { isMeasured: areMeasured, isLoaded, isPaired: isPerHand, line: own };
  const read = readNames(names, said, use, isExercise);
  const manners = read.flatMap(({ manner }) =>
    manner && !said.some(({ tag, text }) => tag === 'note' && text.includes(manner)) ? manner : [],
  );
  const options = read.map((one) => one.name);
  const [first = ''] = options;
  const isOnMachine = areMeasured && options.some((option) => MACHINE.test(option));
  const isChoice = options.length > 1 && reading.offersChoice && !isOnMachine;
  // "10 min on the bike or cross trainer" is done on one of them, and the other is told.
  const others = isOnMachine
    ? names.slice(1).map(({ text, start }) => `${OR.exec(line.text.slice(0, start))?.[1] ?? 'or'} ${text}`)
    : [];
  const isHeld = isPerHand || said.some(({ text }) => KETTLEBELL.test(text));
  const best = said.find(({ tag }) => tag === 'best');
  const isMovedOn = isActivity(first) || (!first && areMeasured);
  const race =
    sets.length === 0 && first === 'run' && !hasTag(line, 'distance', 'time')
      ? raceOf(manners.join(' '))
      : undefined;
  const areSprints =
    SPRINTS.test(name?.text ?? '') && sets.length > 1 && sets.every((set) => has(set, 'DISTANCE'));
  const exerciseName = first || (areSprints ? 'Sprint' : sets.length === 0 ? (name?.text ?? '') : '');
  const done = isMovedOn && !strides ? listDone(line, name, sets) : [];
  // "Bench, then 2x10 @ 50%" comes behind what is told of all.
  const isBehind = areTold && name && said[0] && THEN.test(line.text.slice(names.at(-1)?.end, said[0].start));
  return {
    ...(isBehind && { further: { sets, until: Infinity, isAsFirst: false } }),
    exerciseName: isChoice ? options.join(' or ') : exerciseName,
    called: names.map(({ text }) => text).join(' or ') || withoutRests(own, said),
    number: listTexts(line, 'number').join(' '),
    sets: isBehind
      ? []
      : race
        ? [{ target: { DISTANCE: race } }]
        : sets.map((set) => (done.includes(set) ? sayOfSet(set, manners) : set)),
    isCounted: !isBehind && (hasTag({ marks: said }, 'sets') || sets.length > 1),
    notes: [
      ...new Set([
        ...others,
        ...sayBracket(line, name),
        ...(strides || done.length > 0 ? [] : manners.filter((manner) => manner !== exerciseName)),
        // "Incline press (dumbbell)"
        ...notes.filter((note) => !options.some((option) => isWithin(option, note))),
        ...workedOut.map(({ text }) => text.replace(/^\W+/, '')),
        ...(best && /\d/.test(best.text) ? [tellMax(best.text)] : []),
        ...(isHeld && !options.some(saysTool) ? tellPair(said) : []),
      ]),
    ],
    exerciseTempo: tempo,
    trainingMaxKg: (best && readMaxes(best.text, reading)[0]) ?? null,
    writtenAs: line.text.trim(),
    isWeightPerSide: isPerHand ? true : null,
    alternateExerciseNames: isChoice || isOnMachine || options.length < 2 ? null : options.slice(1),
    choiceOptions: isChoice ? options.map((option) => ({ name: option, code: null })) : null,
  };
}

/** "Pull-ups 4x6 (with a band if you need it)" are done without by whoever can. */
const FALLBACK =
  /\([^)]*(?<!\p{L})(?:if|si)(?!\p{L})[^)]*\)|(?:(?<!\p{L})(?:with|using|use|con|usa)\s[^,;.()]*)?(?<!\p{L})(?:if|si)\s.*/giu;

/** What is done, and how. Several names are a choice. */
function readNames(
  names: readonly Mark[],
  said: readonly Mark[],
  use: Use,
  isExercise: IsExercise,
): { name: string; manner?: string }[] {
  const [name, ...others] = names;
  if (!name) return [];
  if (others.length > 0)
    return names.map(({ text }, at) => {
      // "Bench press or dumbbell bench" is done with dumbbells only in the second way.
      const line = names.reduce(
        (left, other) => (other.text === text ? left : left.replace(other.text, '')),
        use.line,
      );
      return nameExercise(withLift(text, names[at + 1]?.text), { ...use, line }, isExercise);
    });
  const moves = use.isMeasured ? undefined : listOpenMoves(name.text);
  if (moves) return moves.map((move) => ({ name: move }));
  const line = use.line.replaceAll(FALLBACK, (words) => (BAND.test(words) ? '' : words));
  return [nameExercise(withWay(name.text, said), { ...use, line }, isExercise)];
}

const OR = /(?<!\p{L})(or|o|u)\s+(?:\p{L}+\s+)?$/iu;

const HELD_STILL =
  /(?:^|\s)(?:planks?|planchas?|wall[\s-]?sits?|l-?sits?|hangs?|holds?)(?:\s+(?:with|on|against|from|at|con|contra|en)\s.*)?$/iu;
const CARRIED = /(?<!\p{L})(?:carr(?:y|ies)|farmer['’]?s?\s+walks?|paseo\s+del\s+granjero)(?!\p{L})/iu;
/** Seconds */
const LEAST_HOLD = 15;
/** "Plank 3x45" is held for so long, and "3 planks" and "carries, 3 times" are as many sets. */
function holdStill(name: string, mark: Mark, said: readonly Mark[]): Mark {
  const isHeld = HELD_STILL.test(name);
  const [, count = '', times] = /^(\d+)(\s+(?:times|trips|veces))?$/i.exec(mark.text) ?? [];
  if (mark.tag !== 'reps' || !count || !(times ? CARRIED.test(name) : isHeld)) return mark;
  if (Number(count) >= LEAST_HOLD) return { ...mark, tag: 'time', text: `${count} s` };
  return hasTag({ marks: said }, 'sets') ? mark : { ...mark, tag: 'sets' };
}

const isWithin = (name: string, note: string): boolean =>
  ` ${name.toLowerCase()} `.includes(` ${note.toLowerCase()} `);

const THEN = /^\W*(?:then|luego|despu[eé]s)\W*$/iu;

const LEADS = /^\W+|(?:\W|(?<!\p{L})(?:do|or|and|then|haz|o|y))+$/giu;

/** "Deadlift 3x5 (only the first day, 2nd one do rows 4x8)" tells when the rows are done. */
function sayBracket({ text, marks }: Said, name: Mark | undefined): string[] {
  const before = marks.findLast(({ end }) => name && end <= name.start);
  if (!name || !before || text.lastIndexOf('(', name.start) <= text.lastIndexOf(')', name.start)) return [];
  const from = Math.max(before.end, text.lastIndexOf('(', name.start));
  const words = text.slice(from, name.start).replaceAll(LEADS, '');
  return OF_DAY.test(words) ? [words] : [];
}
const OF_DAY =
  /(?<!\p{L})(?:1st|2nd|3rd|first|second|third|other|days?|primer\p{L}*|segund[oa]|otr[oa]|d[ií]as?)(?!\p{L})/iu;

/** Nobody knows what "140" is by itself. */
const tellMax = (text: string): string => {
  const said = text.replaceAll(/[()]/g, '').trim();
  return /^\d/.test(said) ? `max ${said}` : said;
};

/** "70% (112.5 kg)" is told in kilos. */
const isWorkedOut = (text: string, mark: Mark, next: Mark | undefined): boolean =>
  next?.tag === 'load' && mark.text.includes('%') && /^\s*[(=]/.test(text.slice(mark.end, next.start));

const SPRINTS = /^(?:hill\s+)?sprints$/i;
const STRIDES = /strides?|accelerat|progresiv|rectas/i;

const isWay = ({ tag }: Mark): boolean => tag === 'time' || tag === 'distance';

/** How many there are in "3 km easy + 4 strides", which isn't how often the 3 km are run. "4 x 100 m strides" are as long as that. */
function findStrides(name: Mark | undefined, said: readonly Mark[]): Mark | undefined {
  if (!name || !STRIDES.test(name.text)) return undefined;
  const count = said.find(({ tag, end }) => (tag === 'sets' || tag === 'reps') && end <= name.start);
  return said.some((mark) => isWay(mark) && count && mark.start >= count.end) ? undefined : count;
}

/** Of "20 min easy run, 8x200 m, 10 min" the first ones are easy, and of "hill session: 15 min, 10x30 s" none by itself. */
function listDone(
  { marks }: Said,
  name: Mark | undefined,
  sets: readonly WrittenSet[],
): readonly WrittenSet[] {
  const areAlike = (one?: WrittenSet, other?: WrittenSet) => isDeepStrictEqual(one?.target, other?.target);
  const [first, last] = [sets[0], sets.at(-1)];
  if (sets.every((set) => areAlike(set, first))) return sets;
  const ways = marks.filter(isWay);
  const ahead = ways.filter(({ end }) => name && end <= name.start).length;
  if (ahead < 2) return ahead === 1 ? sets.filter((set) => areAlike(set, first)) : [];
  // "8 x 75 m, 200 m backstroke"
  const isOfLast = name && isPartOfSession(name.text, true) && ahead === ways.length;
  return isOfLast ? sets.slice(sets.findLastIndex((set) => !areAlike(set, last)) + 1) : sets;
}

/** "100 m freestyle" is said of these sets, and not of the whole swim. */
export const sayOfSet = (set: WrittenSet, words: readonly string[]): WrittenSet => {
  const said = [...words, ...(set.said ? [set.said] : [])].join(', ');
  return said ? { ...set, said } : set;
};

const MOVING = /^\s+(?:walk|jog|spin|trot)\p{L}*/iu;

/** Who walks back between two runs, or for 60 s, runs. */
export const withoutRests = (text: string, said: readonly Mark[]): string =>
  said
    .filter(({ tag }) => tag === 'rest')
    .reduce((left, { text: rest }) => {
      const [before = '', ...behind] = left.split(rest);
      return `${before} ${behind.join(' ').replace(MOVING, '')}`;
    }, text);

const KETTLEBELL = /(?<!\p{L})(?:kettlebells?|kbs?|pesas?\s+rusas?)(?!\p{L})/iu;
const TOOLS = /(?<!\p{L})(?:dumbbells?|dbs?|kettlebells?|kbs?|goblet)(?!\p{L})/iu;
const saysTool = (name: string) => TOOLS.test(findCalled(name)?.exerciseName ?? name);
const MACHINE =
  /(?<!\p{L})(?:bike|cycling|cycle|ride|treadmill|elliptical|cross[\s-]?trainer|row(?:er|ing)?|stairs?|stepper|swim(?:ming)?|run|jog|walk)(?!\p{L})/iu;

/** "16 kg dbs" and "8 kg en cada mano" without the weight, which may change. */
const tellPair = (said: readonly Mark[]): string[] =>
  said.flatMap(({ tag, text }) => {
    const words = text
      .replaceAll(/(?:\d+\s*[x×]\s*)?\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?|pounds?|s)?(?!\p{L})/giu, '')
      .replace(/\s+(?:of|de)\s*$/i, '')
      .trim();
    return tag === 'load' && HELD.test(words) ? words : [];
  });
const HELD = new RegExp(
  String.raw`${TOOLS.source}|(?<!\p{L})(?:mancuernas?|pesas?\s+rusas?|hands?|manos?)(?!\p{L})`,
  'iu',
);

/** "DB or cable row" are two kinds of rows. */
const withLift = (name: string, next = ''): string =>
  /^(?:dbs?|dumbbells?|kbs?|kettlebells?|bbs?|barbell|cable|machine)$/i.test(name)
    ? `${name} ${next.split(' ').at(-1)}`
    : name;
