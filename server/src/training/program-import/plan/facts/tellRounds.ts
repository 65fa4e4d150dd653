import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { readTimes } from '../../values/readAmounts.ts';
import { readClock } from '../../values/readClock.ts';
import { readRest } from '../../values/readRest.ts';
import { type Entry, type Group, has, isAimed, isOpen, mergeSets, restBehind } from '../Entry.ts';
import type { PlanLine } from '../Fact.ts';
import { addWork } from './addWork.ts';
import { comesBehind, isAlone } from './groups.ts';
import { listAbove, type Now, placeOf, tell } from './Now.ts';
import { readEntries } from './readEntries.ts';
import { readPauses } from './readPart.ts';
import { isOfRests, readRests } from './readRests.ts';
import { tellRests } from './tellRests.ts';
import { tellChange } from './tellSaid.ts';

const NAMED = /circuit|station|estaci|round|set|serie|pair|pareja|complex|complejo|block|bloque/i;
/** "These two back to back" and "pulldowns straight into dips, 4 times" have no name. */
export function callSuperset(group: Group) {
  if (!NAMED.test(group.name)) Object.assign(group, { type: 'SUPERSET', name: 'Superset' });
}

/** Tells how often exercises are done in turn: those of the line itself, those above it, or those below. */
export function tellRounds(now: Now, line: PlanLine, group: Group | undefined) {
  const names = listTexts(line, 'exercise');
  const isOne = names.length === 1 && !hasTag(line, 'rounds', 'turn') && group?.between === undefined;
  if (!group || isOne) tellWithoutTurns(now, line, group);
  else if (names.length > 0) {
    if (hasTag(line, 'turn') && names.length === 2) callSuperset(group);
    const said = withoutTags(line, 'rounds', 'clock', 'turn', 'rest', 'often', 'title');
    addWork(now, said, placeOf(now), line, group);
    if (group.type === 'WARMUP') shareTime(line, now.last);
    Object.assign(now, { before: group, group: undefined });
  } else tellOfOthers(now, line, group);
}

/** "Rest 2 min between rounds", and "warm-up: 10 squats" */
function tellWithoutTurns(now: Now, line: PlanLine, group: Group | undefined) {
  const place = placeOf(now);
  const { pause } = readPauses(line, false);
  const isOfAll =
    isOfRests(line) &&
    // "Take as long as you like in between"
    (!pause ||
      // "2 min, and 60 s behind supersets"
      listTexts(line, 'rest').length > 1 ||
      // "1 min after each superset" is said of all of them.
      (listTexts(line, 'of').some((of) => OF_PAIRS.test(of)) &&
        !now.next.some(({ role }) => role === 'part')));
  // "Pairs, 90 s after" above all that is done
  if (isOfAll || (pause && listAbove(now).length === 0)) tellRests(now, line, place, line);
  else if (pause && !hasTag(line, 'exercise')) {
    // "1 min rest after each round" and "after each run" below exercises that take turns so
    const isOfRounds = readRests(line).some(({ behind, names }) => behind === 'round' || names.length > 0);
    if (isOfRounds) now.group ??= now.last.at(-1)?.group;
    restBehindGroup(now, pause);
  } else if (line.marks.length === 0) tell(now, line, place, { is: 'note' });
  Object.assign(now, { before: now.group ?? now.before, group: undefined });
  if (hasTag(line, 'exercise')) addWork(now, noteClock(withoutTags(line, 'title')), place, line);
  if (group && group.type !== 'CIRCUIT') for (const entry of now.last) entry.group = group;
}

/** "After each pair" and "between supersets" */
const OF_PAIRS =
  /(?:each|every|all|cada|tod[oa]s\s+l[oa]s)\s+(?:super|pair|pareja|bi-?serie|tri-?serie)|(?:between|entre)\s+(?:(?:the|las)\s+)?(?:super-?\s?se\p{L}+s|pairs|parejas|(?:bi|tri)-?series)/iu;

/** "Rest 90 s" below two exercises is behind both, and below rounds that are over it comes before the next part. */
function restBehindGroup(now: Now, seconds: number) {
  const above = now.group ?? now.last.at(-1)?.group;
  if (above) {
    // Within an EMOM the clock tells when to rest.
    const isOver = above.clock !== undefined || (above === now.before && above !== now.group);
    above[isOver ? 'behind' : 'pause'] = seconds;
    return;
  }
  const entries = listAbove(now);
  const first = entries.findLastIndex(({ sets }) => sets.some((set) => has(set, 'REST'))) + 1;
  // Behind "2 cleans, 1 press" nobody rests before both are done.
  const isOnce = entries.slice(first).every((entry) => !entry.isCounted);
  for (const entry of entries.slice(isOnce ? -1 : first)) restBehind(entry, seconds);
}

/** "100 m on 2:00" */
const noteClock = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark): Mark =>
    mark.tag === 'clock' && !readClock(mark.text) ? { ...mark, tag: 'note', text: `on ${mark.text}` } : mark,
  ),
});

/** "5 min of mobility and easy jogging" is the time of both. */
function shareTime({ text, marks }: PlanLine, entries: readonly Entry[]) {
  const [first] = marks.filter(({ tag }) => tag !== 'title' && tag !== 'kind');
  const isOfAll =
    first?.tag === 'time' &&
    /^\s*(?:of|de)(?!\p{L})/iu.test(text.slice(first.end)) &&
    !hasTag({ marks }, 'reps', 'distance');
  const [seconds] = readTimes(first?.text ?? '');
  if (!isOfAll || !seconds) return;
  for (const entry of entries)
    entry.sets = [{ ...entry.sets[0], target: { DURATION: seconds / entries.length } }];
}

/** "3 rounds" above or below what is done so */
function tellOfOthers(now: Now, line: PlanLine, group: Group) {
  const place = placeOf(now);
  const above = findRounds(now, line, group);
  const isEmpty = above === now.group && !listAbove(now).some((entry) => entry.group === above);
  if (above && (isEmpty || !opensBelow(now, line, group))) {
    // "That's one round. Do 4 of them, rest a minute after each" says more of what stands above.
    const { rounds, pause, between, aims } = group;
    Object.assign(
      above,
      rounds > 1 && { rounds },
      pause && { pause },
      between && { between },
      aims.length > 0 && { aims },
    );
    // "4 rounds, all with the 16 kg bell"
    if (group.load) tellChange(now, onlyTags(line, 'load', 'of'), place, line);
    // "Have a little rest and do it all again"
    const isShort = listTexts(line, 'rest').some(
      (rest) => readRest(rest).length === 0 && !/^\W*(?:no|sin)\s/i.test(rest),
    );
    if (isShort) now.last.at(-1)?.notes.push(line.text.trim().replace(/[.!]$/, ''));
    if (!isEmpty) Object.assign(now, { before: above, group: undefined });
    return;
  }
  if (above === group) for (const entry of now.last) delete entry.group;
  now.group = group;
  // "Go through that twice" below what counts its own sets
  if (!now.next.some(({ role }) => role === 'work' || role === 'day' || role === 'part'))
    tell(now, line, place, { is: 'note' });
}

/** "Then go through it all once more" and "keep going round" are said of what has been done. */
const ONCE_MORE =
  /(?<!\p{L})(?:(?:once|twice)\s+more|keep\s+going|(?:same|(?:a?round|all)\s+(?:of\s+it\s+)?)\s*again|(?:una|dos)\s+ve(?:z|ces)\s+m[aá]s|otra\s+vez)(?!\p{L})/iu;

/** The exercises above that a line tells more of: those whose rounds are open, or all that can be done in turn. */
function findRounds(now: Now, line: PlanLine, group: Group): Group | undefined {
  const { above, before, last } = now;
  const [next] = now.next;
  // "40 s on, 20 s off" says nothing of how often, and below its stations "3 times round" does.
  const isTimed =
    before?.rounds === 1 && before.aims.length > 0 && (next?.role !== 'work' || comesBehind(next));
  // "Warm up: 5 min bike" above "circuit x4" isn't what goes round.
  const isOver = before?.type === 'WARMUP' && !line.isFurther && next?.role === 'work';
  // "Warm up: halos and squats. Do that twice" and "40 s of each, then rest 1 min. 4 rounds"
  const isOfPart =
    !isOver &&
    above?.role === 'part' &&
    (hasTag(above, 'exercise') || line.isFurther || isTimed) &&
    group.aims.length === 0 &&
    !group.clock;
  // "Alternate curls and dips. Do 12 of each, three times"
  const pair = last.find((entry) => entry.group)?.group;
  const isPair = pair !== undefined && [...now.pairs.values()].includes(pair);
  const areTurns = isPair || ONCE_MORE.test(line.text) || (above && hasTag(above, 'turn'));
  const turns = areTurns ? last.at(-1)?.group : undefined;
  if (turns) {
    const [each] = readEntries(onlyTags(line, 'reps'), now.context);
    for (const entry of last) if (each && isOpen(entry)) entry.sets = mergeSets(entry.sets, each.sets, false);
  }
  return (
    now.group ?? (isOfPart ? before : undefined) ?? turns ?? gatherAbove(now, group, hasTag(line, 'turn'))
  );
}

/** "3 rounds:" above exercises that don't tell their sets, and "superset:" above those that do */
function opensBelow({ next: [next, further] }: Now, line: PlanLine, group: Group): boolean {
  if (next?.role !== 'work' || comesBehind(next)) return false;
  // "5 rounds" and below it nothing but "stretch"
  if (further?.role !== 'work' && next.isApart) return false;
  if (/:\W*$/.test(line.text)) return true;
  // A heading stands apart from what is above it.
  return hasTag(next, 'sets')
    ? line.isApart
    : (line.isApart && !group.pause) || hasTag(line, 'number', 'turn', 'title');
}

/** The exercises above "3 rounds" are done in turn, unless they tell their own sets. */
function gatherAbove(now: Now, group: Group, areCounted: boolean): Group | undefined {
  const entries = listAbove(now);
  const count = entries.at(-1)?.sets.length;
  // "Squats 3x12, rows 3x12" and below them "do these as a circuit"
  const isOther = (entry: Entry) => (areCounted ? entry.sets.length !== count : isAlone(entry));
  const first = entries.findLastIndex((entry) => entry.group !== undefined || isOther(entry)) + 1;
  const members = entries.slice(first);
  if (members.length < 2 || (group.aims.length > 0 && members.some(({ sets }) => sets.some(isAimed))))
    return undefined;
  for (const entry of members) entry.group = group;
  now.last = members;
  return group;
}
