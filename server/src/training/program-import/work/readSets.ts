import type { Mark } from '../marks/tags.ts';
import { isPartOfSession } from '../names/nameExercise.ts';
import type { Reading } from '../values/Reading.ts';
import type { WrittenSet } from '../values/WrittenSet.ts';
import { readTimes } from '../values/readAmounts.ts';
import { readDistances } from '../values/readDistances.ts';
import { countLifted } from './countLifted.ts';
import { expandSets } from './expandSets.ts';
import { partRun } from './partRun.ts';
import { isAim } from './partWork.ts';
import { isHold } from './isHold.ts';
import { LAST, readMark } from './readMark.ts';
import { THEN } from './takeLoad.ts';
import { begin, hasAim, note, type SetGroup, type SetsSoFar } from './SetsSoFar.ts';

/** Behind "10 km" comes "with the last 2 km fast", and behind "40 min fartlek" what it is made of. */
const WITHIN =
  /(?<!\p{L})(?:fartlek|with|w\/|includ\p{L}*|incl|of\s+which|con|incluyendo|in|en)\W*(?:the\s+|last\s+|middle\s+|first\s+|los\s+|[uú]ltimos\s+|\d+\s*x\s*)*$/iu;
/** "And finish with 5 min jogging" */
const BEHIND = /(?<!\p{L})(?:finish|end|acab|termin)\p{L}*\s+(?:with|con)(?!\p{L})/iu;

interface ReadSets {
  sets: WrittenSet[];
  notes: string[];
  tempo: string | null;
  isPerHand: boolean;
}

/** Seconds. Nobody holds each of several repetitions for so long. */
const LONG_HOLD = 15;

/** "Hold for 30 seconds, 3 reps" are three sets. */
function countHolds(text: string, marks: readonly Mark[]): readonly Mark[] {
  const isHeld = marks.some((mark) => isHold(text, mark) && Number(readTimes(mark.text)[0]) >= LONG_HOLD);
  const isOnce = marks.filter(({ tag }) => tag === 'reps').length === 1;
  return isHeld && isOnce && !marks.some(({ tag }) => tag === 'sets')
    ? marks.map((mark) => (mark.tag === 'reps' ? { ...mark, tag: 'sets' } : mark))
    : marks;
}

/** The sets that these words ask for. */
export function readSets(text: string, marks: readonly Mark[], reading: Reading, rounds = 1): ReadSets {
  const said = countHolds(text, countLifted(text, partRun(text, marks, reading)));
  const now = beginSets(text, said, reading);
  for (const [index, mark] of said.entries()) {
    const next = said.slice(index + 1).find(({ tag }) => tag !== 'note' && tag !== 'side');
    const gap = index > 0 ? text.slice(said[index - 1]?.end ?? 0, mark.start) : '';
    const isNew = /[,;.)(]|then|luego|\+/i.test(gap);
    if (tellsAll(now, mark, gap, said[index - 1])) delete now.open.way;
    beginBehind(now, gap, index);
    // "60 min easy, include 3x10 min at tempo" lasts for 60 minutes in all.
    if (now.isWithin && (!isNew || mark.tag === 'rest')) continue;
    // "10 km" and "5 km" of "10 km with the middle 5 km" may have notes between them.
    const behind = text.slice(said.slice(0, index).findLast(isAim)?.end ?? 0, mark.start);
    now.isWithin =
      hasAim(now.open) &&
      !now.open.sets &&
      isAim(mark) &&
      ((WITHIN.test(behind) && !BEHIND.test(behind)) || isInTurn(now, mark, index));
    if (now.isWithin) noteWithin(now, mark, behind, index);
    else readMark(now, { index, mark, words: mark.text, next, gap, isNew });
  }
  return endSets(now, rounds);
}

function beginSets(text: string, said: readonly Mark[], reading: Reading): SetsSoFar {
  const open: SetGroup = {};
  const firstLoad = said.findIndex(({ tag }) => tag === 'load');
  const firstAim = said.findIndex((mark) => mark.tag !== 'sets' && isAim(mark));
  return {
    text,
    said,
    reading,
    groups: [open],
    open,
    notes: [],
    tempo: null,
    held: undefined,
    loop: undefined,
    isWithin: false,
    isLabel: false,
    lastType: undefined,
    isLoadFirst: firstLoad >= 0 && firstLoad < firstAim,
    hasLast: said.some((mark) => mark.tag === 'kind' && LAST.test(mark.text)),
    hasReps: said.some(({ tag }) => tag === 'reps'),
  };
}

/** "Run 8 km: 2 km easy, 6 km steady" and "swim, 800 m total" tell how long all is. */
const tellsAll = (now: SetsSoFar, mark: Mark, gap: string, before: Mark | undefined): boolean =>
  now.open.way !== undefined &&
  !now.open.sets &&
  now.groups.length === 1 &&
  isAim(mark) &&
  ((before?.tag === 'distance' && /:|total/iu.test(gap)) ||
    (/^[^\p{L}\d]*(?:[:=(–]|\s-\s)/u.test(gap) && isSumOf(now, mark)));

/** "8k - 2k easy, 4k tempo, 2k easy" */
function isSumOf({ said, reading }: SetsSoFar, mark: Mark): boolean {
  const at = said.indexOf(mark);
  const whole = said.slice(0, at).find(isAim);
  const parts = said.slice(at).filter(isAim);
  const [all = 0, ...each] = [whole, ...parts].map((one) => {
    const [way] = one?.tag === 'time' ? readTimes(one.text, reading) : [];
    const [target] = one?.tag === 'distance' ? readDistances(one.text, reading) : [];
    return way ?? Number(Object.values(target ?? {})[0]);
  });
  return each.length > 1 && parts.every(({ tag }) => tag === whole?.tag) && sum(each) === all;
}
const sum = (numbers: readonly number[]) => numbers.reduce((all, one) => all + one, 0);

/** "8 min, 20 s hard / 40 s easy" goes to and fro until they are over. */
function isInTurn({ open, said, text, reading }: SetsSoFar, mark: Mark, index: number): boolean {
  const next = said.slice(index + 1).find(({ tag }) => tag === 'time' || tag === 'rest');
  if (mark.tag !== 'time' || !next || THEN.test(text.slice(mark.end, next.start))) return false;
  const whole = Number(open.way?.[0]?.['DURATION'] ?? 0);
  const [one = 0, other = 0] = [mark, next].map(({ text: words }) => readTimes(words, reading)[0]);
  const isCounted = said.some(({ tag }) => tag === 'sets' || tag === 'rounds');
  const isWhole = text.slice(mark.end, next.start).includes('/')
    ? 2 * (one + other) <= whole
    : // "10 min, 30 s hard, 30 s easy", and not "20 min, 5 min fast, 5 min easy"
      one + other <= LONGEST_TURN && whole % (one + other) === 0 && 3 * (one + other) <= whole;
  return !isCounted && !open.kind && !open.isEasy && one > 0 && other > 0 && isWhole;
}
/** Seconds */
const LONGEST_TURN = 300;

/** Signs between two marks may end the sets before them. */
function beginBehind(now: SetsSoFar, gap: string, index: number) {
  if (now.open.kind === 'warmup' && THEN.test(gap) && isWarm(now, index)) {
    now.held = undefined;
    begin(now);
  }
  // "3 x (4 x 300 m), 10 min easy"
  if (now.loop && gap.includes(')')) {
    now.loop = undefined;
    begin(now);
  }
}

/** "Warm up, then 100 kg for 4 sets" is over, and "warm up with the bar, then 40 kg, then 4x6" goes on with 40 kg. */
function isWarm({ open, said, text }: SetsSoFar, index: number): boolean {
  const [mark, next] = said.slice(index);
  const isLifted = mark && next && isAim(next) && !THEN.test(text.slice(mark.end, next.start));
  return mark?.tag !== 'load' || (!hasAim(open) && !open.loads && isLifted === true);
}

function noteWithin(now: SetsSoFar, mark: Mark, gap: string, index: number) {
  const { said, text } = now;
  const end = said.findIndex(
    (one, at) =>
      at > index && one.tag !== 'rest' && /[,;.·]/.test(text.slice(said[at - 1]?.end ?? 0, one.start)),
  );
  const led = WITHIN.exec(gap);
  const from = mark.start - (led?.[0].replace(/^fartlek\W*/i, '').length ?? 0);
  const words = text.slice(from, said[end < 0 ? said.length - 1 : end - 1]?.end).trim();
  // "Last" and "middle" may have been noted by themselves.
  const ahead = said.slice(0, index).filter(({ start }) => start >= from);
  now.notes = now.notes.filter((one) => !ahead.some(({ text: known }) => known === one.words));
  note(now, words);
}

const WARMS_FIRST = /(?<!\p{L})(?:warm[\s-]?up|calienta|calentar)\s*[,;]/iu;

function endSets(now: SetsSoFar, rounds: number): ReadSets {
  // What is said of a run or a swim belongs to that part of it, also "4 strides".
  const isOfSession = (group: SetGroup | undefined, words: string) =>
    group?.way !== undefined ||
    (group?.sets !== undefined &&
      !group.reps &&
      (now.groups.some(({ way }) => way) || isPartOfSession(words, false)));
  for (const { words, place } of now.notes) {
    const group = now.groups[place];
    if (group && isOfSession(group, words)) (group.said ??= []).push(words);
  }
  // "Warm-up 2x5 @ 60 kg, 3x5 @ 100 kg" and "warm up, 100 kg 3x5" are done for the last ones.
  const aimed = now.groups.filter(hasAim);
  const isFirst = WARMS_FIRST.test(now.text) && aimed.some(({ loads, reps }) => loads && reps);
  if (!now.isLabel && (aimed.length > 1 || isFirst) && aimed.every(({ kind }) => kind === 'warmup'))
    Object.assign(aimed.at(-1) ?? {}, { kind: undefined });
  const expanded = expandSets(now.groups, rounds);
  const last = expanded.at(-1);
  if (last && now.lastType) last.type = now.lastType;
  const isWarmUp = ({ type }: WrittenSet) => type === 'warmup';
  const sets = [...expanded.filter(isWarmUp), ...expanded.filter((set) => !isWarmUp(set))];
  const others = now.notes.flatMap(({ words, place }) =>
    isOfSession(now.groups[place], words) ? [] : words,
  );
  return {
    sets,
    notes: others,
    tempo: now.tempo,
    isPerHand: now.groups.some(({ loads }) => loads?.isPerHand),
  };
}
