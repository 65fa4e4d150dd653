import { hasTag, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import type { Mark, Tag } from '../marks/tags.ts';
import { type Entry, type Group, has, isAimed, isMeasured, isOpen, mergeSets, mergeTargets, restBehind, tellMore as addMore } from './Entry.ts';
import { takesWeight } from '../names/takesWeight.ts';
import type { Head, Place, PlanLine } from './Fact.ts';
import type { Weeks } from '../values/readWeeks.ts';
import { belongsTo, groupOfLine, groupOfNumber, isAlone, openGroup, withinTurn } from './groups.ts';
import { isOfEach, type Now, PERHAPS, tell, tellWhen } from './Now.ts';
import { readEntries } from './readEntries.ts';
import { COOL_DOWN, readPart, readPauses, WARM_UP } from './readPart.ts';
import { readTimes } from '../values/readAmounts.ts';
import { readOften } from '../values/readOften.ts';
import { readSayings } from './readSayings.ts';

export const AIMS: readonly Tag[] = ['reps', 'time', 'distance'];
export const SETS: readonly Tag[] = ['sets', ...AIMS];

const placeOf = ({ weeks, head }: Now): Place => ({ weeks, head });

export function tellWork(now: Now, line: PlanLine) {
  const [next] = now.next;
  const [lift] = listTexts(line, 'exercise');
  now.lift = next?.role === 'week' && now.areWeeksInDays && !hasTag(line, ...SETS) ? lift : undefined;
  if (now.lift) now.weeks = undefined;
  // "Day 3: rest or active recovery" and below it "this could be a walk or a swim"
  if (now.rest && !line.isApart) {
    tell(now, line, { weeks: now.weeks, head: now.rest }, { is: 'note' });
    return;
  }
  // "40 s work / 20 s rest" above exercises that say nothing of it
  if (!hasTag(line, 'exercise', 'sets', 'reps') && hasTag(line, 'time') && hasTag(line, 'rest') && next?.role === 'work' && hasTag(next, 'exercise') && !hasTag(next, ...SETS)) {
    tellPart(now, line);
    return;
  }
  // "After the pull-ups always: dead hang 2x20 s" is told of no single day.
  const isWorked = now.facts.some(({ is }) => is === 'work');
  // Below the rules of a plan, "20 min of cardio to finish" is for all its days.
  const isOfAll = isOfEach(line) || (now.above?.role === 'rule' && now.facts.some(({ is }) => is === 'day') && tellWhen(line) === 'after');
  const weekdays = now.facts.some(({ is }) => is === 'day') ? [] : listTexts(line, 'often').flatMap((text) => readOften(text, now.context.reading).weekdays ?? []);
  if (isOfAll && isWorked) tellFrame(now, line);
  // "Heel slides 2x10, once a day"
  else if (weekdays.length > 0 && !now.head)
    addWork(now, line, { weeks: now.weeks, head: { id: 0, weekdays, name: '', title: '' } }, line);
  else if (hasTag(line, 'exercise') && tellOnlySets(now)) addWork(now, line, {}, line);
  else addWork(now, line, placeOf(now), line);
}

/** "Week 1, Mon: 2x15" and below all weeks "leg press, dips", which are done so in each of them */
function tellOnlySets({ facts, weeks, next }: Now): boolean {
  const told = facts.filter((fact) => fact.is === 'work' && fact.weeks !== undefined);
  return (
    weeks !== undefined &&
    told.length > 0 &&
    !next.some(({ role }) => role === 'week') &&
    told.every((fact) => fact.is === 'work' && fact.entries.every(({ exerciseName, sets }) => !exerciseName && !sets.some(isMeasured)))
  );
}

const KIND_OF_RUN = /interval|tempo|series|reps|fartlek/i;

/** Tells what each session begins or ends with. Of "after the pull-ups a dead hang for 20 s" it is the second. */
export function tellFrame(now: Now, line: PlanLine, weeks?: Weeks, said: PlanLine = line, head?: Head) {
  const entries = readEntries(said, now.context);
  const when = tellWhen(line) ?? 'after';
  // "Warm up 10 min before the intervals"
  for (const entry of entries) if (KIND_OF_RUN.test(entry.called)) entry.sets = entry.sets.map(({ target }) => ({ target }));
  const first = entries.findIndex((entry) => !isOpen(entry));
  const all = first > 0 ? entries.filter((entry) => !isOpen(entry)) : entries;
  // "Walk 5 minutes before, and stretch after it"
  if (when === 'around' && all.length === 2)
    for (const [index, entry] of all.entries()) tell(now, line, { weeks, head }, { is: 'work', entries: [entry], when: index > 0 ? 'after' : 'before' });
  else tell(now, line, { weeks, head }, { is: 'work', entries: all, when });
}

/** "6 rows" of a round are done six times, and in no six sets. */
function countInRound(line: PlanLine): PlanLine {
  const isCount = ({ tag, text, end }: Mark) =>
    tag === 'sets' && /^\W*\d+\W*$/.test(text) && !/^\s*(?:x|×|sets?|series)(?!\p{L})/iu.test(line.text.slice(end));
  const marks = line.marks.map((mark): Mark => (isCount(mark) ? { ...mark, tag: 'reps' } : mark));
  return hasTag(line, ...AIMS) ? line : { ...line, marks };
}

const isMoveOn = ({ called }: Entry) => /stretch|estir|movil|mobil/i.test(called);

const GAIT = /^(?:run|jog|walk)(?:ning|ging|ing)?$/i;

/** "Run 3 min, walk 90 s, run 5 min, walk 2 min" is one run with its walks, as often as it is said. */
function joinWalks(entries: Entry[], group: Group | undefined): Entry[] {
  const names = entries.map(({ exerciseName }) => exerciseName.toLowerCase());
  const first = entries.find(({ exerciseName }) => /^(?:run|jog)/i.test(exerciseName));
  if (!first || new Set(names).size === names.length || !names.every((name) => GAIT.test(name))) return entries;
  const sets = entries.flatMap((entry) =>
    entry.sets.map((set) => (/^walk/i.test(entry.exerciseName) ? { ...set, said: ['walk', ...(set.said ? [set.said] : [])].join(', ') } : set)),
  );
  const rounds = group?.rounds ?? 1;
  if (group) Object.assign(group, { rounds: 1, isOneByOne: true });
  return [{ ...first, sets: Array.from({ length: rounds }, () => sets).flat(), isCounted: true, notes: entries.flatMap(({ notes }) => notes) }];
}

/** Adds the exercises of a line to its day, and to the circuit that they belong to. */
export function addWork(now: Now, written: PlanLine, place: Place, line: PlanLine, inline?: Group) {
  const said = now.group ? countInRound(written) : written;
  const own = inline ?? groupOfNumber(now.pairs, said, place) ?? groupOfLine(said, now.group, now.context.reading);
  const isInline = own !== undefined && own !== now.group;
  const entries = joinWalks(readEntries(isInline ? withoutTags(said, 'rounds', 'clock', 'turn') : said, now.context, own?.type === 'WARMUP' ? false : undefined), own);
  // "Warm up with the bar" names no exercise.
  const isNothing = entries.every((entry) => (!entry.exerciseName && entry.sets.length === 0) || (isOpen(entry) && (WARM_UP.test(entry.called) || COOL_DOWN.test(entry.called)) && !isMoveOn(entry)));
  const numbers = listTexts(said, 'number').filter((number) => /\d|odd|even|impar|par/i.test(number)).length;
  if (now.group?.clock) now.group.turns += numbers;
  else if (own?.clock) own.turns += numbers;
  if (isNothing) {
    // "Minute 4: rest"
    if (now.group?.clock && hasTag(said, 'rest')) now.group.pause = now.group.clock.every;
    else tell(now, line, place, { is: 'note' });
    return;
  }
  const held = own ?? (now.group && belongsTo(now.group, said, entries, now.last, now.next[0]) ? now.group : undefined);
  if (!held) now.group = undefined;
  const members = held && isInline ? withinTurn(said, entries) : entries;
  for (const entry of members) if (held) entry.group = held;
  if (held?.load) for (const entry of entries) if (!entry.sets.some((set) => has(set, 'WEIGHT')) && takesWeight(entry, true)) entry.sets = mergeSets(entry.sets, [{ target: held.load }], false);
  if (now.shared) for (const entry of entries) shareSets(entry, now.shared);
  if (hasTag(said, 'same')) repeatAbove(now, entries);
  weighAsAbove(now, said, entries);
  now.last = entries;
  tell(now, line, place, { is: 'work', entries, when: undefined });
  // "5x5, start at 60 kg, add 2.5 kg each week"
  const perhaps = PERHAPS.exec(said.text);
  const last = entries.at(-1);
  // "3x8, when you get 8 add 2.5 kg"
  if (hasTag(said, 'step') && perhaps && last) {
    last.notes.push(said.text.slice(perhaps.index).trim());
    return;
  }
  const steps = hasTag(said, 'step') ? readSayings(withoutTags(said, ...SETS, 'exercise', 'load', 'rest'), now.context) : [];
  const of = entries.flatMap(({ exerciseName, called }) => (exerciseName ? called : []));
  for (const saying of steps)
    tell(now, line, { ...place, weeks: saying.every ? undefined : place.weeks }, { is: 'said', saying: { ...saying, of } });
}

/** "Legs (3 sets each)" and "1x8-12 @ RIR 2:" are told once for all exercises below them. */
function shareSets(entry: Entry, { sets, isCounted }: Entry) {
  if (isOpen(entry)) entry.sets = mergeSets(sets, entry.sets, false);
  else if (isCounted && !entry.isCounted) entry.sets = sets.flatMap(() => entry.sets.slice(0, 1));
  else return;
  entry.isCounted ||= isCounted;
}

/** "Paused bench: same" */
function repeatAbove({ last }: Now, entries: readonly Entry[]) {
  const above = last.at(-1);
  for (const entry of entries)
    if (above && isOpen(entry)) Object.assign(entry, { sets: structuredClone(above.sets), isCounted: above.isCounted });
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
  above.writtenAs = `${above.writtenAs}, ${line.text.trim().replace(/^[-•*–]\s+/, '')}`;
  // "2 rounds of swings, push-ups and a run" and below it "use a 16 kg bell"
  if (hasTag(line, 'load') && !hasTag(line, ...SETS) && now.last.length > 1) {
    const [{ sets = [] } = {}] = readEntries({ ...line, marks: line.marks.filter(({ tag }) => tag === 'load').slice(0, 1) }, now.context);
    for (const entry of now.last) if (takesWeight(entry, true)) entry.sets = mergeSets(entry.sets, sets, false);
    return;
  }
  const [more] = readEntries(line, now.context);
  const isTold = above.sets.some(isAimed) && (above.isCounted || now.above?.role === 'more' || above.sets.some((set) => has(set, 'WEIGHT')) || !more?.sets.some((set) => has(set, 'WEIGHT')));
  const [rest] = listTexts(line, 'rest').flatMap((text) => readTimes(text, { pick: (low) => low }));
  if (rest && !hasTag(line, ...SETS, 'load')) {
    const last = above.sets.at(-1);
    // "Week 1 2x400 m, week 2 2x800 m" and below it "90 s between them"
    const told = now.facts.flatMap((fact) => (fact.is === 'work' && fact.head && fact.head === now.head ? fact.entries.filter(({ exerciseName, sets }) => !exerciseName && sets.some(isMeasured)) : []));
    if (above.group?.type === 'SUPERSET') above.group.pause = rest;
    // "3 x 400 m, 1 min rest" and below it "5 min rest"
    else if (last && has(last, 'REST')) above.sets = [...above.sets.slice(0, -1), { ...last, target: mergeTargets(last.target, { REST: rest }) }];
    else for (const entry of new Set([above, ...told])) restBehind(entry, rest);
  } else if (!more || more.sets.length === 0) above.notes.push(line.text.trim().replaceAll(/^[-•*–\s]+|[.!]$/g, ''));
  // "15 min jog" and below it "6 x 800 m"
  else if (more.sets.some(isMeasured) && now.last.some(({ sets }) => sets.some(isMeasured)))
    tell(now, line, placeOf(now), { is: 'work', entries: [more], when: undefined });
  // "4x5" and below it each of the four
  else if (isTotal(above, more)) above.sets = mergeSets(above.sets.slice(0, 1), more.sets, true);
  // "3 @ 70%" and below it "3 @ 80%"
  else if (isTold && more.sets.some(isAimed)) {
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
  const [next] = now.next;
  now.shared = undefined;
  // "Finisher" above "3 rounds:"
  if (group && !group.name && now.part) group.name = now.part;
  // "Home circuit, 2 rounds" names the plan that it begins.
  if (now.facts.length === 0 && group?.type === 'CIRCUIT') now.titles.push(...listTexts(line, 'title').slice(0, 1));
  if (group && isAroundRun(line, group)) {
    tellAround(now, line, group);
    return;
  }
  // "For your shoulder:", and "block 2:" of a circuit, which goes on in the same way
  if (!group && !hasTag(line, ...SETS, 'rest') && next?.role === 'work') {
    const isBegun = now.last.some((entry) => entry.group === now.group);
    [now.part] = listTexts(line, 'title');
    const isOver = now.group?.type !== 'CIRCUIT' || (isBegun && !hasTag(line, 'title'));
    now.group = isOver ? undefined : isBegun && now.group ? { ...now.group } : now.group;
    return;
  }
  // "Finish with a cool-down"
  if (group && (group.type === 'WARMUP' || group.type === 'COOLDOWN') && next?.role !== 'work' && next?.role !== 'part' && !hasTag(line, 'exercise')) {
    tell(now, line, place, { is: 'note' });
    return;
  }
  // "Rest 15 s between the moves" above them
  if (!group && hasTag(line, 'rest') && !hasTag(line, 'exercise', ...SETS) && !now.last.some((entry) => !now.group || entry.group === now.group) && (now.group ?? next?.role === 'part')) {
    now.group ??= openGroup('CIRCUIT', '');
    Object.assign(now.group, readPauses(line, false));
    return;
  }
  if (!group && !hasTag(line, 'exercise') && next?.role === 'work' && hasTag(line, 'sets', 'reps', 'effort')) {
    now.group = undefined;
    [now.shared] = readEntries(line, now.context);
    return;
  }
  // "Swim 400 m:" above its parts tells how long all is, and "then 8 x 250 m" is one of them.
  if (!hasTag(line, 'exercise') && hasTag(line, 'distance')) {
    if (next?.role !== 'work' || !/:\W*$/.test(line.text)) addWork(now, line, place, line);
    return;
  }
  const isOne = line.marks.filter(({ tag }) => tag === 'exercise').length === 1 && !hasTag(line, 'rounds', 'turn');
  if (!group || isOne) {
    const { pause } = readPauses(line, false);
    if (pause && !hasTag(line, 'exercise')) restBehindGroup(now, pause);
    else if (line.marks.length === 0) tell(now, line, place, { is: 'note' });
    now.group = undefined;
    if (hasTag(line, 'exercise')) addWork(now, noteClock(withoutTags(line, 'title')), place, line);
    if (group && group.type !== 'CIRCUIT') for (const entry of now.last) entry.group = group;
    return;
  }
  if (hasTag(line, 'exercise')) {
    addWork(now, withoutTags(line, 'rounds', 'clock', 'turn', 'rest', 'often', 'title'), place, line, group);
    if (group.type === 'WARMUP') shareTime(line, now.last);
    Object.assign(now, { before: group, group: undefined });
    return;
  }
  const pair = now.last.at(-1)?.group;
  // "Go straight from a to b, then take 90 s"
  if (pair?.type === 'SUPERSET' && group.pause && hasTag(line, 'turn') && next?.role !== 'work') {
    pair.pause = group.pause;
    return;
  }
  // "Warm up: halos and squats. Do that twice"
  const told = now.above?.role === 'part' && hasTag(now.above, 'exercise') && group.aims.length === 0 && !group.clock ? now.before : undefined;
  const above = now.group ?? told ?? gatherAbove(now, group);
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

/** "5 min of mobility and easy jogging" is the time of both. */
function shareTime({ marks }: PlanLine, entries: readonly Entry[]) {
  const [first] = marks.filter(({ tag }) => tag !== 'title' && tag !== 'kind');
  const isOfAll = first?.tag === 'time' && marks.filter(({ tag }) => tag === 'time').length === 1 && entries.length > 1 && !hasTag({ marks }, 'reps', 'distance');
  if (!isOfAll) return;
  for (const entry of entries)
    entry.sets = entry.sets.map((set) => ({ ...set, target: { ...set.target, DURATION: Number(set.target['DURATION']) / entries.length } }));
}

/** "100 m on 2:00" */
const noteClock = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark): Mark => (mark.tag === 'clock' ? { ...mark, tag: 'note', text: `on ${mark.text}` } : mark)),
});

/** "Warm-up: 10 min easy" and "cool-down: 2 km" belong to a run, if there is any. */
const isAroundRun = (line: PlanLine, { type }: Group): boolean =>
  (type === 'WARMUP' || type === 'COOLDOWN') &&
  hasTag(line, 'time', 'distance') &&
  !hasTag(line, 'reps') &&
  listTexts(line, 'exercise').length < 2;

function tellAround(now: Now, line: PlanLine, { type }: Group) {
  // Below all days it is for each of them.
  const isOfAll = type === 'WARMUP' && now.head !== undefined && now.last.length > 0 && !now.next.some(({ role }) => role === 'work');
  const entries = readEntries(withoutTags(line, 'title'), now.context).map((entry) => ({ ...entry, isOwn: true }));
  tell(now, line, isOfAll ? {} : placeOf(now), { is: 'work', entries, when: type === 'WARMUP' ? 'before' : 'after' });
}

/** "3 rounds:" above exercises that don't tell their sets */
function opensBelow({ next: [next] }: Now, line: PlanLine, above: Group, group: Group): boolean {
  if (next?.role !== 'work' || !hasTag(next, 'exercise') || hasTag(next, 'sets')) return false;
  const isNew = hasTag(line, 'number') || group.clock !== undefined || group.name.startsWith('AMRAP') || (above === group && group.aims.length > 0);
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
  if (!above) {
    const entries = now.facts.flatMap((fact) => (fact.is === 'work' && fact.head === now.head && fact.weeks === now.weeks ? fact.entries : []));
    for (const entry of entries.slice(entries.findLastIndex(({ sets }) => sets.some((set) => has(set, 'REST'))) + 1)) restBehind(entry, seconds);
    return;
  }
  if (above === now.before && above.type === 'CIRCUIT' && above.rounds > 1) above.behind = seconds;
  else above.pause = seconds;
}
