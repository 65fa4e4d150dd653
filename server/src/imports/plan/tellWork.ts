import { hasTag, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import type { Mark, Tag } from '../marks/tags.ts';
import { type Entry, type Group, has, isAimed, isMeasured, isOpen, mergeSets, tellMore as addMore } from './Entry.ts';
import { takesWeight } from '../names/takesWeight.ts';
import type { Place, PlanLine } from './Fact.ts';
import type { Weeks } from '../values/readWeeks.ts';
import { belongsTo, groupOfLine, groupOfNumber, isAlone, withinTurn } from './groups.ts';
import { isOfEach, type Now, tell, tellWhen } from './Now.ts';
import { readEntries } from './readEntries.ts';
import { readPart, readPauses } from './readPart.ts';
import { readSayings } from './readSayings.ts';

export const AIMS: readonly Tag[] = ['reps', 'time', 'distance'];
export const SETS: readonly Tag[] = ['sets', ...AIMS];

const placeOf = ({ weeks, head }: Now): Place => ({ weeks, head });

export function tellWork(now: Now, line: PlanLine) {
  // "After the pull-ups always: dead hang 2x20 s" is told of no single day.
  if (isOfEach(line) && now.facts.some(({ is }) => is === 'work')) tellFrame(now, line);
  else addWork(now, line, placeOf(now), line);
}

/** Tells what each session begins or ends with. Of "after the pull-ups a dead hang for 20 s" it is the second. */
export function tellFrame(now: Now, line: PlanLine, weeks?: Weeks, said: PlanLine = line) {
  const entries = readEntries(said, now.context);
  const told = entries.filter((entry) => !isOpen(entry));
  tell(now, line, { weeks }, { is: 'work', entries: told.length > 0 ? told : entries, when: tellWhen(line) ?? 'after' });
}

/** "6 rows" of a round are done six times, and in no six sets. */
function countInRound(line: PlanLine): PlanLine {
  const isCount = ({ tag, text, end }: Mark) =>
    tag === 'sets' && /^\W*\d+\W*$/.test(text) && !/^\s*(?:x|×|sets?|series)(?!\p{L})/iu.test(line.text.slice(end));
  const marks = line.marks.map((mark): Mark => (isCount(mark) ? { ...mark, tag: 'reps' } : mark));
  return hasTag(line, ...AIMS) ? line : { ...line, marks };
}

/** Adds the exercises of a line to its day, and to the circuit that they belong to. */
export function addWork(now: Now, written: PlanLine, place: Place, line: PlanLine, inline?: Group) {
  const said = now.group ? countInRound(written) : written;
  const own = inline ?? groupOfNumber(now.pairs, said, place) ?? groupOfLine(said, now.group, now.context.reading);
  const isInline = own !== undefined && own !== now.group;
  const entries = readEntries(isInline ? withoutTags(said, 'rounds', 'clock', 'turn') : said, now.context);
  const isNothing = entries.every(({ exerciseName, sets }) => !exerciseName && sets.length === 0);
  const numbers = listTexts(said, 'number').filter((number) => /\d|odd|even|impar|par/i.test(number)).length;
  if (now.group?.clock) now.group.turns += numbers;
  else if (own?.clock) own.turns += numbers;
  if (isNothing) {
    // "Minute 4: rest"
    if (now.group?.clock && hasTag(said, 'rest')) now.group.pause = now.group.clock.every;
    else tell(now, line, place, { is: 'note' });
    return;
  }
  const held = own ?? (now.group && belongsTo(now.group, said, entries, now.last) ? now.group : undefined);
  if (!held) now.group = undefined;
  const members = held && isInline ? withinTurn(said, entries) : entries;
  for (const entry of members) if (held) entry.group = held;
  if (held?.load) for (const entry of entries) if (!entry.sets.some((set) => has(set, 'WEIGHT')) && takesWeight(entry, true)) entry.sets = mergeSets(entry.sets, [{ target: held.load }], false);
  weighAsAbove(now, said, entries);
  now.last = entries;
  tell(now, line, place, { is: 'work', entries, when: undefined });
  // "5x5, start at 60 kg, add 2.5 kg each week"
  const steps = hasTag(said, 'step') ? readSayings(withoutTags(said, ...SETS, 'load', 'rest'), now.context) : [];
  const of = entries.flatMap(({ exerciseName, called }) => (exerciseName ? called : []));
  for (const saying of steps) tell(now, line, place, { is: 'said', saying: { ...saying, of } });
}

const AS_ABOVE = /(?<!\p{L})(?:same|mism[oa]s?)\s+(?:weights?|dumbbells?|(?:kettle)?bells?|kbs?|dbs?|ones|pesos?|pesas|mancuernas)(?!\p{L})/iu;

/** "Renegade rows, same dumbbells" */
function weighAsAbove({ facts }: Now, { text }: PlanLine, entries: readonly Entry[]) {
  if (!AS_ABOVE.test(text)) return;
  const above = facts.flatMap((fact) => (fact.is === 'work' ? fact.entries : []));
  const load = above.flatMap(({ sets }) => sets).findLast((set) => has(set, 'WEIGHT'));
  const [key, weight] = Object.entries(load?.target ?? {}).find(([code]) => code.startsWith('WEIGHT')) ?? [];
  if (key && weight !== undefined) for (const entry of entries) entry.sets = mergeSets(entry.sets, [{ target: { [key]: weight } }], false);
}

/** Says more of the exercises above: "3 sets of 12", "elbows in" */
export function tellMore(now: Now, line: PlanLine) {
  const above = now.last.at(-1);
  if (!above || hasTag(line, 'exercise')) {
    tellWork(now, line);
    return;
  }
  above.writtenAs = `${above.writtenAs}, ${line.text.trim()}`;
  const [more] = readEntries(line, now.context);
  const isTold = above.sets.some(isAimed);
  if (!more || more.sets.length === 0) above.notes.push(line.text.trim().replace(/[.!]$/, ''));
  // "15 min jog" and below it "6 x 800 m"
  else if (more.sets.some(isMeasured) && now.last.some(({ sets }) => sets.some(isMeasured)))
    tell(now, line, placeOf(now), { is: 'work', entries: [more], when: undefined });
  // "3 @ 70%" and below it "3 @ 80%"
  else if (isTold && more.sets.some(isAimed) && !isTotal(above, more)) {
    above.sets.push(...more.sets);
    above.isCounted = true;
    above.notes.push(...more.notes);
  } else addMore(above, more);
}

/** "4x5" above "5x 60 kg" and three more counts all of them. */
const isTotal = ({ sets, isCounted }: Entry, more: Entry): boolean =>
  isCounted && !more.isCounted && sets.length > 1 && sets.every((set) => !has(set, 'WEIGHT')) && more.sets.every((set) => has(set, 'WEIGHT'));

/** Opens a circuit or a warm-up for the lines below, or makes one of the exercises above. */
export function tellPart(now: Now, line: PlanLine) {
  const group = readPart(line, now.context.reading);
  const place = placeOf(now);
  // "For your shoulder:"
  if (!group && !hasTag(line, ...SETS, 'rest') && now.next[0]?.role === 'work') return;
  // "Then 8 x 250 m" is a part of a row.
  if (!hasTag(line, 'exercise') && hasTag(line, 'distance')) {
    addWork(now, line, place, line);
    return;
  }
  if (!group) {
    const { pause } = readPauses(line, false);
    if (pause) restBehindGroup(now, pause);
    else if (line.marks.length === 0) tell(now, line, place, { is: 'note' });
    if (hasTag(line, 'exercise')) addWork(now, line, place, line);
    now.group = undefined;
    return;
  }
  if (hasTag(line, 'exercise')) {
    addWork(now, withoutTags(line, 'rounds', 'clock', 'turn', 'rest', 'often', 'title'), place, line, group);
    Object.assign(now, { before: group, group: undefined });
    return;
  }
  const above = now.group ?? gatherAbove(now, group);
  const isEmpty = above === now.group && !now.last.some((entry) => entry.group === above);
  if (above && (isEmpty || !opensBelow(now, line, above, group))) {
    // "That's one round. Do 4 of them, rest a minute after each" says more of what stands above.
    const { rounds, pause, between, aims } = group;
    Object.assign(above, rounds > 1 && { rounds }, pause && { pause }, between && { between }, aims.length > 0 && { aims });
    if (!isEmpty) Object.assign(now, { before: above, group: undefined });
  } else {
    if (above === group) for (const entry of now.last) if (entry.group === group) delete entry.group;
    now.group = group;
  }
}

/** "3 rounds:" above exercises that don't tell their sets */
function opensBelow({ next: [next] }: Now, line: PlanLine, above: Group, group: Group): boolean {
  if (next?.role !== 'work' || !hasTag(next, 'exercise') || hasTag(next, 'sets')) return false;
  const isNew = group.clock !== undefined || group.name.startsWith('AMRAP') || (above === group && group.aims.length > 0);
  return isNew || /:\W*$/.test(line.text) || next.isApart || /^\W*(?:then|luego)/i.test(line.text);
}

/** The exercises above "3 rounds" are done in turn, unless they tell their own sets. */
function gatherAbove(now: Now, group: Group): Group | undefined {
  const entries = now.facts.flatMap((fact) =>
    fact.is === 'work' && fact.head === now.head && fact.weeks === now.weeks ? fact.entries : [],
  );
  const first = entries.findLastIndex((entry) => entry.group !== undefined || isAlone(entry)) + 1;
  const members = entries.slice(first);
  if (members.length < 2 || (group.aims.length > 0 && members.some(({ sets }) => sets.some(isAimed)))) return undefined;
  for (const entry of members) entry.group = group;
  now.last = members;
  return group;
}

/** "Rest 90 s" below two exercises is behind both, and below rounds that are over it comes before the next part. */
function restBehindGroup(now: Now, seconds: number) {
  const above = now.group ?? now.before ?? now.last.at(-1)?.group;
  if (!above) return;
  if (above === now.before && above.type === 'CIRCUIT' && above.rounds > 1) above.behind = seconds;
  else above.pause = seconds;
}
