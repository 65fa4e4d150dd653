import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { SETS, type Mark, type Role } from '../../marks/tags.ts';
import { type Entry, type Group, has, isAimed, isOpen, mergeSets, restBehind } from '../Entry.ts';
import type { PlanLine } from '../Fact.ts';
import { isOfEach, listAbove, type Now, placeOf, tell } from './Now.ts';
import { addWork } from './addWork.ts';
import { comesBehind, isAlone, openGroup } from './groups.ts';
import { readEntries } from './readEntries.ts';
import { readPart, readPauses } from './readPart.ts';
import { isOfRests, readRests } from './readRests.ts';
import { tellFrame } from './tellFrame.ts';
import { tellRests } from './tellRests.ts';
import { tellChange } from './tellSaid.ts';
import { isActivity } from '../../names/isActivity.ts';
import { isPartOfSession } from '../../names/nameExercise.ts';
import { readTimes } from '../../values/readAmounts.ts';
import { readClock } from '../../values/readClock.ts';
import { readRest } from '../../values/readRest.ts';

/** Opens a circuit or a warm-up for the lines below, or makes one of the exercises above. */
export function tellPart(now: Now, line: PlanLine) {
  const group = readPart(line, now.context.reading);
  const place = placeOf(now);
  const [next] = now.next;
  now.shared = undefined;
  // "Finisher" above "3 rounds:"
  if (group?.type === 'CIRCUIT' && now.part && !hasTag(line, 'title'))
    group.name = group.name ? `${group.name} (${now.part})` : now.part;
  if (group && next && hasTag(line, 'turn') && hasTag(next, 'sets')) {
    group.takes = countTaken(group);
    // "These two back to back" has no name.
    if (!NAMED.test(group.name)) Object.assign(group, { type: 'SUPERSET', name: 'Superset' });
  }
  // "x3, same rest"
  if (group && hasTag(line, 'same') && /rest|descanso/i.test(line.text)) group.pause ??= now.before?.pause;
  // "Core after both days: 3 rounds of leg raises and planks"
  const isOfDays = isOfEach(line) && hasTag(line, 'exercise') && now.facts.some(({ is }) => is === 'day');
  if (isOfDays && !now.next.some(({ role }) => role === 'work' || role === 'day')) {
    // "90 s rest, abs at the end of each"
    if (hasTag(line, 'rest') && !hasTag(line, 'rounds')) tellRests(now, onlyTags(line, 'rest'), {}, line);
    tellFrame(
      now,
      line,
      undefined,
      withoutTags(line, 'title', 'day', 'often', ...(hasTag(line, 'rounds') ? [] : (['rest'] as const))),
    );
    return;
  }
  // "Core circuit" at the end of a day is done, whatever it is.
  const [title, ...others] = line.marks;
  if (
    title?.tag === 'title' &&
    others.length === 0 &&
    !(next && GOES_ON.has(next.role)) &&
    WHOLE.test(title.text)
  ) {
    addWork(now, { ...line, marks: [{ ...title, tag: 'exercise' }] }, place, line);
    return;
  }
  // "Home circuit, 2 rounds" names the plan that it begins.
  if (now.facts.length === 0 && group?.type === 'CIRCUIT')
    now.titles.push(...listTexts(line, 'title').slice(0, 1));
  if (group && isAroundRun(line, group)) {
    tellAround(now, line, group);
    return;
  }
  // "Go straight from one to the other, then rest 90 s" above "pair 1" and "pair 2"
  if (
    next?.role === 'part' &&
    hasTag(next, 'turn') &&
    hasTag(line, 'turn') &&
    hasTag(line, 'rest') &&
    !hasTag(line, 'exercise')
  ) {
    tellRests(now, line, place, line);
    return;
  }
  // "For your shoulder:", and "block 2:" of a circuit, which goes on in the same way
  const isHeading = next?.role === 'work' || (next?.role === 'part' && hasTag(line, 'title'));
  if (!group && !hasTag(line, ...SETS, 'rest') && isHeading) {
    const isBegun = now.last.some((entry) => entry.group === now.group);
    [now.part] = listTexts(line, 'title');
    // "WOD" above "12 min AMRAP" has a clock of its own.
    const isAnew = next?.role === 'part' && hasTag(next, 'clock', 'rounds');
    const isOver =
      now.group?.type !== 'CIRCUIT' || (isBegun && (isAnew || !now.group.isParted || comesBehind(line)));
    if (now.group && !isBegun) now.group.isParted = hasTag(line, 'title');
    now.group = isOver ? undefined : isBegun && now.group ? { ...now.group } : now.group;
    return;
  }
  // "Finish with a cool-down"
  if (
    group &&
    (group.type === 'WARMUP' || group.type === 'COOLDOWN') &&
    ((next?.role !== 'work' && next?.role !== 'part') ||
      // "Warm up with the bar"
      (hasTag(line, 'load') && !/:\W*$/.test(line.text))) &&
    !hasTag(line, 'exercise', ...SETS)
  ) {
    tell(now, line, place, { is: 'note' });
    return;
  }
  // "Rest 15 s between the moves" above them
  if (
    !group &&
    hasTag(line, 'rest') &&
    !hasTag(line, 'exercise', ...SETS) &&
    !now.last.some((entry) => !now.group || entry.group === now.group) &&
    (now.group ?? next?.role === 'part')
  ) {
    now.group ??= openGroup('CIRCUIT', '');
    Object.assign(now.group, readPauses(line, false));
    return;
  }
  if (
    !group &&
    !hasTag(line, 'exercise') &&
    next?.role === 'work' &&
    hasTag(line, 'sets', 'reps', 'effort') &&
    !hasTag(line, 'distance')
  ) {
    now.group = undefined;
    [now.shared] = readEntries(line, now.context);
    return;
  }
  // "Swim 400 m:" above its parts tells how long all is, and "then 8 x 250 m" is one of them.
  if (!hasTag(line, 'exercise') && hasTag(line, 'distance')) {
    if (next?.role !== 'work' || !/:\W*$/.test(line.text)) addWork(now, line, place, line);
    return;
  }
  const isOne =
    line.marks.filter(({ tag }) => tag === 'exercise').length === 1 &&
    !hasTag(line, 'rounds', 'turn') &&
    group?.between === undefined;
  if (!group || isOne) {
    const { pause } = readPauses(line, false);
    // "2 min, and 60 s behind supersets"
    // "Take as long as you like in between"
    // "1 min after each superset" is said of all of them.
    if (
      isOfRests(line) &&
      (!pause ||
        listTexts(line, 'rest').length > 1 ||
        (listTexts(line, 'of').some((of) => OF_PAIRS.test(of)) && !isOfLastPair(now)))
    )
      tellRests(now, line, place, line);
    // "Pairs, 90 s after" above all that is done
    else if (pause && !hasTag(line, 'exercise') && listAbove(now).length === 0 && next?.role === 'work')
      tellRests(now, line, place, line);
    else if (pause && !hasTag(line, 'exercise')) {
      // "1 min rest after each round" and "after each run" below exercises that take turns so
      const isOfRounds = readRests(line).some(({ behind, names }) => behind === 'round' || names.length > 0);
      if (!now.group && isOfRounds)
        now.group = now.last.at(-1)?.group ?? gatherAbove(now, openGroup('CIRCUIT', ''));
      restBehindGroup(now, pause, isOfRounds);
    } else if (line.marks.length === 0) tell(now, line, place, { is: 'note' });
    Object.assign(now, { before: now.group ?? now.before, group: undefined });
    if (hasTag(line, 'exercise')) addWork(now, noteClock(withoutTags(line, 'title')), place, line);
    if (group && group.type !== 'CIRCUIT') for (const entry of now.last) entry.group = group;
    return;
  }
  if (hasTag(line, 'exercise')) {
    // "Pulldowns straight into dips, 4 times" has no name.
    if (hasTag(line, 'turn') && listTexts(line, 'exercise').length === 2 && !NAMED.test(group.name))
      Object.assign(group, { type: 'SUPERSET', name: 'Superset' });
    addWork(now, withoutTags(line, 'rounds', 'clock', 'turn', 'rest', 'often', 'title'), place, line, group);
    if (group.type === 'WARMUP') shareTime(line, now.last);
    Object.assign(now, { before: group, group: undefined });
    return;
  }
  // "A1 and A2 back to back, then rest 90 s"
  const arePairs = listAbove(now).some((entry) => entry.group?.type === 'SUPERSET');
  if (arePairs && group.pause && hasTag(line, 'turn') && next?.role !== 'work') {
    tellRests(now, line, place, line);
    return;
  }
  // "Warm up: halos and squats. Do that twice" and "40 s of each, then rest 1 min. 4 rounds"
  // "40 s on, 20 s off" says nothing of how often, and below its stations "3 times round" does.
  const { before } = now;
  const isTimed =
    before?.rounds === 1 &&
    before.aims.length > 0 &&
    now.last.some((entry) => entry.group === before) &&
    (next?.role !== 'work' || comesBehind(next));
  // "Warm up: 5 min bike" above "circuit x4" isn't what goes round.
  const isOver = before?.type === 'WARMUP' && !line.isFurther && next?.role === 'work' && !next.isApart;
  const told =
    !isOver &&
    now.above?.role === 'part' &&
    (hasTag(now.above, 'exercise') || line.isFurther || isTimed) &&
    group.aims.length === 0 &&
    !group.clock
      ? now.before
      : undefined;
  // "Alternate curls and dips. Do 12 of each, three times"
  const [pair] = now.last.flatMap((entry) => entry.group ?? []);
  const isPair = pair !== undefined && [...now.pairs.values()].includes(pair);
  const isAgain = ONCE_MORE.test(line.text) && !now.group;
  const turns =
    isPair || isAgain || (now.above && hasTag(now.above, 'turn')) ? now.last.at(-1)?.group : undefined;
  if (turns && hasTag(line, 'reps')) {
    const [each] = readEntries(onlyTags(line, 'reps'), now.context);
    for (const entry of now.last)
      if (each && isOpen(entry)) entry.sets = mergeSets(entry.sets, each.sets, false);
  }
  const above = now.group ?? told ?? turns ?? gatherAbove(now, group, hasTag(line, 'turn'));
  const isEmpty = above === now.group && !listAbove(now).some((entry) => entry.group === above);
  if (above && (isEmpty || !opensBelow(now, line, above, group))) {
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
    if (group.load && !isEmpty) tellChange(now, onlyTags(line, 'load', 'of'), place, line);
    // "Have a little rest and do it all again"
    const [short] = listTexts(line, 'rest').filter(
      (rest) => readRest(rest).length === 0 && !/^\W*(?:no|sin)\s/i.test(rest),
    );
    if (short && !isEmpty) now.last.at(-1)?.notes.push(line.text.trim().replace(/[.!]$/, ''));
    if (!isEmpty) Object.assign(now, { before: above, group: undefined });
  } else {
    if (above === group) for (const entry of now.last) if (entry.group === group) delete entry.group;
    now.group = group;
    // "Go through that twice" below what counts its own sets
    if (!now.next.some(({ role }) => role === 'work' || role === 'day' || role === 'part'))
      tell(now, line, place, { is: 'note' });
  }
}

const GOES_ON: ReadonlySet<Role> = new Set(['work', 'part', 'more']);
const WHOLE =
  /^\W*(?:core|abs?|conditioning|cardio|mobility|stretch\p{L}*|abdominales|movilidad|estiramientos)(?:\s+(?:circuit|finisher|work|routine|circuito))?\W*$/iu;
const NAMED = /circuit|station|estaci|round|set|serie|pair|pareja|complex|complejo|block|bloque/i;
/** "After each pair" and "between supersets" */
const OF_PAIRS =
  /(?:each|every|all|cada|tod[oa]s\s+l[oa]s)\s+(?:super|pair|pareja|bi-?serie|tri-?serie)|(?:between|entre)\s+(?:(?:the|las)\s+)?(?:super-?\s?se\p{L}+s|pairs|parejas|(?:bi|tri)-?series)/iu;

/** "90 s after each pair" below the first one and "60 s after each pair" below the second tell each its own. */
function isOfLastPair(now: Now): boolean {
  const last = now.last.at(-1)?.group;
  const others = listAbove(now).flatMap(({ group }) => (group && group !== last ? group : []));
  const end = now.next.findIndex(({ role }) => role === 'day' || role === 'week');
  const below = now.next.slice(0, end < 0 ? undefined : end);
  const isFurther = others.length > 0 || below.some((line) => line.role === 'part' && isOfRests(line));
  return last !== undefined && isFurther && others.every(({ pause }) => pause !== undefined);
}

/** "5 min of mobility and easy jogging" is the time of both. */
function shareTime({ text, marks }: PlanLine, entries: readonly Entry[]) {
  const [first] = marks.filter(({ tag }) => tag !== 'title' && tag !== 'kind');
  const isOfAll =
    first?.tag === 'time' &&
    /^\s*(?:of|de)(?!\p{L})/iu.test(text.slice(first.end)) &&
    marks.filter(({ tag }) => tag === 'time').length === 1 &&
    entries.length > 1 &&
    !hasTag({ marks }, 'reps', 'distance');
  const [seconds] = readTimes(first?.text ?? '');
  if (!isOfAll || !seconds) return;
  for (const entry of entries)
    entry.sets = [{ ...entry.sets[0], target: { DURATION: seconds / entries.length } }];
}

/** "100 m on 2:00" */
const noteClock = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark): Mark =>
    mark.tag === 'clock' && !readClock(mark.text) ? { ...mark, tag: 'note', text: `on ${mark.text}` } : mark,
  ),
});

/** "Warm-up: 10 min easy" and "cool-down: 2 km" belong to a run, if there is any. */
const isAroundRun = (line: PlanLine, { type }: Group): boolean =>
  (type === 'WARMUP' || type === 'COOLDOWN') &&
  hasTag(line, 'time', 'distance') &&
  !hasTag(line, 'reps') &&
  // "300 free, 200 pull, 100 kick"
  (listTexts(line, 'exercise').length < 2 ||
    listTexts(line, 'exercise').every((name) => isPartOfSession(name, true)));

function tellAround(now: Now, line: PlanLine, group: Group) {
  const { type } = group;
  // Below all days it is for each of them.
  const isOfAll =
    type === 'WARMUP' &&
    now.head !== undefined &&
    now.last.length > 0 &&
    !line.isFurther &&
    !now.next.some(({ role }) => role === 'work');
  const [first, ...others] = readEntries(withoutTags(line, 'title'), now.context);
  const all = first ? [first, ...others] : [];
  const isOne = first && all.every(({ exerciseName }) => !exerciseName);
  const entries = (isOne ? [{ ...first, sets: all.flatMap(({ sets }) => sets) }] : all).map((entry) => ({
    ...entry,
    isOwn: true,
    // "Warm up by marching on the spot" is no part of the rounds below it.
    ...(entry.exerciseName && !isActivity(entry.exerciseName) && { group }),
  }));
  tell(now, line, isOfAll ? {} : placeOf(now), {
    is: 'work',
    entries,
    when: type === 'WARMUP' ? 'before' : 'after',
  });
}

/** How many exercises a superset has that tell their own sets. */
const countTaken = ({ type, name }: Group): number =>
  type !== 'SUPERSET' || /giant|gigante/i.test(name) ? Infinity : /tri/i.test(name) ? 3 : 2;

/** "Then go through it all once more" and "keep going round" are said of what has been done. */
const ONCE_MORE =
  /(?<!\p{L})(?:(?:once|twice)\s+more|keep\s+going|(?:same|(?:a?round|all)\s+(?:of\s+it\s+)?)\s*again|(?:una|dos)\s+ve(?:z|ces)\s+m[aá]s|otra\s+vez)(?!\p{L})/iu;

/** "3 rounds:" above exercises that don't tell their sets, and "superset:" above those that do */
function opensBelow({ next: [next, further] }: Now, line: PlanLine, above: Group, group: Group): boolean {
  if (next?.role !== 'work' || !hasTag(next, 'exercise') || ONCE_MORE.test(line.text) || comesBehind(next))
    return false;
  // "5 rounds" and below it nothing but "stretch"
  const isLone = further?.role !== 'work' && listTexts(next, 'exercise').length === 1;
  if (isLone && next.isApart && !hasTag(next, ...SETS) && !/:\W*$/.test(line.text)) return false;
  // A heading stands next to what it is for.
  const isNear = line.isApart && !next.isApart;
  // "A1", "A2", "4 rounds" and "B1"
  if (above.type === 'SUPERSET' && above.rounds === 1 && hasTag(next, 'number'))
    return isNear || /:\W*$/.test(line.text);
  if (hasTag(next, 'sets')) return group.takes !== undefined && (isNear || /:\W*$/.test(line.text));
  const isNew =
    hasTag(line, 'number') ||
    group.clock !== undefined ||
    (isNear && !group.pause) ||
    (above.rounds > 1 && hasTag(line, 'turn', 'title')) ||
    group.name.startsWith('AMRAP') ||
    (above === group && group.aims.length > 0);
  return (
    isNew ||
    /:\W*$/.test(line.text) ||
    (line.isApart && next.isApart) ||
    /^\W*(?:then|luego)/i.test(line.text)
  );
}

/** The exercises above "3 rounds" are done in turn, unless they tell their own sets. */
function gatherAbove(now: Now, group: Group, areCounted = false): Group | undefined {
  const entries = listAbove(now);
  const count = entries.at(-1)?.sets.length;
  // "Squats 3x12, rows 3x12" and below them "do these as a circuit"
  // "Row 500 m", "rest 1 min", "ski 500 m", "rest 2 min", "x2"
  const isRested = ({ isCounted, sets }: Entry) => !isCounted && sets.every((set) => has(set, 'REST'));
  const isOther = (entry: Entry) =>
    areCounted ? entry.sets.length !== count : isAlone(entry) && !isRested(entry);
  const first = entries.findLastIndex((entry) => entry.group !== undefined || isOther(entry)) + 1;
  const members = entries.slice(first);
  if (members.length < 2 || (group.aims.length > 0 && members.some(({ sets }) => sets.some(isAimed))))
    return undefined;
  for (const entry of members) entry.group = group;
  now.last = members;
  return group;
}

/** "Rest 90 s" below two exercises is behind both, and below rounds that are over it comes before the next part. */
function restBehindGroup(now: Now, seconds: number, isOfRounds: boolean) {
  const above = now.group ?? now.last.at(-1)?.group;
  if (!above) {
    const entries = listAbove(now);
    const first = entries.findLastIndex(({ sets }) => sets.some((set) => has(set, 'REST'))) + 1;
    // Behind "2 cleans, 1 press" nobody rests before both are done.
    const isOnce = entries.slice(first).every((entry) => !entry.isCounted);
    for (const entry of entries.slice(isOnce ? -1 : first))
      if (entry.group) entry.group.pause ??= seconds;
      else restBehind(entry, seconds);
    return;
  }
  const isOver = above === now.before && above !== now.group && above.type === 'CIRCUIT' && above.rounds > 1;
  // Within an EMOM the clock tells when to rest.
  if (isOver || (above.clock && !isOfRounds)) above.behind = seconds;
  else above.pause = seconds;
}
