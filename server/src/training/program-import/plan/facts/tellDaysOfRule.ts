import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { holdsActivity } from '../../names/isActivity.ts';
import { ALL_DAYS, DAY_NAME, readWeekdays } from '../../values/readWeekdays.ts';
import type { Place, PlanLine } from '../Fact.ts';
import { type Clause, cutHeads } from './cutHeads.ts';
import { isInPassing, isTaken } from './namedOtherwise.ts';
import { isOfEach, type Now, tell, tellWhen, hasTold } from './Now.ts';
import { isCalledSo } from './readHead.ts';
import { COOL_DOWN, WARM_UP } from './readPart.ts';
import { listNames } from './tellCycle.ts';
import { isOrder, tellDay } from './tellDay.ts';
import { isCalendar, isDated, LETTERS_IN_TURN, tellOften, listOften } from './tellOften.ts';

/** "Each week add 2 min to the Tuesday run" is told of that day, and "Monday: 3 pull-ups, one more each week" opens it. */
export const isOfDays = ({ marks }: PlanLine): boolean =>
  hasTag({ marks }, 'step') &&
  marks.findIndex(({ tag }) => tag === 'step') < marks.findIndex(({ tag }) => tag === 'day') &&
  hasTag({ marks }, 'often');

/** "8 weeks starting Monday" opens no Monday. */
const STARTS = new RegExp(
  String.raw`(?<!\p{L})(?:starting|beginning|empezando)\s+(?:(?:on|from|this|next|el|este)\s+)*${DAY_NAME}`,
  'iu',
);
const BEFORE_START =
  /(?<!\p{L})(?:before\s+you\s+(?:start|begin|run|set\s+off)|antes\s+de\s+(?:empezar|salir|correr))(?!\p{L})/iu;

/** "Monday: Day 1", "Wed legs" and "Friday same as Monday" tell what these days are, and "pre-season starts on 1 July" doesn't. */
const tellsDay = ({ days, titles, said }: Clause): boolean =>
  days.length > 0 &&
  (hasTag(said, 'exercise', 'sets', 'reps', 'distance') ||
    listTexts(said, 'same').some((as) => readWeekdays(as).length > 0) ||
    (!days.some(isDated) &&
      (titles.length === 1 ||
        days.some(({ text }) => readWeekdays(text).length === 0 && /\d|\b[A-D]\b/.test(text)))));

/** "You go for a walk every day", and further down for how long */
const isHabit = ({ marks }: PlanLine): boolean =>
  marks.length === 2 &&
  marks.some(({ tag, text }) => tag === 'exercise' && holdsActivity(text)) &&
  marks.some(({ tag, text }) => tag === 'day' && readWeekdays(text).length === ALL_DAYS.length);

/** "Push/pull/legs, Mon, Wed and Fri" tells when these are, where each is a day of its own. */
function tellNames(now: Now, line: PlanLine): boolean {
  const names = listNames(line);
  const heads = now.next.filter(({ role }) => role === 'day').flatMap((next) => listTexts(next, 'title'));
  const areDays =
    names.length > 1 &&
    listTexts(line, 'day').length === 1 &&
    names.every((name) => heads.some((head) => isCalledSo(head, name)));
  if (areDays) tellOften(now, onlyTags(line, 'day', 'often'), {}, line);
  return areDays;
}

/** "Same days as before, one lift each day: Mon squat, Thu bench" tells no more than these. */
const onlyNamed = (line: PlanLine): PlanLine => ({
  ...line,
  marks: withoutTags(line, 'step', 'same', 'of').marks.filter(
    ({ tag, text }) => tag !== 'day' || readWeekdays(text).length < ALL_DAYS.length,
  ),
});

/** "Walk every day" below days that are told */
const isDaily = (now: Now, line: PlanLine): boolean =>
  hasTold(now, 'day') && listTexts(line, 'day').some((day) => readWeekdays(day).length === ALL_DAYS.length);

/** Whether days only tell when something rests, grows, starts or takes turns. */
const saysOtherThings = (now: Now, line: PlanLine): boolean =>
  hasTag(line, 'rest') ||
  (hasTag(line, 'step') && (isOfDays(line) || !hasTag(line, ...SETS))) ||
  BEFORE_START.test(line.text) ||
  (STARTS.test(line.text) && hasTag(line, 'often')) ||
  listTexts(line, 'title').some((title) => LETTERS_IN_TURN.test(title)) ||
  // "Alternate A and B on Mon/Wed/Fri"
  (!hasTag(line, 'exercise', ...SETS) && listOften(now, line).some(({ isInTurn }) => isInTurn));

/** "Tuesdays and Fridays, at the gym" opens them, and "Tuesday: walk 40 min" and "Mon = press" tell all of it. */
export function tellDaysOfRule(now: Now, written: PlanLine, place: Place): boolean {
  // "Mon squat, Thu bench, same sets for both"
  const areNamed =
    cutHeads(written).filter(({ days, said }) => days.length > 0 && hasTag(said, 'exercise')).length > 1;
  const whole = areNamed && !hasTag(written, ...SETS) ? onlyNamed(written) : written;
  // "Tuesdays until we're back on 2 August"
  const passing = whole.marks.filter((mark) => isInPassing(whole, mark));
  const isPart = passing.length < listTexts(whole, 'day').length;
  const line = isPart ? { ...whole, marks: whole.marks.filter((mark) => !passing.includes(mark)) } : whole;
  if (isHabit(line)) {
    tellDay(now, line);
    return true;
  }
  // "Three times a week, not on Friday" and "twice before I see you on Monday"
  const days = line.marks.filter(({ tag }) => tag === 'day');
  if (days.length > 0 && days.every((day) => isTaken(line, day) || isInPassing(line, day))) return false;
  if (tellNames(now, line)) return true;
  const [next] = now.next;
  if ((isOfEach(line) && !areNamed && !isDaily(now, line)) || saysOtherThings(now, line)) return false;
  const clauses = cutHeads(line);
  if (isAroundWork(line)) return false;
  // "Once a week, on Wednesdays" below all that has no day
  const isWhen =
    hasTag(line, 'often') &&
    line.marks.every(({ tag }) => tag === 'often' || tag === 'day') &&
    !/:\s*$/.test(line.text) &&
    hasTold(now, 'work') &&
    !hasTold(now, 'day');
  if (isWhen || isCalendar(line)) {
    tellOften(now, line, place);
    return true;
  }
  // "Run on Tuesday, Thursday and Sunday" above the weeks tells when.
  const isAbove =
    !hasTold(now, 'work') &&
    !hasTag(line, ...SETS) &&
    clauses.every(
      ({ days, titles }) => titles.length === 0 && days.flatMap(({ text }) => readWeekdays(text)).length > 1,
    );
  const isTold = clauses.some((clause) => isOrder(clause) || (!isAbove && tellsDay(clause)));
  const opens = next?.role === 'work' && !areNamed && !hasTag(line, 'step', ...SETS);
  const isAgain = opens && hasTag(line, 'often') && hasTold(now, 'day');
  if (!isTold && !(opens && hasTag(line, 'day')) && !isAgain) return false;
  const { weeks, head } = now;
  if (isAgain) {
    const [often] = listOften(now, line);
    if (!often?.timesAWeek) return false;
    Object.assign(now, {
      weeks: undefined,
      group: undefined,
      head: { id: now.facts.length + 1, weekdays: [], name: '', title: '', timesAWeek: often.timesAWeek },
    });
    tell(now, line, now, { is: 'day' });
    return true;
  }
  if (!opens || isTold) now.weeks = place.weeks;
  tellDay(now, line);
  tellOften(now, withoutTags(line, 'day', 'title'), { weeks: place.weeks }, line);
  if (!opens) Object.assign(now, { weeks, head });
  return true;
}

/** "10 min warm-up and cool-down on Mondays" and "Thursdays: 10 min easy running before and after" */
export const isAroundWork = (said: PlanLine): boolean =>
  hasTag(said, 'time', 'distance') &&
  listTexts(said, 'exercise').length < 2 &&
  // "Warm up for 10 min before the Tuesday sessions and do some leg swings"
  (listTexts(said, 'exercise').every(holdsActivity) ||
    (hasTag(said, 'title') && !hasTag(said, 'reps', 'sets'))) &&
  (tellWhen(said) === 'around' ||
    // "Los jueves calentamos 10 min antes"
    (!hasTag(said, 'exercise') && tellWhen(said) === 'before' && WARMS.test(said.text)) ||
    [...listTexts(said, 'kind'), ...listTexts(said, 'title')].some(
      (text) => WARM_UP.test(text) || COOL_DOWN.test(text),
    ));

const WARMS = /(?<!\p{L})(?:warm|cali?ent)/iu;
