import { isDeepStrictEqual } from 'node:util';
import { checkTime } from '../../limitTime.ts';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark, MarkedLine } from '../../marks/tags.ts';
import { findCalled } from '../../names/findCalled.ts';
import { isActivity } from '../../names/isActivity.ts';
import { BAND } from '../../names/nameWithBand.ts';
import { isPartOfSession, nameExercise, raceOf } from '../../names/nameExercise.ts';
import { listOpenMoves } from '../../names/openMoves.ts';
import { withWay } from '../../names/withWay.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import { listNumbers } from '../../values/numbers.ts';
import type { WrittenSet } from '../../values/WrittenSet.ts';
import { readMaxes } from '../../values/readMaxes.ts';
import { partWork, type Piece } from '../../work/partWork.ts';
import { readSets } from '../../work/readSets.ts';
import { type Entry, has, isMeasured } from '../Entry.ts';

/** What is left of "if there's time" and "with the 8 kg ones" */
const SAYS_NOTHING =
  /^\W*(?:(?:or|and|if|then|there['’]?s|the|an?|with|ones?|o|y|si|con|el|la|los|las)\W*)*$/iu;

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
  const strides = findStrides(names[0], all);
  const said = all
    .filter((mark, index) => mark !== strides && !isWorkedOut(line.text, mark, all[index + 1]))
    .map((mark) => holdStill(names[0]?.text ?? '', mark, all));
  const { sets: whole, notes, tempo, isPerHand } = readSets(line.text, said, reading);
  const sets = strides
    ? [
        ...whole,
        ...Array.from({ length: listNumbers(strides.text)[0] ?? 1 }, () => ({
          target: {},
          said: names[0]?.text ?? '',
        })),
      ]
    : whole;
  const use = {
    isMeasured: sets.some(isMeasured),
    isLoaded: sets.some((set) => has(set, 'WEIGHT')),
    isPaired: isPerHand,
    line: own.replaceAll(FALLBACK, (said) => (BAND.test(said) ? '' : said)),
  };
  const open = names.length === 1 && !use.isMeasured ? listOpenMoves(names[0]?.text ?? '') : undefined;
  const told = names.map(({ text }, at) =>
    nameExercise(
      names.length > 1 ? withLift(text, names[at + 1]?.text) : withWay(text, said),
      // "Bench press or dumbbell bench" is done with dumbbells only in the second way.
      names.length > 1 ? { ...use, line: withoutOthers(own, text, names) } : use,
      isExercise,
    ),
  );
  const read: typeof told = open?.map((name) => ({ name })) ?? told;
  const manners = read.flatMap(({ manner }) =>
    manner && !said.some(({ tag, text }) => tag === 'note' && text.includes(manner)) ? manner : [],
  );
  const options = read.map(({ name }) => name);
  const isHeld = isPerHand || said.some(({ tag, text }) => tag === 'load' && KETTLEBELL.test(text));
  const isMoved = use.isMeasured && options.some((name) => MACHINE.test(name));
  const isChoice = options.length > 1 && reading.offersChoice && !isMoved;
  // "10 min on the bike or cross trainer" is done on one of them, and the other is told.
  const others = isMoved
    ? names.slice(1).map(({ text, start }) => `${OR.exec(line.text.slice(0, start))?.[1] ?? 'or'} ${text}`)
    : [];
  const best = said.find(({ tag }) => tag === 'best');
  const max = best && /\d/.test(best.text) ? [tellMax(best.text)] : [];
  const isMovedOn = isActivity(options[0] ?? '') || (!options[0] && use.isMeasured);
  const race =
    sets.length === 0 && options[0] === 'run' && !hasTag(line, 'distance', 'time')
      ? raceOf(manners.join(' '))
      : undefined;
  const areSprints = SPRINTS.test(names[0]?.text ?? '') && sets.length > 1 && isFar(sets);
  const exerciseName =
    options[0] || (areSprints ? 'Sprint' : sets.length === 0 ? (names[0]?.text ?? '') : '');
  const [name, first] = [names.at(-1), said[0]];
  // "Bench, then 2x10 @ 50%" comes behind what is told of all.
  const isBehind = areTold && name && first && THEN.test(line.text.slice(name.end, first.start));
  return {
    ...(isBehind && { further: { sets, until: Infinity, isAsFirst: false } }),
    exerciseName: isChoice ? options.join(' or ') : exerciseName,
    called: names.map(({ text }) => text).join(' or ') || withoutRests(own, said),
    number: listTexts(line, 'number').join(' '),
    sets: isBehind
      ? []
      : race
        ? [{ target: { DISTANCE: race } }]
        : isMovedOn && !strides
          ? sets.map((set) => (isOfAll(line, names[0], set, sets) ? withManners(set, manners) : set))
          : sets,
    isCounted: !isBehind && (hasTag({ marks: said }, 'sets') || sets.length > 1),
    notes: [
      ...new Set([
        ...others,
        ...sayBracket(line, names[0]),
        ...(strides || (isMovedOn && sets.some((set) => isOfAll(line, names[0], set, sets)))
          ? []
          : manners.filter((manner) => manner !== exerciseName)),
        // "Incline press (dumbbell)"
        ...notes.filter((note) => !options.some((name) => isWithin(name, note))),
        ...all.flatMap((mark, index) =>
          isWorkedOut(line.text, mark, all[index + 1]) ? mark.text.replace(/^\W+/, '') : [],
        ),
        ...max,
        ...(isHeld && !options.some(saysTool)
          ? tellPair(said).filter((note) => !SAYS_NOTHING.test(note))
          : []),
      ]),
    ],
    exerciseTempo: tempo,
    trainingMaxKg: (best && readMaxes(best.text, reading)[0]) ?? null,
    writtenAs: line.text.trim().replaceAll(' · ', ', '),
    isWeightPerSide: isPerHand ? true : null,
    alternateExerciseNames: isChoice || isMoved || options.length < 2 ? null : options.slice(1),
    choiceOptions: isChoice ? options.map((name) => ({ name, code: null })) : null,
  };
}

/** "Pull-ups 4x6 (with a band if you need it)" are done without by whoever can. */
const FALLBACK =
  /\([^)]*(?<!\p{L})(?:if|si)(?!\p{L})[^)]*\)|(?:(?<!\p{L})(?:with|using|use|con|usa)\s[^,;.()]*)?(?<!\p{L})(?:if|si)\s.*/giu;

const withoutOthers = (own: string, text: string, names: readonly Mark[]): string =>
  names.reduce((left, other) => (other.text === text ? left : left.replace(other.text, '')), own);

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
  if (isHeld && Number(count) >= LEAST_HOLD) return { ...mark, tag: 'time', text: `${count} s` };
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
  mark.tag === 'load' &&
  next?.tag === 'load' &&
  mark.text.includes('%') &&
  /^\W*\d[\d.,]*\s*(?:kgs?|lbs?)?\W*$/i.test(next.text) &&
  /^\s*[(=]/.test(text.slice(mark.end, next.start));

const SPRINTS = /^(?:hill\s+)?sprints$/i;
/** "8x100 m", and nothing else */
const isFar = (sets: readonly WrittenSet[]) =>
  sets.every((set) => has(set, 'DISTANCE') && isDeepStrictEqual(set.target, sets[0]?.target));

const STRIDES = /strides?|accelerat|progresiv|rectas/i;

/** How many there are in "3 km easy + 4 strides", which isn't how often the 3 km are run. */
const findStrides = (name: Mark | undefined, said: readonly Mark[]): Mark | undefined => {
  const count = said.find(({ tag, end }) => (tag === 'sets' || tag === 'reps') && name && end <= name.start);
  const isBehind =
    count && said.some(({ tag, end }) => (tag === 'distance' || tag === 'time') && end <= count.start);
  const isFar = said.some(
    ({ tag, start }) => (tag === 'distance' || tag === 'time') && name && start >= name.end,
  );
  // "4 x 100 m strides" are as long as that.
  const isLong = said.some(({ tag, start, end }) => {
    const isWay = tag === 'distance' || tag === 'time';
    return isWay && count && name && start >= count.end && end <= name.start;
  });
  return isBehind && !isFar && !isLong && name && STRIDES.test(name.text) ? count : undefined;
};

/** Of "20 min easy run, 8x200 m, 10 min" the first ones are easy, and of "hill session: 15 min, 10x30 s" none by itself. */
function isOfAll(
  { marks }: Said,
  name: Mark | undefined,
  set: WrittenSet,
  all: readonly WrittenSet[],
): boolean {
  const [first, ...others] = all;
  const isWay = ({ tag }: Mark) => tag === 'time' || tag === 'distance';
  const before = marks.filter((mark) => isWay(mark) && name && mark.end <= name.start).length;
  // "8 x 75 m, 200 m backstroke"
  if (
    before > 1 &&
    name &&
    isPartOfSession(name.text, true) &&
    !marks.some((mark) => isWay(mark) && mark.start > name.end)
  ) {
    const last = all.findLastIndex((one) => !isDeepStrictEqual(one.target, all.at(-1)?.target));
    return all.indexOf(set) > last;
  }
  const isOne = others.every((other) => isDeepStrictEqual(other.target, first?.target));
  return isOne || (before === 1 && isDeepStrictEqual(set.target, first?.target)) || before > 1;
}

/** "100 m freestyle" is said of these sets, and not of the whole swim. */
const withManners = (set: WrittenSet, manners: readonly string[]): WrittenSet => {
  const said = [...manners, ...(set.said ? [set.said] : [])].join(', ');
  return said ? { ...set, said } : set;
};

const MOVING = /^\s+(?:walk|jog|spin|trot)\p{L}*/iu;

/** Who walks back between two runs, or for 60 s, runs. */
export const withoutRests = (text: string, said: readonly Mark[]): string =>
  said
    .filter(({ tag, text: rest }) => tag === 'rest' && text.includes(rest))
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
