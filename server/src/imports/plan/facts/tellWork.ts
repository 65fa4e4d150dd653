import { cutLine, hasTag, listTexts, onlyTags } from '../../marks/MarkedLine.ts';
import { AIMS, SETS } from '../../marks/tags.ts';
import { holdsName } from '../../names/isCalled.ts';
import { listDaysOf, readOften } from '../../values/readOften.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { isMeasured } from '../Entry.ts';
import type { PlanLine } from '../Fact.ts';
import { isEitherSide, isOfEach, listAbove, type Now, placeOf, tell, tellWhen } from './Now.ts';
import { addWork } from './addWork.ts';
import { COOL_DOWN, WARM_UP } from './readPart.ts';
import { isPlacedElsewhere, tellOften } from './tellOften.ts';
import { tellFrame } from './tellFrame.ts';
import { tellBut, tellChange, tellPlus } from './tellSaid.ts';
import { tellPart } from './tellPart.ts';

/** "Same again, but 20 kg for the swings" */
const BUT = /^\W*(?:but|except|only|pero|salvo|s[oó]lo)(?!\p{L})/iu;
/** "Warm up for 5 min first" */
const WARM_UP_FIRST =
  /^\W*(?:warm|cali?ent)\p{L}*.*(?<!\p{L})(?:first|before(?:hand)?|antes|primero)(?!\p{L})/iu;
const BEFORE_THAT = /^\W*(?:(?:y|and)\s+)?(?:before|first|antes|primero)(?!\p{L})/iu;
const LEADS_ON = /^\W*(?:(?:y|and|then|luego)\s+)*/iu;
const FIRST = /\d.*(?<!\p{L})(?:first|before(?:hand)?|antes|primero)\W*$/iu;

/** "Before that we jog two laps to warm up" */
const isWarmUpBefore = (line: PlanLine): boolean =>
  /^\W*(?:before|antes)(?!\p{L})/iu.test(line.text) &&
  listTexts(line, 'kind').some((kind) => WARM_UP.test(kind));

/** "As Monday, but 4 sets", "same but 3x8" and "same as Monday but front squats" below "Friday" */
export function tellAgain(now: Now, line: PlanLine): boolean {
  const [same] = line.marks;
  const isAgain =
    now.above?.role === 'day' &&
    now.head !== undefined &&
    same?.tag === 'same' &&
    (readWeekdays(same.text).length > 0 || !hasTag(line, 'exercise') || BUT.test(line.text.slice(same.end)));
  if (!isAgain) return false;
  if (tellBut(now, line, placeOf(now), line)) return true;
  // "But with front squats" changes no set, and is kept.
  if (hasTag(line, 'exercise') && !hasTag(line, ...SETS, 'load'))
    tell(now, line, placeOf(now), { is: 'note' });
  tellChange(now, line, placeOf(now), line);
  return true;
}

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
  // "Hangs 5 x 10 s. I had +5 kg, start with bodyweight" leaves open which it is.
  const above = line.isFurther ? now.last.at(-1) : undefined;
  if (above && listTexts(line, 'load').length > 1 && !hasTag(line, 'exercise', ...SETS)) {
    above.notes.push(line.text.trim());
    return;
  }
  if (tellAgain(now, line)) return;
  // "Friday: same as today plus 3x12 lunges"
  if (now.above?.role === 'day' && tellPlus(now, line, placeOf(now), line)) return;
  // "40 s work / 20 s rest" above exercises that say nothing of it
  if (
    !hasTag(line, 'exercise', 'sets', 'reps') &&
    hasTag(line, 'time') &&
    hasTag(line, 'rest') &&
    next?.role === 'work' &&
    hasTag(next, 'exercise') &&
    !hasTag(next, ...SETS)
  ) {
    tellPart(now, line);
    return;
  }
  // "Twice a week after a run do 3x12 squats and 3x10 rows"
  const isAhead = line.marks[0]?.tag === 'often' || now.next.every(({ role }) => role !== 'work');
  if (isAhead && !now.facts.some(({ is }) => is === 'work' || is === 'day' || is === 'often'))
    tellOften(now, onlyTags(line, 'often'), {}, line);
  // "Stage 3", and below it "heel raises 4x8, 3 times a week"
  if (now.weeks && !now.head) tellOften(now, onlyTags(line, 'often'), { weeks: now.weeks }, line);
  // "After the pull-ups always: dead hang 2x20 s" is told of no single day.
  const isWorked = now.facts.some(({ is }) => is === 'work');
  // Below the rules of a plan, "20 min of cardio to finish" is for all its days.
  const isOfAll =
    // "Flys 3x15 and straight into 10 push-ups each time", "Deadlift 1x5, +5 kg every workout"
    (isOfEach(line) && !hasTag(line, 'turn', 'step') && !isEachSet(line)) ||
    (now.above?.role === 'rule' &&
      now.facts.some(({ is }) => is === 'day') &&
      !now.next.some(({ role }) => role === 'day') &&
      // "10 min easy, 5 x 400 m, 5 min easy to finish" is a whole run.
      line.marks.filter(({ tag }) => AIMS.includes(tag)).length < 2 &&
      tellWhen(line) === 'after');
  const weekdays = now.facts.some(({ is }) => is === 'day')
    ? []
    : listTexts(line, 'often')
        // "Pendulums, twice a day" are done on the "5 days a week" of all others.
        .filter((text) => !(A_DAY.test(text) && isPlacedElsewhere(now)))
        .flatMap((text) => listDaysOf(readOften(text, now.context.reading)));
  if (isOfAll && isWorked) tellFrame(now, line);
  // "6 x 2 min fast. Jog 5 min first"
  else if (
    line.isFurther &&
    (FIRST.test(line.text) || isEitherSide(line)) &&
    now.last.some(({ sets }) => sets.some(isMeasured))
  )
    tellFrame(now, line, now.weeks, line, now.head);
  // "A bit of marching before, some stretching after" stands around a circuit.
  else if (now.group && hasTag(line, 'exercise') && !hasTag(line, ...SETS) && tellWhen(line) === 'around')
    tellFrame(now, line, now.weeks, line, now.head);
  // "3 seconds down on the incline press" is said of the one above.
  else if (isSaidOfAbove(now, line)) tellChange(now, line, placeOf(now), line);
  // Told at the end, it's still done before the others.
  else if ((WARM_UP_FIRST.test(line.text) || isWarmUpBefore(line)) && listAbove(now).length > 0)
    tellFrame(now, line, now.weeks, line, now.head);
  // "Before that run two laps to warm up, and stretch at the end"
  else if (
    listAbove(now).length > 0 &&
    ((BEFORE_THAT.test(line.text) && hasTag(line, 'kind')) ||
      /(?<!\p{L})before\s+(?:that|this|it)(?!\p{L})/iu.test(line.text))
  ) {
    const end = line.marks.at(-1)?.end ?? 0;
    tellFrame(now, line, now.weeks, cutLine(line, 0, end), now.head);
    const behind = cutLine(line, end);
    if (/\p{L}+\s+\p{L}+/u.test(behind.text))
      tell(now, { ...behind, text: behind.text.replace(LEADS_ON, '') }, placeOf(now), { is: 'note' });
  }
  // "Sunday: off" and below it "stretch" is said of all other days.
  else if (
    !now.head &&
    COOL_DOWN.test(lift ?? '') &&
    !hasTag(line, 'sets') &&
    now.facts.some(({ is }) => is === 'day')
  )
    tellFrame(now, line);
  // "Heel slides 2x10, once a day"
  else if (weekdays.length > 0 && !now.head)
    addWork(now, line, { weeks: now.weeks, head: { id: 0, weekdays, name: '', title: '' } }, line);
  else if (hasTag(line, 'exercise') && tellOnlySets(now)) addWork(now, line, {}, line);
  else addWork(now, line, placeOf(now), line);
}

const A_DAY = /(?<!\p{L})(?:an?|per|al|x)\s+(?:day|d[ií]a)(?!\p{L})/iu;

/** "Flyes 3x15 and straight into push-ups each time" */
const isEachSet = (line: PlanLine): boolean =>
  /(?<!\p{L})each\s+time(?!\p{L})/iu.test(line.text) &&
  hasTag(line, 'sets') &&
  listTexts(line, 'exercise').length > 1;

const isSaidOfAbove = (now: Now, line: PlanLine): boolean =>
  line.marks.findIndex(({ tag }) => tag === 'tempo' || tag === 'effort') === 0 &&
  hasTag(line, 'exercise') &&
  !hasTag(line, ...SETS) &&
  listTexts(line, 'exercise').every((name) => listAbove(now).some((one) => holdsName(one.called, name)));

/** "Week 1, Mon: 2x15" and below all weeks "leg press, dips", which are done so in each of them */
function tellOnlySets({ facts, weeks, next }: Now): boolean {
  const told = facts.filter((fact) => fact.is === 'work' && fact.weeks !== undefined);
  return (
    weeks !== undefined &&
    told.some((fact) => fact.weeks === weeks) &&
    !next.some(({ role }) => role === 'week') &&
    told.every(
      (fact) =>
        fact.is === 'work' &&
        fact.entries.every(({ exerciseName, sets }) => !exerciseName && !sets.some(isMeasured)),
    )
  );
}
