/*
 * Turns the lines of a plan into records of what is said for which weeks and day, plus the rules
 * that hold for the plan. The lines are first rewritten as a list, then cut into smaller units,
 * and then told in one pass from top to bottom. That pass shares one mutable `Telling`, whose open
 * weeks, day, group and last exercises decide where the next unit belongs, so the order of units
 * matters. For each unit a finished group is closed first, `tellOther` may claim the unit, and
 * otherwise `tellLine` picks a branch by role and marks. `partDays` goes over all records at the
 * end.
 */
import { OTHER_DAYS } from '../marks/findOtherDays.ts';
import { AIMS } from '../marks/tags.ts';
import { cutLine, hasTag, listTexts, onlyTags, withoutTags } from '../marks/MarkedLine.ts';
import type { IsExercise, Reading } from '../values/Reading.ts';
import { listNumbers } from '../values/numbers.ts';
import { readWork } from '../work/readWork.ts';
import { readWeekdays, readWeeks, writeOutDays } from './heads.ts';
import { defineDays } from './defineDays.ts';
import { copyToDay } from './copyToDay.ts';
import { countSessions } from './countSessions.ts';
import { listRuns } from './listRuns.ts';
import { isRepeated } from './isRepeated.ts';
import { pairAbove } from './pairAbove.ts';
import { turnAgain } from './turnAgain.ts';
import { countUp } from './countUp.ts';
import { findLegend } from './findLegend.ts';
import { countNext, findBlocks, findDays, findPlanned, findTitles, goOnInTurn } from './findPlaces.ts';
import { isFrame, partFrameDays } from './frameSessions.ts';
import { WARM_UP } from './readGroup.ts';
import { isLiftByWeek, partByWeek, partFrames, partHeads, partLastWeek, shareDays } from './partHeads.ts';
import { leadWithDays } from './leadWithDays.ts';
import { partClauses, partSame, partSteps } from './partClauses.ts';
import { endInDays } from './endInDays.ts';
import { partOthers } from './noteOthers.ts';
import { partOften } from './partOften.ts';
import { partOnlyDays } from './partOnlyDays.ts';
import { partLater } from './partLater.ts';
import { partPairs } from './partPairs.ts';
import { repeatCircuits } from './repeatCircuits.ts';
import { partDates } from './partDates.ts';
import { partDays } from './partDays.ts';
import { partExceptions } from './partExceptions.ts';
import { partPhases } from './partPhases.ts';
import { partRounds } from './partRounds.ts';
import type { PlanLine, PlanRules, Told } from './Told.ts';
import {
  SETS,
  CHANGES,
  AFTERWARDS,
  place,
  isBelowWork,
  isFollowedByWork,
  saysWork,
  type Telling,
} from './Telling.ts';
import { toTitle, openDay } from './openDay.ts';
import { tellLiftByWeek, tellOverWeeks } from './tellByWeek.ts';
import { LETTERS_IN_TURN } from './placeDays.ts';
import { readTitle } from './readTitle.ts';
import { repeatDays } from './repeatDays.ts';
import { spreadCircuit } from './spreadCircuit.ts';
import { readShares, repeatSets } from './repeatSets.ts';
import { listDays } from './listDays.ts';
import { letterDays } from './letterDays.ts';
import { partByDays } from './partByDays.ts';
import { MAIN_LIFT } from './partMainLift.ts';
import { listByWeek } from './listByWeek.ts';
import { joinSupersets, markPairs } from './joinSupersets.ts';
import { restInParts } from './restInParts.ts';
import { tellPart, isWhole, nameOf } from './tellPart.ts';
import { tellContent, tellDay } from './tellContent.ts';
import { countSprints, takeWeeksInTurn } from './takeTurns.ts';
import { tellWeek } from './tellWeek.ts';
import { isSpread, tellWorkLine } from './tellWorkLine.ts';
import { addMore, isOfLast } from './addMore.ts';
import { withParts, isNested } from './toPlanUnits.ts';

const OF_EACH = /each|every|all|always|cada|tod[oa]s|siempre/i;

/**
 * Anchored at both ends, so the step has to be the lighter week and nothing more: "deload" and
 * "de-load" match, "deload to 60%" doesn't.
 */
const LIGHTER = /^\W*(?:de-?load|descarga|light\s+week|semana\s+(?:suave|ligera|de\s+descarga))\W*$/i;

/** What people leave out because it stands elsewhere. */
const WRITTEN_OUT: readonly ((lines: readonly PlanLine[]) => readonly PlanLine[])[] = [
  partDates,
  findLegend,
  listRuns,
  turnAgain,
  endInDays,
  defineDays,
  spreadCircuit,
  countSessions,
  copyToDay,
  letterDays,
  (lines) => lines.flatMap(partOnlyDays),
  partByDays,
  (lines) => lines.flatMap(partFrames),
  (lines) => lines.flatMap(partLater).map(countSprints).map(takeWeeksInTurn).flatMap(partOften),
  (lines) => lines.flatMap(listByWeek),
  leadWithDays,
  writeOutDays,
  countUp,
  goOnInTurn,
  countNext,
  findDays,
  findTitles,
  findPlanned,
  findBlocks,
  readShares,
  repeatSets,
  repeatDays,
  joinSupersets,
  markPairs,
  restInParts,
  shareDays,
  listDays,
  withParts,
  repeatCircuits,
];

/** What each line of a plan says, with the weeks and the day that it is for. */
export function tellPlan(
  lines: readonly PlanLine[],
  reading: Reading,
  isExercise: IsExercise,
): { told: Told[]; rules: PlanRules } {
  // Each step of `WRITTEN_OUT` gets the list that the step before it returned, so moving one
  // changes what the later ones see. The same goes for the cutters below, which work on the pieces
  // of the cutter before. Talk, titles and frames skip the cutting and stay whole.
  const units = WRITTEN_OUT.reduce((held, writeOut) => writeOut(held), lines).flatMap((line) =>
    line.role === 'talk' || line.role === 'title' || isFrame(line)
      ? line
      : partLastWeek(line)
          .flatMap(partExceptions)
          .flatMap(partOthers)
          .flatMap(partPhases)
          .flatMap(partSteps)
          .flatMap(partSame)
          .flatMap(partClauses)
          .flatMap(partHeads)
          .flatMap(partRounds)
          .flatMap((one) => partPairs(one, isExercise)),
  );
  // The functions below change this object in place. `hasWork` and `areWeeksInDays` are taken once
  // from the finished units, and `furtherLine` starts at -1 so that it equals no index.
  const now: Telling = {
    units,
    reading,
    isExercise,
    told: [],
    rules: { titles: [], notes: [], lines: [], frames: [] },
    hasWork: units.some((line) => line.role === 'work' && hasTag(line, 'exercise')),
    areWeeksInDays: isNested(units),
    weeks: undefined,
    lastWeek: 0,
    phaseStart: 0,
    day: undefined,
    group: undefined,
    supersets: new Map(),
    last: [],
    open: [],
    isOpenTold: false,
    isOfMain: false,
    furtherLine: -1,
  };
  for (const [index, unit] of units.entries()) {
    // A rule without an exercise that speaks of days or sessions loses its time mark before it is
    // told, as long as the plan has work elsewhere. "3 days a week, 30 min" then keeps just its
    // `often` mark.
    const isOfSession =
      unit.role === 'rule' &&
      !hasTag(unit, 'exercise') &&
      now.hasWork &&
      (hasTag(unit, 'day') || isOfSessions(unit));
    const line = isOfSession ? withoutTags(unit, 'time') : unit;
    // The group has to end before the line is told, or a line that closes a circuit would still be
    // told with that circuit open.
    endGroup(now, line);
    if (!tellOther(now, line, index)) tellLine(now, line, index);
  }
  return { told: partDays(now.told), rules: now.rules };
}

/**
 * The opening word has to stand at the start and the test behind it: "then test your max" matches,
 * "test your max, then rest" doesn't.
 */
const TESTED_AT_END =
  /^\W*(?:and\s+|y\s+)?(?:then|after\s+that|at\s+the\s+end|luego|despu[eé]s|al\s+final)(?!\p{L}).*(?<!\p{L})(?:re-?)?(?:tests?|max|probamos|prueba)(?!\p{L})/iu;

/** "3 days a week, 30 min" */
const isOfSessions = ({ marks }: PlanLine): boolean =>
  marks.length === 2 && marks[0]?.tag === 'often' && marks[1]?.tag === 'time' && /min|h/i.test(marks[1].text);

/** "45 s, 15 s rest" above exercises that say no more */
function isUsual({ units }: Telling, { role, marks }: PlanLine, index: number): boolean {
  // Both a time and a rest are needed, and parts in between are skipped to find the next unit. "45
  // s, 15 s rest" above "squats" counts, but not above an exercise that has sets of its own.
  const isOfAll = ['time', 'rest'].every((wanted) => marks.some(({ tag }) => tag === wanted));
  const next = units.slice(index + 1).find((one) => one.role !== 'part');
  const isOpen = next?.role === 'work' && hasTag(next, 'exercise') && !hasTag(next, ...AIMS, 'sets');
  return (
    role === 'work' && isOfAll && isOpen && marks.every(({ tag }) => ['time', 'rest', 'sets'].includes(tag))
  );
}

/** "5 min cool-down" below a circuit is done once. */
const COOLED =
  /(?<!\p{L})(?:cool(?:ing)?[\s-]?down|warm(?:ing)?[\s-]?down|vuelta\s+a\s+la\s+calma|enfriamiento)(?!\p{L})/iu;

/** Ends a circuit or a superset where the line belongs to it no more. */
function endGroup(now: Telling, line: PlanLine) {
  const { group } = now;
  const { role, text, depth, isApart } = line;
  // A line numbered 2 or higher goes on with the group. Number 1, or no number at all, leaves it
  // to the tests below.
  const isNext = (listTexts(line, 'number').flatMap(listNumbers)[0] ?? 0) > 1;
  const isOfPart =
    role === 'more' || (role === 'part' && !hasTag(line, 'title', 'exercise', 'clock', 'turn'));
  // A group that has nothing in it yet is never ended here, since the lines that fill it are still
  // to come.
  if (!group || group.isEmpty || isNext || isOfPart || isSpread(now, line)) return;
  // A line that is less indented than the group has left it. A group without a depth counts as 0.
  if (isApart || AFTERWARDS.test(text) || COOLED.test(text) || depth < (group.depth ?? 0))
    now.group = undefined;
}

/** Lines that are told in their own way, whatever their role is. */
function tellOther(now: Telling, line: PlanLine, index: number): boolean {
  const { role, text, marks } = line;
  const isMainHead =
    MAIN_LIFT.test([...listTexts(line, 'of'), ...listTexts(line, 'title')].join(' ')) &&
    !hasTag(line, 'exercise', ...SETS, ...CHANGES);
  // A week line leaves the flag as it is, so a week between a main head and its work doesn't break
  // the link. Any other line sets it anew.
  if (role !== 'week') now.isOfMain = isMainHead;
  // The head is used up by setting the flag. A day goes on, because its day still has to be
  // opened.
  if (isMainHead && role !== 'day') return true;
  if (pairAbove(now, line, index)) return true;
  // The line at this index is told as a change for the current place, and closes the weeks behind
  // it so that later lines don't fall into them.
  if (index === now.furtherLine) {
    now.told.push({ ...place(now), is: 'change', line });
    now.weeks = undefined;
    return true;
  }
  // The line is split in two: its sets are told as a record, and the rest of it goes to the rules
  // without them, so nothing is told twice.
  if (isWholePlan(now, line)) {
    now.told.push({ ...place(now), is: 'sets', line: onlyTags(line, ...SETS) });
    now.rules.lines.push(withoutTags(line, ...SETS));
    return true;
  }
  const [step = ''] = listTexts(line, 'step');
  // More than one mark is needed because the step alone, a bare "deload", doesn't say what is done
  // in such a week. Below an open week the line is left to the other branches.
  if (role === 'rule' && !now.weeks && LIGHTER.test(step) && marks.length > 1 && saysWork(line)) {
    now.told.push({ is: 'lighter', line });
    return true;
  }
  if (!isFrame(line)) return false;
  // A frame holds for the open weeks when it stands below work and has no word such as "every" or
  // "always". Otherwise its weeks are undefined and it holds for all of them.
  const isOfAll = OF_EACH.test(text) || !isBelowWork(now, index);
  now.rules.frames.push(
    ...partFrameDays(line).map((one) => ({ ...one, weeks: isOfAll ? undefined : now.weeks })),
  );
  return true;
}

/** "Bench only" and below it no more than "3 days a week, 3x5, start at 60 kg" */
const isWholePlan = ({ units }: Telling, line: PlanLine): boolean =>
  line.role === 'rule' &&
  hasTag(line, 'sets') &&
  hasTag(line, 'reps') &&
  units.every(
    (one) => ['title', 'talk', 'rule'].includes(one.role) && !hasTag(one, 'exercise', 'day', 'week'),
  );

/**
 * The first branch that fits takes the line, so their order is part of the logic. A rule that
 * gives a lift by week also has week marks, and would go to `tellWeek` if that branch came first.
 * What fits no branch ends in `tellRule`.
 */
function tellLine(now: Telling, line: PlanLine, index: number) {
  const { role, text } = line;
  // "Then test it!" is for the end.
  const isOfEnd = role === 'talk' || (role === 'rule' && !hasTag(line, 'week', 'day', 'often'));
  // The weeks are a function of the plan's length, so `[all]` is the last week: 8 in a plan of 8
  // weeks. Before anything is told, such a line is treated like any other.
  if (isOfEnd && now.told.length > 0 && TESTED_AT_END.test(text))
    now.told.push({ weeks: (all) => [all], is: 'note', text: text.trim(), isOfWeek: true });
  else if (role === 'talk') {
    // Talk above the first record is about the whole plan. Later talk keeps the weeks and day it
    // stands in.
    if (now.told.length === 0) now.rules.notes.push(text.trim());
    else now.told.push({ ...place(now), is: 'note', text: text.trim() });
  } else if (role === 'title') {
    // "4 weeks" is how long it goes, and no name.
    const isName = line.marks.length === 0 || line.marks.some(({ tag }) => tag !== 'often');
    const title = toTitle(readTitle(line));
    if (isName && title) now.rules.titles.push(title);
    now.rules.lines.push(line);
    // `readWeeks` gives a function, which is called here to see that the title names week 1 and no
    // other. The effort in such a title becomes sets for that week, while the title itself is kept
    // in the rules as well.
    const [week] = listTexts(line, 'week').map((text) => readWeeks(text));
    // "Block 2, week 1 (3 RIR)"
    if (week?.(1).join() === '1' && hasTag(line, 'effort'))
      now.told.push({ weeks: week, is: 'sets', line: onlyTags(line, 'effort') });
    // A title such as "4 rounds" is also the head of a part, so it is told a second time as one.
    if (hasTag(line, 'rounds', 'turn', 'clock', 'time') && !hasTag(line, 'exercise'))
      tellPart(now, line, index);
  } else if (listTexts(line, 'title').some((title) => LETTERS_IN_TURN.test(title)))
    now.rules.lines.push({ ...line, role: 'rule' });
  else if (role === 'rule' && isLiftByWeek(line)) tellLiftByWeek(now, line);
  else if (role === 'week' || (role === 'rule' && hasTag(line, 'week'))) tellWeek(now, line, index);
  else if (role === 'day' || (role === 'rule' && isOfDay(now, line, index))) {
    if (hasTag(line, 'week')) tellWeek(now, line, index);
    else if (listTexts(line, 'day').some((day) => OTHER_DAYS.test(day))) tellOtherDays(now, line, index);
    else {
      // The day has to be open before `tellDay` or `place` is used, or what the line says would
      // land on the day before.
      openDay(now, line);
      // "Workout A - Friday (2 sets each)" is the workout A of another day.
      const [title = ''] = listTexts(line, 'title');
      // All of this has to hold: an earlier day has the same title, nothing of its own follows,
      // and the line changes sets, reps or load without naming an exercise. With work below it,
      // the day is told by that work instead.
      const isAgain =
        title !== '' &&
        !isFollowedByOwn(now, index) &&
        hasTag(line, 'sets', 'reps', 'load') &&
        !hasTag(line, 'exercise', 'same', 'step') &&
        now.units
          .slice(0, index)
          .some((one) => one.role === 'day' && listTexts(one, 'title').includes(title));
      if (isAgain) {
        // The added mark starts and ends at 0, so it covers none of the text, and it is put in
        // front of the marks that change the earlier workout.
        const same = { tag: 'same' as const, text: `same as ${title}`, start: 0, end: 0 };
        tellDay(now, { ...line, marks: [same, ...line.marks] }, index);
        return;
      }
      // "Swim on Tuesday (2000 m)" tells how long all below it is.
      const isAbove = ['work', 'part'].includes(now.units[index + 1]?.role ?? '');
      // With work or a part right below, a number in closing brackets is a total. Its time and
      // distance are taken off, or the 2000 m would be told beside the work that adds up to them.
      const isTotal = IN_BRACKETS.test(text) && !hasTag(line, 'exercise') && isAbove;
      tellDay(now, isTotal ? withoutTags(line, 'time', 'distance') : line, index);
      // "Wed club track, whatever Brian says"
      const said = line.marks.every(({ tag }) => tag === 'day')
        ? cutLine(line, Math.max(0, ...line.marks.map(({ end }) => end))).text.trim()
        : '';
      // Two runs of at least three letters with a space between them make a remark worth keeping:
      // "at the gym" is noted, "at 7 am" isn't. It is cut from behind the last day mark.
      if (/\p{L}{3}.*\s.*\p{L}{3}/u.test(said) && !isFollowedByOwn(now, index))
        now.told.push({ ...place(now), is: 'note', text: said });
    }
  } else if (role === 'part' && isEmptyHead(now, line, index))
    now.told.push({ ...place(now), is: 'note', text: text.trim() });
  else if (role === 'part' && isRestOfAll(now, line, index))
    now.rules.lines.push({
      ...(line.marks[0]?.tag === 'rest' ? onlyTags(line, 'rest') : line),
      role: 'rule',
    });
  else if (role === 'part') {
    // The day is cleared before `tellPart` runs, so the part isn't tied to the last day that was
    // open.
    if (isOfAllDays(now, line, index)) now.day = undefined;
    if (isWhole(now, line, index)) now.rules.titles.push(toTitle(nameOf(line)));
    tellPart(now, line, index);
  } else if (isLiftByWeek(line)) tellLiftByWeek(now, line);
  else if (role === 'work' && partByWeek(line).length > 0) tellOverWeeks(now, line);
  else if (isUsual(now, line, index)) tellPart(now, { ...line, role: 'part' }, index);
  else if (isRepeated(now, line)) {
    // Every mark is retagged as `rounds`, and the line is then told as the head of a part instead
    // of as work.
    const marks = line.marks.map((mark) => ({ ...mark, tag: 'rounds' as const }));
    tellPart(now, { ...line, role: 'part', marks }, index);
  } else if (role === 'work') tellWorkLine(now, line);
  else if (role === 'more' && isOfParagraph(now, line, index))
    now.rules.lines.push({ ...line, role: 'rule', ...place(now) });
  else if (role === 'more' || isOfLast(now, line, index)) addMore(now, line);
  else tellRule(now, line, index);
}

/**
 * Behind the last unit there is no role to find, so the last line of a plan has nothing of its
 * own.
 */
const isFollowedByOwn = ({ units }: Telling, index: number): boolean =>
  ['work', 'more', 'part', 'title'].includes(units[index + 1]?.role ?? '');

/** "Three times a week, and on the other days walk for 20 min": what follows isn't done then. */
function tellOtherDays(now: Telling, line: PlanLine, index: number) {
  // The open day is kept here and put back at the end, because these other days are an aside.
  // `now.last` is emptied as well, so that later lines can't be added to the exercises of the
  // aside.
  const { day } = now;
  // How often is a rule of the plan. It is stored here once and taken off each piece below.
  if (hasTag(line, 'often')) now.rules.lines.push({ ...onlyTags(line, 'often'), role: 'rule' });
  const off = line.marks.find(({ tag, text }) => tag === 'day' && !OTHER_DAYS.test(text));
  // An ordinary day beside the other days cuts the line in two, each with a day of its own: "other
  // days walk, Sunday off" becomes "other days walk" and "Sunday off".
  for (const part of off ? [cutLine(line, 0, off.start), cutLine(line, off.start)] : [line]) {
    openDay(now, part);
    tellDay(now, withoutTags(part, 'often'), index);
  }
  [now.day, now.last] = [day, []];
}

/** "Abs if time" below all exercises */
const isEmptyHead = (now: Telling, line: PlanLine, index: number): boolean =>
  now.last.length > 0 && line.marks.every(({ tag }) => tag === 'title') && !isFollowedByWork(now, index);

/** "60 s rest, and none within the superset" and "straight from A to B, then take 90 s" below all exercises */
const isRestOfAll = (now: Telling, line: PlanLine, index: number): boolean =>
  now.last.length > 0 &&
  hasTag(line, 'rest') &&
  hasTag(line, 'turn') &&
  line.marks.every(({ tag }) => ['rest', 'turn', 'note'].includes(tag)) &&
  !isFollowedByWork(now, index);

/**
 * A rule ends in one of three ways: as entries that are done each time, as content of the day or
 * week that is open, or as a line in the plan's rules.
 */
function tellRule(now: Telling, line: PlanLine, index: number) {
  const isOfEach = hasTag(line, 'exercise') && hasTag(line, ...AIMS) && !hasTag(line, 'step', 'of');
  // Weeks are functions and are compared by identity, so a record counts when it was told under
  // this very head, not when it names the same number. The check for undefined matters: without
  // it, records that have no weeks would all match. Week heads and notes don't count as something
  // told.
  const isFirstOfWeek = () =>
    now.weeks !== undefined &&
    // "Block 2 - weeks 5-8", and below it "Same days, but 5x5 on the first exercise"
    (!line.isApart || now.units[index - 1]?.role === 'week') &&
    hasTag(line, ...CHANGES, ...SETS) &&
    !now.told.some((one) => one.weeks === now.weeks && one.is !== 'week' && one.is !== 'note');
  // "Same exercises. Squats 5x8 with 10 kg more"
  const isOfChange = () =>
    now.weeks !== undefined &&
    !line.isApart &&
    hasTag(line, 'exercise') &&
    hasTag(line, ...AIMS) &&
    hasTag(line, ...CHANGES) &&
    now.told.some((one) => one.weeks === now.weeks && one.is === 'change');
  if (isOfEach && OF_EACH.test(line.text)) {
    // "Every day 20 push-ups"
    const entries = readWork(withoutTags(line, 'day', 'often', 'of'), now.reading, now.isExercise)
      .filter(({ exerciseName }) => exerciseName)
      .map((entry) => ({ ...entry, isOfEach: true }));
    // Standing apart, the entries get no weeks and so aren't bound to the open ones. Otherwise
    // they take the current weeks, but no day in either case.
    now.told.push({ ...(!line.isApart && { weeks: now.weeks }), is: 'entries', entries });
  } else if (
    (now.day && now.told.at(-1)?.is === 'day' && hasTag(line, 'same')) ||
    isFirstOfWeek() ||
    isOfChange()
  )
    tellContent(now, line);
  else {
    // A sentence stands where its paragraph does.
    const start = now.units.findLastIndex((one, at) => at <= index && !one.isFurther);
    // Sentences cut from one paragraph look back to the unit that begins it, and stand apart when
    // that one does. "Apart" means the rule is stored without weeks or day.
    const isApart = line.isApart || now.units[start]?.isApart;
    now.rules.lines.push(isApart ? line : { ...line, ...place(now) });
  }
}

/** "Rest 90 s between sets" below several exercises is said of all of them. */
function isOfParagraph({ units }: Telling, line: PlanLine, index: number): boolean {
  if (!line.marks.every(({ tag }) => tag === 'rest' || tag === 'of') || !BETWEEN_SETS.test(line.text))
    return false;
  // The paragraph begins at the nearest unit that stands apart. If this line is that unit, or
  // there is none, the slice below is empty and the answer is no.
  const start = units.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  const above = units.slice(start, index).filter(({ role }) => role === 'work');
  const isLast = units[index + 1]?.isApart ?? true;
  // At least three work lines are needed, and none may have a rest of its own. With two, the rest
  // is added to the last exercise like any other further line.
  return above.length > 2 && isLast && !above.some((one) => hasTag(one, 'rest'));
}
const BETWEEN_SETS = /(?:between|entre)\s+(?:each\s+|all\s+|cada\s+|las\s+)?(?:sets?|series?)(?!\p{L})/iu;

/** "Tuesday 20 push-ups", and not "train every day" */
const isOfDay = (now: Telling, line: PlanLine, index: number): boolean =>
  listTexts(line, 'day').some((said) => !/each|every|cada|todos/i.test(said)) &&
  !hasTag(line, 'step') &&
  (hasTag(line, ...AIMS) || (hasTag(line, 'exercise') && isOfOneDay(now, line, index)));

/** "Mon - squat, Tue - bench" above all work, and not "bench only, Monday and Thursday". */
function isOfOneDay(now: Telling, line: PlanLine, index: number): boolean {
  // "Squat and bench on Mon and Thu" may be all that names them.
  if (now.units.every((one) => one === line || !hasTag(one, 'exercise'))) return true;
  // The line has to come before all work and days and name exactly one weekday: "Mon - squat"
  // passes, "bench only, Monday and Thursday" gives two and stays a rule.
  const isFirst = !now.units.slice(0, index).some(({ role }) => role === 'work' || role === 'day');
  return isFirst && listTexts(line, 'day').flatMap(readWeekdays).length === 1;
}

/**
 * The number has to follow the opening bracket directly and the bracket has to close the line:
 * "(2000 m)" fits, "(easy 20 min)" doesn't.
 */
const IN_BRACKETS = /\(\s*\d[^)]*\)\W*$/;

/** "Warm-up: 5 min bike" below all days begins each of them. */
const isOfAllDays = ({ units, told }: Telling, line: PlanLine, index: number): boolean =>
  line.isApart &&
  WARM_UP.test(listTexts(line, 'title').join(' ')) &&
  hasTag(line, 'exercise') &&
  told.some(({ is }) => is === 'entries') &&
  !units.slice(index + 1).some(({ role }) => ['work', 'day', 'week', 'part'].includes(role));
