import { cutLine, hasTag, withoutTags } from '../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../marks/tags.ts';
import { listNumbers } from '../../values/numbers.ts';
import { OTHERS } from '../createCheck.ts';
import { isExceptedWeek } from '../heads.ts';
import { SETS } from '../telling/Telling.ts';
import type { PlanLine } from '../Told.ts';
import { listOnlyDays } from './listOnlyDays.ts';
import { withHead, withHeads } from './withHead.ts';

const isHead = ({ tag, text }: Mark) => tag === 'day' || (tag === 'week' && !IN_ALL.test(text));
/** "60 kg 4x8 every week" */
const IN_ALL = /^\W*(?:every|each|cada|todas\s+las)\s+(?:week|semana)s?\W*$/i;

/** "A" and "Workout B" */
const SESSION = /^\W*(?:(?:workout|session|day|routine|rutina|entreno|d[ií]a|sesi[oó]n)\s+)?[A-F]\W*$/i;
const NOT = /^\W*(?:no|without|skip|drop|take|leave\s+out|sin|quita\p{L}*)\W*$/iu;

/** "No Thursday" and "Friday off" are said of days that aren't there. */
function joinLeftOut(line: PlanLine): PlanLine {
  const marks: Mark[] = [];
  for (const mark of line.marks) {
    const before = marks.at(-1);
    const isLeftOut =
      before &&
      ((before.tag === 'step' && NOT.test(before.text) && mark.tag === 'day') ||
        (before.tag === 'day' && mark.tag === 'step' && /^off$|^libre$/i.test(mark.text)));
    if (isLeftOut)
      marks.splice(-1, 1, {
        tag: 'step',
        start: before.start,
        end: mark.end,
        text: line.text.slice(before.start, mark.end),
      });
    else marks.push(mark);
  }
  return { ...line, marks };
}

/** "Bench press: W1 4x6, W2 4x5" tells the weeks of one exercise. */
export function isLiftByWeek({ role, marks }: PlanLine): boolean {
  const [first, ...others] = marks.filter(({ tag }) => tag === 'week');
  const exercises = marks.filter(({ tag }) => tag === 'exercise');
  return (
    (role === 'work' || role === 'more') &&
    others.length > 0 &&
    exercises.length === 1 &&
    !marks.some(({ tag }) => tag === 'day') &&
    exercises.every(({ start }) => start < (first?.start ?? 0))
  );
}

/** "Squat 5x5 / 5x4 / 5x3 over three weeks" as the lift, and the sets of each week. */
export function partByWeek(line: PlanLine): PlanLine[] {
  const starts = line.marks.flatMap(({ tag, start }) => (tag === 'sets' ? start : []));
  const over = line.marks.find(({ tag, text }) => tag === 'often' && /weeks|semanas/i.test(text));
  // "Bench (wk 1/2/3): 5x5, 5x4, 5x3"
  const named = line.marks.find(
    ({ tag, text, start }) => tag === 'week' && listNumbers(text).length > 1 && start < (starts[0] ?? 0),
  );
  const isParted = starts.every(
    (start, index) =>
      index === 0 || (named ? /[,/]\s*$/ : /\/\s*$/).test(line.text.slice(starts[index - 1], start)),
  );
  const count = named ? listNumbers(named.text).length : listNumbers(over?.text ?? '')[0];
  if (!isParted || starts.length < 2 || starts.length !== count) return [];
  const [first = 0] = starts;
  const last = named ? line.text.length : (over?.start ?? 0);
  const behind = line.marks.filter(({ start }) => start > last);
  return [
    withoutTags(cutLine(line, 0, first), 'week'),
    ...starts.map((start, index) => {
      const end = starts[index + 1] ?? last;
      const own = line.marks.filter((mark) => mark.start >= start && mark.start < end);
      return { ...line, marks: [...own, ...behind] };
    }),
  ];
}

/** "Mon heavy / Wed light" above a list of exercises does these on both days. */
export function shareDays(lines: readonly PlanLine[]): PlanLine[] {
  const done: PlanLine[] = [];
  for (const [index, line] of lines.entries()) {
    const days = line.role === 'day' ? partHeads(line) : [];
    const isShared =
      days.length > 1 &&
      line.marks.every(({ tag }) => tag === 'day' || tag === 'title') &&
      days.every((day) => hasTag(day, 'title') && hasTag(day, 'day'));
    const end = lines.findIndex(({ role }, at) => at > index && !['work', 'more', 'part'].includes(role));
    const below = isShared ? lines.slice(index + 1, end < 0 ? undefined : end) : [];
    if (below.length === 0) done.push(line);
    // What is done on the last of them follows.
    else done.push(...days.flatMap((day, place) => (place < days.length - 1 ? [day, ...below] : day)));
  }
  return done;
}

/** "Week 1 - Mon: 3x8, Thu: 3x5" and "run 15 min on Tue, 5 km on Sunday" as a line for each of them. */
export function partHeads(written: PlanLine): PlanLine[] {
  const [one, two] = written.marks;
  // "Weeks 1 to 5 like this, week 6 deload"
  const isAsWritten =
    one?.tag === 'week' && two?.tag === 'week' && AS_WRITTEN.test(written.text.slice(one.end, two.start));
  if (isAsWritten) return partHeads(cutLine(written, two.start));
  // "First 2 weeks just get used to it, then from week 3 add 2.5 kg"
  const [said] =
    (written.role === 'rule' &&
      one?.tag === 'week' &&
      two?.tag === 'week' &&
      ONLY_SAID.exec(written.text.slice(one.end, two.start))) ||
    [];
  if (one && two && said) {
    const note: Mark = { tag: 'note', text: said, start: one.end, end: one.end + said.length };
    const first = cutLine(written, 0, note.end);
    return [{ ...first, marks: [one, note] }, ...partHeads(cutLine(written, two.start))];
  }
  const line = joinLeftOut({
    ...written,
    marks: written.marks.map((mark) =>
      IN_ALL.test(mark.text) && mark.tag === 'week' ? { ...mark, tag: 'often' as const } : mark,
    ),
  });
  if (listOnlyDays(line).length > 0 && hasTag(line, 'week')) return [toRole(line, 0)];
  if (isLiftByWeek(line) || (line.role === 'work' && partByWeek(line).length > 0)) return [line];
  // "Use Monday's weights on Wednesday, too"
  if (line.marks.some(({ text }) => /^['’]s\s/.test(text))) return [line];
  const heads = line.marks.filter(isHead);
  // "Week 1: Mon A, Wed B" only plans what is done when.
  const isSchedule =
    line.role === 'rule' &&
    heads.filter(({ tag }) => tag === 'week').length < 2 &&
    line.marks.every((mark) => isHead(mark) || ['title', 'often', 'number'].includes(mark.tag));
  if (isSchedule) return [line];
  const titles = line.marks.filter(({ tag }) => tag === 'title');
  const isInTurn =
    line.role === 'week' &&
    titles.length > 1 &&
    titles.every(({ text }) => SESSION.test(text)) &&
    line.marks.every((mark) => isHead(mark) || mark.tag === 'title');
  if (isInTurn) return [{ ...line, role: 'rule' }];
  const last = line.marks.findLast((mark) => !['number', 'note', 'often', 'of'].includes(mark.tag));
  if (heads.length < 2 || last === undefined) return clause(line).map((part) => toRole(part, 0));
  // "Phase 2: squats 3x5, every day" and "Thursday: squats 3x5 except in week 4"
  const isOne =
    heads.length === 2 &&
    heads[0] === line.marks[0] &&
    ((heads[0]?.tag === 'week' && heads[1]?.tag === 'day') ||
      (heads[0]?.tag === 'day' && isExceptedWeek(line))) &&
    heads[1] === last;
  if (isOne && hasTag(line, 'exercise', 'step')) return [toRole(line, 0)];
  // "Friday (volume), weeks 1-5" above what is done
  const isDayOfWeeks =
    heads.length === 2 &&
    heads[0] === line.marks[0] &&
    heads[0]?.tag === 'day' &&
    line.marks.every((mark) => isHead(mark) || mark.tag === 'title') &&
    heads[1] === last;
  if (isDayOfWeeks) return [toRole(line, 0)];
  // "Next week 8x400 and 13 km on Sunday" changes two days, of which it names one.
  const ways = line.marks.filter(({ tag }) => tag === 'distance' || tag === 'time');
  if (
    line.role === 'rule' &&
    heads[0]?.tag === 'week' &&
    ways.length > 1 &&
    !hasTag(line, 'exercise', 'step')
  )
    return [asNote(line)];
  // "Tue 5 km, Thu 8 km", and not "5 km on Tuesday, 8 km on Thursday"
  const leads =
    !isHead(last) ||
    // "Weeks 5-7 add 5 kg, week 8 test your max on Thursday"
    (last.tag === 'day' &&
      heads[0] === line.marks[0] &&
      heads.filter(({ tag }) => tag === 'week').length > 1) ||
    // "The first week 2 sets, and all of them from the second on"
    (line.role === 'rule' &&
      hasTag(line, 'sets') &&
      heads[0] === line.marks[0] &&
      heads.every(({ tag }) => tag === 'week'));
  const areWeeksInDay = heads.filter(({ tag }) => tag === 'week').length > 1;
  const starts = [0];
  const isSameBefore = ({ start }: Mark) =>
    line.marks.some((one) => one.tag === 'same' && one.start >= (starts.at(-1) ?? 0) && one.end <= start);
  let before: Mark | undefined;
  let hasHead = false;
  for (const mark of line.marks) {
    // "Phase 2 (3 weeks): squats every day"
    if (mark.tag === 'number' || (mark.tag === 'often' && before && isHead(before))) continue;
    const isFurther = leads
      ? isHead(mark) &&
        hasHead &&
        before !== undefined &&
        (!isHead(before) ||
          (areWeeksInDay && before.tag === 'day' && mark.tag === 'week') ||
          // "Same next week, the week after add 5 kg"
          (before.tag === 'week' && mark.tag === 'week' && isSameBefore(before)))
      : !isHead(mark) && before !== undefined && isHead(before);
    if (isFurther)
      starts.push(
        line.role === 'rule' && leads ? startClause(line.text, mark.start, before?.end) : mark.start,
      );
    hasHead ||= isHead(mark);
    before = mark;
  }
  const weeks = heads.filter(({ tag }) => tag === 'week');
  // "Hip thrusts: week 1 50 kg, week 2 55 kg"
  const [lift, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
  const isLifted =
    lift !== undefined && others.length === 0 && line.marks[line.marks.indexOf(lift) + 1] === heads[0];
  // "Weeks 1-3: 8 reps on squat and bench, weeks 4-6: 5 reps"
  const isSubject = ({ tag, text, start }: Mark) =>
    (tag === 'exercise' || (tag === 'of' && !OTHERS.test(text))) && start < (starts[1] ?? 0);
  const named = leads && weeks.length > 1 ? line.marks.filter(isSubject) : [];
  // "Week 1: squats 3x5, week 2: 3x8" may tell the work of each week.
  const subjects = line.role === 'rule' || named.every(({ tag }) => tag === 'of') ? named : [];
  // "Week 1 50 kg, week 2 55 kg on the hip thrust"
  const isLast = ({ tag, start }: Mark) =>
    tag === 'exercise' && start > (weeks.at(-1)?.end ?? 0) && weeks.length === starts.length;
  const behind =
    line.role === 'rule' &&
    leads &&
    weeks.length > 1 &&
    line.marks.filter(({ tag }) => tag === 'exercise').every(isLast)
      ? line.marks.filter(isLast)
      : [];
  const counted = line.marks.flatMap(({ tag, start }) =>
    start < (starts[1] ?? 0) && COUNTED.includes(tag) ? tag : [],
  );
  return starts.map((start, index) => {
    const part = {
      ...cutLine(line, start, starts[index + 1]),
      isApart: line.isApart && (index === 0 || line.role === 'rule'),
    };
    // "Weeks 2 and 3 add a set on Tuesday, and 15 min on Sunday"
    const [week] = ['rule', 'week'].includes(line.role) && weeks.length === 1 ? weeks : [];
    // "Sunday: 10 km, last week 12 km" goes on with Sunday.
    const [head] = line.role === 'day' && weeks.length === 1 ? heads : [];
    if (head?.tag === 'day' && hasTag(part, 'week') && !hasTag(part, 'day'))
      return toRole({ ...part, marks: [...part.marks, head] }, index);
    // "Week 2 do 10 reps on the dips, week 3 12 reps"
    const isMore =
      lift !== undefined &&
      others.length === 0 &&
      lift.end <= start &&
      part.marks.length > 1 &&
      part.marks.every(({ tag }) => tag === 'week' || SETS.includes(tag)) &&
      part.marks.some(({ tag }) => tag !== 'week');
    if (lift && ((isLifted && leads) || isMore) && line.role === 'rule' && index > 0)
      return toRole(withHead(part, lift), index);
    if (behind.length > 0 && index < starts.length - 1 && !hasTag(part, 'of', 'same', 'step'))
      return toRole(withHeads(part, behind), index);
    if (
      index > 0 &&
      subjects.length > 0 &&
      hasTag(part, ...counted) &&
      !hasTag(part, 'exercise', 'of', 'same')
    )
      return toRole(withHeads(part, subjects), index);
    return toRole(week && week.start < start && !hasTag(part, 'week') ? withHead(part, week) : part, index);
  });
}

const COUNTED: readonly Tag[] = ['sets', 'reps', 'time', 'distance', 'effort'];
const ONLY_SAID = /^(?:[\s:-]+\p{L}+){3,}(?=\s*[,;.]\s*(?:(?:and|then|y|luego)\s+)*$)/iu;

/** Only its weeks, and all else in the coach's words. */
const asNote = ({ marks, ...line }: PlanLine): PlanLine => {
  const [week, ...others] = marks;
  const [start, end] = [others[0]?.start ?? 0, others.at(-1)?.end ?? 0];
  const note: Mark = { tag: 'note', start, end, text: line.text.slice(start, end) };
  return { ...line, marks: week ? [week, note] : [note] };
};

const AS_WRITTEN =
  /^\s*(?:as[ií]|like\s+this|as\s+(?:above|written|is)|igual|normal(?:es)?)[\s,.;]*(?:(?:and|y)\s+)?$/iu;

/** "20 min walk, 3 rounds of 10 squats and 8 dips, then stretch" is done in three parts. */
export function partRounds(line: PlanLine): PlanLine[] {
  const rounds = line.marks.find(({ tag }) => tag === 'rounds');
  const exercises = line.marks.filter(({ tag }) => tag === 'exercise');
  if (!rounds || !['work', 'part', 'day'].includes(line.role)) return [line];
  const before = exercises.some(({ end }) => end <= rounds.start);
  const behind = exercises.filter(({ start }) => start > rounds.start);
  const last = behind.find(
    ({ start, text }, index) =>
      index > 1 &&
      (/(?<!\p{L})(?:then|luego|despu[eé]s)(?!\p{L})/iu.test(
        line.text.slice(behind[index - 1]?.end, start),
      ) ||
        // "6 x 1 min run / 2 min walk, 5 min walk"
        behind.slice(0, index).some((one) => one.text.toLowerCase() === text.toLowerCase())),
  );
  const aim = line.marks[line.marks.indexOf(last ?? rounds) - 1];
  const isAimFirst = last && aim && aim.tag !== 'exercise' && aim.start > rounds.end;
  const end = last && (isAimFirst ? aim.start : last.start);
  const starts = [0, ...(before && behind.length > 0 ? [rounds.start] : []), ...(end ? [end] : [])];
  return starts.map((start, index) => ({
    ...cutLine(line, start, starts[index + 1]),
    ...(index > 0 && { role: 'work' as const, isApart: false }),
  }));
}

/** "Add 5 kg a week, deload in week 4" is parted at the comma. */
const startClause = (text: string, start: number, least = 0) => {
  const end = Math.max(...[', ', '; ', '. '].map((sign) => text.lastIndexOf(sign, start)));
  return end >= least ? end + 1 : start;
};

/** "If you get all your reps, add 2.5 kg next week" is one clause. */
const CONDITION = /^\W*(?:if|when|once|as\s+soon\s+as|si|cuando|en\s+cuanto)\s[^,;]*$/iu;

/** Of "3 weeks, rest 2 min, deload in week 2 (-10%)" only the last part is about a week. */
function clause(line: PlanLine): PlanLine[] {
  const [week] = line.marks.filter(({ tag }) => tag === 'week');
  if (line.role !== 'rule' || !week) return [line];
  const end = Math.max(line.text.lastIndexOf(', ', week.start), line.text.lastIndexOf('; ', week.start));
  const before = line.marks.filter((mark) => mark.end <= end).map(({ tag }) => tag);
  // "Accessories stay the same, 2 sets in week 4" is all about them.
  const isSubject = before[0] === 'of' && before.every((tag) => tag === 'of' || tag === 'same');
  const isTwo =
    end > 0 && !isSubject && before.some((tag) => tag !== 'of') && !CONDITION.test(line.text.slice(0, end));
  return isTwo ? [cutLine(line, 0, end), { ...cutLine(line, end), isApart: false }] : [line];
}

function toRole(line: PlanLine, index: number): PlanLine {
  if (['rule', 'part', 'title', 'talk'].includes(line.role)) return line;
  if (hasTag(line, 'week') || (line.role === 'week' && index === 0)) return { ...line, role: 'week' };
  return hasTag(line, 'day') ? { ...line, role: 'day' } : line;
}
