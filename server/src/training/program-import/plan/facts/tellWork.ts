import { cutLine, hasTag, listTexts, onlyTags } from '../../marks/MarkedLine.ts';
import { AIMS, SETS } from '../../marks/tags.ts';
import { listDaysOf, readOften } from '../../values/readOften.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { isMeasured } from '../Entry.ts';
import { type PlanLine, onWeekdays } from '../Fact.ts';
import { isEitherSide, isOfEach, listAbove, type Now, placeOf, tell, tellWhen, hasTold } from './Now.ts';
import { addWork } from './addWork.ts';
import { WARM_UP } from './readPart.ts';
import { isPlacedElsewhere, tellOften } from './tellOften.ts';
import { tellFrame } from './tellFrame.ts';
import { tellBut, tellChange } from './tellSaid.ts';
import { tellPart } from './tellPart.ts';

const BEFORE_THAT = /^\W*(?:(?:y|and)\s+)?(?:before|first|antes|primero)(?!\p{L})/iu;

/** "As Monday, but 4 sets", "same but 3x8" and "same as Monday but front squats" below "Friday" */
export function tellAgain(now: Now, line: PlanLine): boolean {
  const [same] = line.marks;
  const isAgain =
    now.above?.role === 'day' &&
    now.head !== undefined &&
    same?.tag === 'same' &&
    (readWeekdays(same.text).length > 0 || !hasTag(line, 'exercise'));
  if (!isAgain) return false;
  if (tellBut(now, line, placeOf(now), line)) return true;
  tellChange(now, line, placeOf(now), line);
  return true;
}

export function tellWork(now: Now, line: PlanLine) {
  const [next] = now.next;
  const [lift] = listTexts(line, 'exercise');
  now.lift = next?.role === 'week' && now.areWeeksInDays && !hasTag(line, ...SETS) ? lift : undefined;
  if (now.lift) now.weeks = undefined;
  // "Day 3: rest or active recovery" and below it "this could be a walk or a swim"
  if (now.rest) {
    tell(now, line, { weeks: now.weeks, head: now.rest }, { is: 'note' });
    return;
  }
  if (tellAgain(now, line)) return;
  // "40 s work / 20 s rest" above exercises that say nothing of it
  if (
    !hasTag(line, 'exercise', 'sets', 'reps') &&
    hasTag(line, 'time') &&
    hasTag(line, 'rest') &&
    next?.role === 'work'
  ) {
    tellPart(now, line);
    return;
  }
  // "Stage 3", and below it "heel raises 4x8, 3 times a week"
  if (now.weeks && !now.head) tellOften(now, onlyTags(line, 'often'), { weeks: now.weeks }, line);
  // Below the rules of a plan, "20 min of cardio to finish" is for all its days.
  const isOfAll =
    // "After the pull-ups always: dead hang 2x20 s", and neither "flys 3x15 and straight into 10 push-ups each time" nor "deadlift 1x5, +5 kg every workout"
    (isOfEach(line) && !hasTag(line, 'turn', 'step') && !EACH_SET.test(line.text)) ||
    (now.above?.role === 'rule' &&
      hasTold(now, 'day') &&
      !now.next.some(({ role }) => role === 'day') &&
      // "10 min easy, 5 x 400 m, 5 min easy to finish" is a whole run.
      line.marks.filter(({ tag }) => AIMS.includes(tag)).length < 2 &&
      tellWhen(line) === 'after');
  const weekdays = hasTold(now, 'day')
    ? []
    : listTexts(line, 'often')
        // "Pendulums, twice a day" are done on the "5 days a week" of all others.
        .filter((text) => !(A_DAY.test(text) && isPlacedElsewhere(now)))
        .flatMap((text) => listDaysOf(readOften(text, now.context.reading)));
  if (isOfAll && hasTold(now, 'work')) tellFrame(now, line);
  else if (isAroundAbove(now, line)) tellFrame(now, line, now.weeks, line, now.head);
  // "Before that run two laps to warm up, and stretch at the end"
  else if (
    listAbove(now).length > 0 &&
    ((BEFORE_THAT.test(line.text) && hasTag(line, 'kind')) ||
      /(?<!\p{L})before\s+(?:that|this|it)(?!\p{L})/iu.test(line.text))
  ) {
    const end = line.marks.at(-1)?.end ?? 0;
    tellFrame(now, line, now.weeks, cutLine(line, 0, end), now.head);
  }
  // "Heel slides 2x10, once a day"
  else if (weekdays.length > 0 && !now.head)
    addWork(now, line, { weeks: now.weeks, head: onWeekdays(weekdays) }, line);
  else if (hasTag(line, 'exercise') && tellOnlySets(now)) addWork(now, line, {}, line);
  else addWork(now, line, placeOf(now), line);
}

const A_DAY = /(?<!\p{L})(?:an?|per|al|x)\s+(?:day|d[ií]a)(?!\p{L})/iu;

/** "Flyes 3x15 and straight into push-ups each time" */
const EACH_SET = /(?<!\p{L})each\s+time(?!\p{L})/iu;

/** Whether a line tells what stands around the work above it. */
const isAroundAbove = ({ group }: Now, line: PlanLine): boolean =>
  // "15 min easy running either side"
  (line.isFurther === true && isEitherSide(line)) ||
  // "A bit of marching before, some stretching after" stands around a circuit.
  (group !== undefined &&
    hasTag(line, 'exercise') &&
    !hasTag(line, ...SETS) &&
    tellWhen(line) === 'around') ||
  // "Before that we jog two laps to warm up"
  (/^\W*(?:before|antes)(?!\p{L})/iu.test(line.text) &&
    listTexts(line, 'kind').some((kind) => WARM_UP.test(kind)));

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
