import { AIMS } from '../../marks/tags.ts';
import { cutLine, hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import { listNumbers } from '../../values/numbers.ts';
import { readWeekdays, readWeeks } from '../heads.ts';
import { isFrame, isOfAllRepeats, toFrame } from '../runs/frameSessions.ts';
import { COOL_DOWN, WARM_UP } from './readGroup.ts';
import { isBehindWeeks } from './isBehindWeeks.ts';
import { listNamedWeeks } from '../listNamedWeeks.ts';
import { isLiftByWeek, partByWeek } from '../lines/partHeads.ts';
import { pairLast } from './pairUp.ts';
import { readGoal } from '../runs/runRaces.ts';
import type { PlanLine, PlanRules, Told } from '../Told.ts';
import {
  SETS,
  CHANGES,
  AFTERWARDS,
  OF_EACH,
  place,
  isBelowWork,
  isFollowedByWork,
  saysWork,
  type Telling,
} from './Telling.ts';
import { isAroundAll, isHeadOfAll, withoutHead } from './aroundAll.ts';
import { toTitle, openDay } from './openDay.ts';
import { isSpread, tellWorkLine } from './tellWorkLine.ts';
import { tellLiftByWeek, tellOverWeeks } from './tellByWeek.ts';
import { readLetters } from '../days/placeDays.ts';
import { isPause, tellPart, isWhole, nameOf } from './tellPart.ts';
import { tellDay } from './tellContent.ts';
import { writeOutLines } from '../lines/writeOutLines.ts';
import { riseOfWork } from './riseOfWork.ts';
import { skipLast } from './skipLast.ts';
import { tellLeftOut } from './tellLeftOut.ts';
import { tellRule } from './tellRule.ts';
import { tellWeek } from './tellWeek.ts';
import { addMore, isOfLast } from './addMore.ts';
import { listClauses } from '../lines/listClauses.ts';
import { isNested } from '../lines/toPlanUnits.ts';

const MOST_WEEKS = 52;

const LIGHTER = /^\W*(?:de-?load|descarga|light\s+week|semana\s+(?:suave|ligera|de\s+descarga))\W*$/i;

/** "No assistance in the deload" */
const IN_LIGHTER =
  /\s(?:(?:only|just|s[oó]lo)\s+)?(?:in|on|for|during|en|durante)\s+(?:(?:the|la)\s+)?(?:de-?loads?|light|easy|semanas?\s+(?:de\s+descarga|suave|ligera)|descarga)(?:\s+weeks?)?\W*$/iu;

const MAIN_LIFT =
  /^\W*(?:the\s+|el\s+)?(?:main|principal|b[aá]sico|ejercicio\s+principal|levantamiento\s+principal)(?:\s+(?:lifts?|exercises?|movements?|sets|work))*\W*$/i;

/** What each line of a plan says, with the weeks and the day that it is for. */
export function tellPlan(
  lines: readonly PlanLine[],
  reading: Reading,
  isExercise: IsExercise,
): { told: Told[]; rules: PlanRules } {
  const units = writeOutLines(lines, isExercise);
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
    mainLifts: [],
    furtherLine: -1,
  };
  for (const [index, unit] of units.entries()) {
    const isOfSession =
      unit.role === 'rule' &&
      hasTag(unit, 'day') &&
      !hasTag(unit, 'exercise') &&
      // "Kettlebell only (16 kg), Mon Wed Fri, 20 min"
      (now.hasWork || hasTag(unit, 'load'));
    const line = isOfSession ? withoutTags(unit, 'time') : unit;
    endGroup(now, line);
    if (!tellOther(now, line, index)) tellLine(now, line, index);
  }
  return { told: partDays(now.told), rules: now.rules };
}

/** "Week 4: Tuesday and Sunday 45 min" changes two days that others tell each for itself. */
function partDays(told: readonly Told[]): Told[] {
  const single = new Set(told.flatMap(({ day }) => (day?.weekdays.length === 1 ? day.weekdays : [])));
  return told.flatMap((one) => {
    const { day, weeks } = one;
    if (
      one.is === 'off' ||
      !day ||
      !weeks ||
      day.weekdays.length < 2 ||
      !day.weekdays.every((weekday) => single.has(weekday))
    )
      return one;
    return day.weekdays.map((weekday) => ({ ...one, day: { ...day, weekdays: [weekday] } }));
  });
}

/** "45 s, 15 s rest" above exercises that say no more */
function isUsual({ units }: Telling, { role, marks }: PlanLine, index: number): boolean {
  const isOfAll = ['time', 'rest'].every((wanted) => marks.some(({ tag }) => tag === wanted));
  const next = units.slice(index + 1).find((one) => one.role !== 'part');
  const isOpen = next?.role === 'work' && hasTag(next, 'exercise') && !hasTag(next, ...AIMS, 'sets');
  return (
    role === 'work' && isOfAll && isOpen && marks.every(({ tag }) => ['time', 'rest', 'sets'].includes(tag))
  );
}

/** "10 swings every minute for 10 minutes" */
const isByClock = (line: PlanLine): boolean =>
  line.role === 'work' &&
  hasTag(line, 'exercise') &&
  hasTag(line, 'reps') &&
  !hasTag(line, 'sets', 'rounds') &&
  listTexts(line, 'clock').some((clock) => /\d/.test(clock) && /every|cada|emom/i.test(clock));

/** "Run 1 min, walk 2 min", and then "repeat 8 times", or "x4" below several exercises */
const isRepeated = ({ last, told, day }: Telling, { role, text, marks }: PlanLine): boolean =>
  ['work', 'more'].includes(role) &&
  marks.length === 1 &&
  marks.every(({ tag }) => ['reps', 'sets', 'rounds'].includes(tag)) &&
  ((last.length > 1 && /^\W*(?:repeat|repite|repetir)(?!\p{L})/iu.test(text)) ||
    (ONLY_TIMES.test(text) &&
      told.filter((one) => one.is === 'entries' && one.day === day).length > 1 &&
      last.every((entry) => !hasTag(entry.line, 'sets'))));
const ONLY_TIMES = /^\W*(?:[x×]\s*\d{1,2}|\d{1,2}\s*[x×])\W*$/i;

/** Ends a circuit or a superset where the line belongs to it no more. */
function endGroup(now: Telling, line: PlanLine) {
  const { group } = now;
  const { role, text, depth, isApart } = line;
  const isNext = (listTexts(line, 'number').flatMap(listNumbers)[0] ?? 0) > 1;
  const isOfPart =
    role === 'more' || (role === 'part' && !hasTag(line, 'title', 'exercise', 'clock', 'turn'));
  if (!group || group.isEmpty || isNext || isOfPart || isSpread(now, line)) return;
  // "Stretch for 3 min" below a circuit is done once.
  const isBehind = group.type === 'CIRCUIT' && COOL_DOWN.test(text) && hasTag(line, 'time');
  if (isApart || isBehind || AFTERWARDS.test(text) || depth < (group.depth ?? 0)) now.group = undefined;
}

/** "Run on Monday, Thursday and Saturday, always with a 5 min walk before" */
const SCHEDULED =
  /^(?!.*(?:before|after|antes|despu[eé]s)[^.,:;]*day)[^.,:;]*\s(?:(?:on|los|el|en)\s+)?(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]|jueves|viernes|s[aá]b|domingo)\p{L}*(?:(?:\s*[,/&]\s*|\s+(?:and|y)\s+)(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]|jueves|viernes|s[aá]b|domingo)\p{L}*)+\s*[,.:;–-]/iu;

/** "Plan to run 5 km, 6 weeks, Mon/Wed/Fri" above all weeks tells what it is for. */
const isAboutPlan = (now: Telling, { role, text, marks }: PlanLine): boolean =>
  role === 'rule' &&
  now.told.length === 0 &&
  marks.some(({ tag, text: often }) => tag === 'often' && /we?e?k|semana/i.test(often)) &&
  /^\W*(?:(?:my|your|el|tu)\s+)?(?:plan|program(?:me|a)?)(?!\p{L})/iu.test(text);

/** Lines that are told in their own way, whatever their role is. */
function tellOther(now: Telling, line: PlanLine, index: number): boolean {
  const { role, text, marks } = line;
  if (line.isTold || skipLast(now, line)) return true;
  if (isAboutPlan(now, line)) {
    now.rules.lines.push(onlyTags(line, 'often', 'day'));
    return true;
  }
  // "Main lifts (squat, bench):" above "week 1: 5x5"
  const next = now.units[index + 1];
  const isNaming = hasTag(line, 'exercise') && next?.role === 'week' && hasTag(next, 'sets', 'reps');
  const isMainHead =
    MAIN_LIFT.test([...listTexts(line, 'of'), ...listTexts(line, 'title')].join(' ')) &&
    (isNaming || !hasTag(line, 'exercise')) &&
    !hasTag(line, 'rounds', 'turn', 'clock', ...SETS, ...CHANGES);
  if (role !== 'week') {
    now.isOfMain = isMainHead;
    now.mainLifts =
      isMainHead && isNaming ? [...listTexts(line, 'note'), ...listTexts(line, 'exercise')] : [];
  }
  if (isMainHead && (role !== 'day' || isNaming)) return true;
  if (index === now.furtherLine) {
    now.told.push({ ...place(now), is: 'change', line });
    now.weeks = undefined;
    return true;
  }
  const [step = ''] = listTexts(line, 'step');
  if (role === 'rule' && !now.weeks && LIGHTER.test(step) && marks.length > 1 && saysWork(line)) {
    now.told.push({ is: 'lighter', line });
    return true;
  }
  const [inLighter] = (role === 'rule' && !now.weeks && IN_LIGHTER.exec(text)) || [];
  const ofLighter = inLighter && cutLine(line, 0, text.length - inLighter.length);
  if (ofLighter && saysWork(ofLighter)) {
    now.told.push({ is: 'lighter', line: ofLighter });
    return true;
  }
  if (tellLeftOut(now, line, index)) return true;
  if (isAroundAll(now, line, index)) {
    now.rules.frames.push({ ...withoutHead(line), role: 'rule', weeks: undefined });
    return true;
  }
  if (isHeadOfAll(now, line, index)) {
    [now.weeks, now.day, now.group] = [undefined, undefined, undefined];
    return true;
  }
  if (pairLast(now, line)) return true;
  if (!isFrame(line)) return false;
  // "3 runs a week, always with a 5 min walk before and after"
  const isOnDays = SCHEDULED.test(text);
  const isOften = marks.some(({ tag, start }) => tag === 'often' && !BEHIND_EACH.test(text.slice(0, start)));
  if (isOnDays || isOften)
    now.rules.lines.push(onlyTags(line, 'often', ...(isOnDays ? (['day'] as const) : [])));
  const isOfAll = OF_EACH.test(text) || isOfAllRepeats(line) || !isBelowWork(now, index);
  now.rules.frames.push({ ...toFrame(line, now.units[index - 1]), weeks: isOfAll ? undefined : now.weeks });
  return true;
}

/** "20 min walk at the end of each day" tells of no further days. */
const BEHIND_EACH =
  /(?<!\p{L})(?:end|start|after|before|finish|terminar|acabar|final|empezar|antes|despu[eé]s)\s+(?:of\s+|del?\s+)?$/iu;

/** "Progression:" above what is followed */
const isBareHead = ({ text }: PlanLine, next: PlanLine | undefined): boolean =>
  /^\W*\p{L}+(?:\s\p{L}+)?\s*:\W*$/u.test(text) && next !== undefined && next.role !== 'talk';

function tellLine(now: Telling, line: PlanLine, index: number) {
  const { role, text } = line;
  if (isBehindWeeks(now, line, index)) [now.weeks, now.day] = [undefined, undefined];
  const rise = riseOfWork(now, line, index);
  if (rise) now.rules.lines.push({ ...rise, ...place(now) });
  else if (role === 'talk') {
    if (now.told.length > 0 && isBareHead(line, now.units[index + 1])) return;
    if (now.told.length === 0 || isLastWord(now, index)) now.rules.notes.push(text.trim());
    else {
      // "Last week see how many rounds you can do!"
      const weeks = listNamedWeeks(text, MOST_WEEKS)
        ? (length: number) => listNamedWeeks(text, length) ?? []
        : now.weeks;
      now.told.push({ ...place(now), weeks, is: 'note', text: text.trim() });
    }
  } else if (role === 'title') {
    now.rules.titles.push(toTitle(readTitle(line)));
    now.rules.lines.push(line);
    now.rules.notes.push(...listClauses(line));
    const [week] = listTexts(line, 'week').map((text) => readWeeks(text));
    // "Block 2, week 1 (3 RIR)"
    if (week?.(1).join() === '1' && hasTag(line, 'effort'))
      now.told.push({ weeks: week, is: 'sets', line: onlyTags(line, 'effort') });
    if (hasTag(line, 'rounds', 'turn', 'clock', 'time') && !hasTag(line, 'exercise'))
      tellPart(now, line, index);
  } else if (readLetters(line)) now.rules.lines.push({ ...withoutTags(line, 'week'), role: 'rule' });
  else if (role === 'week' || (role === 'rule' && hasTag(line, 'week'))) tellWeek(now, line, index);
  else if (role === 'day' || (role === 'rule' && isOfDay(now, line, index))) {
    if (hasTag(line, 'week')) tellWeek(now, line, index);
    else {
      // The last week of the day above is over.
      if (now.areWeeksInDays && line.isApart) now.weeks = undefined;
      openDay(now, line);
      // "Swim on Tuesday (2000 m)" tells how long all below it is.
      const isAbove = ['work', 'part'].includes(now.units[index + 1]?.role ?? '');
      const isTotal =
        isAbove &&
        !hasTag(line, 'exercise', 'kind') &&
        // "Tuesday: strength at home, 30 min"
        (IN_BRACKETS.test(text) || (hasTag(line, 'title') && !/warm|calent/i.test(text)));
      tellDay(now, isTotal ? withoutTags(line, 'time', 'distance') : line, index);
    }
  } else if (role === 'part' && isEmptyHead(now, line, index))
    now.told.push({ ...place(now), is: 'note', text: text.trim() });
  else if (role === 'part' && isRestOfAll(now, line, index))
    now.rules.lines.push({
      ...(line.marks[0]?.tag === 'rest' && hasTag(line, 'turn') ? onlyTags(line, 'rest') : line),
      role: 'rule',
    });
  else if (role === 'part' || (role === 'rule' && isOfRounds(now, line))) {
    if (isOfAllDays(now, line, index)) now.day = undefined;
    if (isWhole(now, line, index)) now.rules.titles.push(toTitle(nameOf(line)));
    tellPart(now, line, index);
  } else if (isLiftByWeek(line)) tellLiftByWeek(now, line);
  else if (role === 'work' && partByWeek(line).length > 0) tellOverWeeks(now, line);
  else if (isUsual(now, line, index)) tellPart(now, { ...line, role: 'part' }, index);
  else if (isRepeated(now, line)) {
    const marks = line.marks.map((mark) => ({ ...mark, tag: 'rounds' as const }));
    tellPart(now, { ...line, role: 'part', marks }, index);
  } else if (isByClock(line)) tellPart(now, line, index);
  else if (role === 'work') tellWorkLine(now, line);
  else if (role === 'more' && (isOfParagraph(now, line, index) || isFurtherRule(now, line, index)))
    now.rules.lines.push({ ...line, role: 'rule', ...place(now) });
  else if (role === 'more' || isOfLast(now, line, index)) addMore(now, line);
  else tellRule(now, line, index);
}

/** "Rest 3 min" below "add 2.5 kg every workout" is said of all as well. */
const isFurtherRule = ({ units }: Telling, line: PlanLine, index: number): boolean =>
  ['rule', 'talk'].includes(units[index - 1]?.role ?? '') &&
  line.marks.every(({ tag }) => tag === 'rest' || tag === 'note');

const SIGNS_OFF =
  /^\W*(?:(?:(?:kind|best|warm)(?:est)?\s+)?(?:regards|wishes)|cheers|(?:un\s+)?(?:saludos?|abrazos?))\W*$/iu;

/** A last paragraph behind all days is no longer of the last one, and neither is what stands below a rule there. */
function isLastWord({ units, told }: Telling, index: number): boolean {
  const start = units.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  // "Kind regards," and the name below it
  const isSigned = units.slice(start, index + 1).some(({ text }) => SIGNS_OFF.test(text));
  if (isSigned && units.slice(index).every(({ role }) => role === 'talk')) return true;
  const areWeeks = new Set(told.map(({ weeks }) => weeks)).size > 1;
  if (!areWeeks && told.filter(({ is }) => is === 'day').length < 2) return false;
  const before = units.slice(0, index).findLast(({ role, isTold }) => role !== 'talk' || isTold);
  const isBelowRule = before?.role === 'rule' || before?.isTold;
  if (isBelowRule && !units.slice(index).some(({ role }) => ['work', 'part', 'day', 'week'].includes(role)))
    return true;
  const end = units.findLastIndex(({ role }) => ['work', 'more', 'part', 'day', 'week'].includes(role));
  return end < index && units.slice(end + 1, index + 1).some(({ isApart }) => isApart);
}

/** "Abs if time" below all exercises */
const isEmptyHead = (now: Telling, line: PlanLine, index: number): boolean =>
  now.last.length > 0 && line.marks.every(({ tag }) => tag === 'title') && !isFollowedByWork(now, index);

/** "Rest 1 min" right below a circuit comes behind each round. */
const isOfRounds = ({ last: [only] }: Telling, line: PlanLine): boolean =>
  isPause(line) && only?.group?.type === 'CIRCUIT' && only.group.rounds > 1;

/** "60 s rest, and none within the superset" and "2 min / 60 s after supersets" below all exercises */
const isRestOfAll = (now: Telling, line: PlanLine, index: number): boolean =>
  now.last.length > 0 &&
  hasTag(line, 'rest') &&
  (hasTag(line, 'turn') || listTexts(line, 'rest').length > 1) &&
  // "A1/A2 and B1/B2 are supersets, rest 90 s after the second exercise"
  line.marks.every(({ tag }) => ['rest', 'turn', 'note', 'number', 'title', 'of'].includes(tag)) &&
  !isFollowedByWork(now, index);

/** "Rest 90 s between sets" below several exercises is said of all of them. */
function isOfParagraph({ units }: Telling, line: PlanLine, index: number): boolean {
  if (!line.marks.every(({ tag }) => tag === 'rest' || tag === 'of') || !BETWEEN_SETS.test(line.text))
    return false;
  const start = units.slice(0, index + 1).findLastIndex(({ isApart }) => isApart);
  const above = units.slice(start, index).filter(({ role }) => role === 'work');
  const isLast = units[index + 1]?.isApart ?? true;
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
  const isFirst = !now.units.slice(0, index).some(({ role }) => role === 'work' || role === 'day');
  return isFirst && listTexts(line, 'day').flatMap(readWeekdays).length === 1;
}

const IN_BRACKETS = /\(\s*\d[^)]*\)\W*$/;

/** "Warm-up: 5 min bike" below all days begins each of them. */
const isOfAllDays = ({ units, told }: Telling, line: PlanLine, index: number): boolean =>
  line.isApart &&
  WARM_UP.test(listTexts(line, 'title').join(' ')) &&
  hasTag(line, 'exercise') &&
  told.some(({ is }) => is === 'entries') &&
  !units.slice(index + 1).some(({ role }) => ['work', 'day', 'week', 'part'].includes(role));

/** "12-week block" has its length in its name, and "10K plan - under 50 min" what it is for. */
function readTitle({ text, marks }: PlanLine): string {
  if (readGoal(text)) return text;
  const titles = marks.filter(({ tag }) => tag === 'title');
  const [first] = titles;
  const length = marks.findLast(({ tag, end }) => tag === 'often' && end <= (first?.start ?? 0));
  const isPart = length && /^[\s-]*$/.test(text.slice(length.end, first?.start));
  const title = [...(isPart ? [length] : []), ...titles].map((mark) => mark.text).join(' ');
  // "Week of 3 March"
  return title && !/\s(?:of|for|de|del|para)$/i.test(title) ? title : text;
}
