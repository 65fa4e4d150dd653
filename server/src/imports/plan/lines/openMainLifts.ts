/*
 * Makes room for weekly percentages on the main lifts. It acts when two or more lines give a week
 * with reps and a percent load but no exercise or day; otherwise the lines come back as they were.
 * Then withoutPointers strips marks that point elsewhere, partMainLift cuts further sets off into
 * work lines, repeatLifts puts a "same lift" rule behind each main lift, and partLeftOut turns
 * exceptions into rules. The order matters: repeatLifts passes over lifts that still carry aims,
 * so the cutting has to come first.
 */
import { cutLine, hasTag, joinLines, listTexts } from '../../marks/MarkedLine.ts';
import { AIMS, type Mark } from '../../marks/tags.ts';
import { isExceptedWeek } from '../heads.ts';
import { partHeads } from './partHeads.ts';
import type { PlanLine } from '../Told.ts';

const LEAST_WEEKS = 2;
/** "Week 1: 5x5 @ 75%" is said of each day's main lift. */
const isOfMainLifts = (line: PlanLine): boolean =>
  hasTag(line, 'week') &&
  hasTag(line, 'reps') &&
  listTexts(line, 'load').some((load) => load.includes('%')) &&
  !hasTag(line, 'exercise', 'day');

/** "Squat as per table" and "bench - main lift" */
const ELSEWHERE =
  /^\W*(?:(?:as|see|per|from|in|to|follow|ver|seg[uú]n|como)\s+)*(?:the\s+|la\s+|el\s+)?(?:table|tabla|above|below|main\s+(?:lift|sets)|(?:b[aá]sico|ejercicio)\s+principal)\W*$/iu;
/** "Press 5/3/1" */
const WAVE = /^\d\/\d\/\d$/;
const THEN = /\+|(?<!\p{L})(?:then|followed\s+by|luego|despu[eé]s)(?!\p{L})/iu;
const LISTED = /(?:[+,&]|(?<!\p{L})(?:and|y|then|luego))\s*$/iu;

const isAim = ({ tag }: Mark): boolean => tag === 'sets' || AIMS.includes(tag);

/** What stands elsewhere is open here. */
function withoutPointers(line: PlanLine): PlanLine {
  // The mark before is looked up in the unfiltered list, so a pointer goes if it stands right
  // behind an exercise.
  const marks = line.marks.filter(
    ({ tag, text }, at) =>
      !(
        line.marks[at - 1]?.tag === 'exercise' &&
        (WAVE.test(text) || (['same', 'note', 'of'].includes(tag) && ELSEWHERE.test(text)))
      ),
  );
  // "Main lifts off your maxes: squat 120, bench 90 (already the 90%)"
  if (line.role === 'rule' && hasTag(line, 'exercise') && hasTag(line, 'best'))
    return {
      ...line,
      marks: line.marks.filter(({ tag, text }) => tag !== 'of' && !(tag === 'load' && text.includes('%'))),
    };
  // A rule line that this reduces to a single mark, as "squat as per table" is to the squat, is
  // something to do and no longer a rule.
  const isWork = line.role === 'rule' && marks.length === 1 && marks.length < line.marks.length;
  return { ...line, marks, role: isWork ? 'work' : line.role };
}

/** "Mon press, then 5x10 @ 50%" has the main sets and further ones, and in "press + chins 5x8" only the chins are told. */
function partMainLift(line: PlanLine): PlanLine[] {
  const at = line.marks.findIndex(({ tag }) => tag === 'exercise');
  const [lift, next, behind] = line.marks.slice(at);
  if (!['day', 'work'].includes(line.role) || at < 0 || !lift || !next) return [line];
  const gap = line.text.slice(lift.end, next.start);
  // In "press, then 5x10" the gap ", then " makes the sets further ones; "press 5x10" has no such
  // word and stays whole.
  const isFurther = isAim(next) && THEN.test(gap);
  const isOther =
    line.role === 'day' && next.tag === 'exercise' && LISTED.test(gap) && behind && isAim(behind);
  if (!isFurther && !isOther) return [line];
  const main = cutLine(line, 0, lift.end);
  // Cutting at next.start drops the joining word. Further sets have lost the lift that stood
  // before them, so they get its name again below.
  const rest: PlanLine = { ...cutLine(line, next.start), role: 'work', isApart: false };
  return [main, isFurther ? nameAgain(rest, lift.text) : rest];
}

/** "5x10 press @ 50%" behind "overhead press" is the same lift. */
function nameAgain(line: PlanLine, name: string): PlanLine {
  const again = line.marks.find(({ tag }) => tag === 'exercise');
  const isNext = again && line.marks.slice(0, line.marks.indexOf(again)).every(isAim);
  const [one, other] = [name, again?.text ?? ''].map((text) => text.toLowerCase());
  // Behind "overhead press", "5x10 press" is the same lift and trades its own mark for the full
  // name, "5x10 squat" comes back as it is, and "5x10" alone gets the name in front.
  const isSame = isNext && one && other && (one.includes(other) || other.includes(one));
  if (isNext && !isSame) return line;
  const head: PlanLine = {
    ...line,
    text: name,
    marks: [{ tag: 'exercise', text: name, start: 0, end: name.length }],
  };
  return joinLines(head, { ...line, marks: line.marks.filter((mark) => !isSame || mark !== again) });
}

/** "No 5x10 on week 4" */
const NOT_IN_WEEK =
  /^\W*(?:no|skip|without|sin)\s+(\d+)\s*[x×]\s*(\d+)\s+(?:(?:on|in|en|la|the)\s+)*((?:week|semana)\s*\d+)\W*$/iu;

/** "40% x5, 50% x5, 60% x5 (deload, no 5x10)" */
function partLeftOut(line: PlanLine): PlanLine[] {
  const [, count = '', times = '', name = ''] = (line.role === 'talk' && NOT_IN_WEEK.exec(line.text)) || [];
  const toMark = (tag: Mark['tag'], text: string): Mark => ({ tag, text, start: 0, end: text.length });
  if (name)
    return [
      leaveOut(line, `${name}: no`, [toMark('week', name)], toMark('sets', count), toMark('reps', times)),
    ];
  const week = line.marks.find(({ tag }) => tag === 'week');
  // A "no" that the mark before it already ends on is passed over. Lines made by leaveOut have
  // such a step mark, so those coming from repeatLifts are not parted a second time.
  const at = line.marks.findIndex(
    ({ tag, start }, place) =>
      tag === 'sets' &&
      line.marks[place - 1]?.end !== line.text.slice(0, start).trimEnd().length &&
      /(?<!\p{L})(?:no|without|skip|sin)\s+$/iu.test(line.text.slice(0, start)),
  );
  const [sets, reps] = line.marks.slice(at);
  if (!week || at < 0 || !sets || reps?.tag !== 'reps') return [line];
  return [
    { ...line, marks: line.marks.filter((mark) => mark !== sets && mark !== reps) },
    leaveOut(line, `${week.text}: no`, [week], sets, reps),
  ];
}

function leaveOut(line: PlanLine, said: string, heads: readonly Mark[], sets: Mark, reps: Mark): PlanLine {
  // The positions rely on said ending in "no" and beginning with the text of its head, if it has
  // one. "week 4: no" is 10 long, so in "week 4: no 5x10" the step is at 8-10, the sets at 11-12
  // and the reps at 13-15.
  const text = `${said} ${sets.text}x${reps.text}`;
  const [start, end] = [said.length + 1, said.length + 1 + sets.text.length];
  return {
    ...line,
    role: 'rule',
    isApart: false,
    text,
    marks: [
      ...heads.map((mark) => ({ ...mark, start: 0, end: mark.text.length })),
      { tag: 'step', text: 'no', start: said.length - 2, end: said.length },
      { ...sets, start, end },
      { ...reps, start: end + 1, end: text.length },
    ],
  };
}

const SAME_LIFT =
  /(?<!\p{L})(?:same\s+(?:main\s+)?(?:lift|exercise)|mismo\s+(?:ejercicio|levantamiento))(?!\p{L})/iu;
const LEFT_OUT = /(?<!\p{L})(?:no|not|skip|without|sin|salvo|except)(?!\p{L})/iu;
const LIGHTER = /(?<!\p{L})(?:de-?load|descarga)(?!\p{L})/iu;

/** "After the main lift do the same lift 5x10 @ 50%" comes behind each of them. */
function repeatLifts(lines: readonly PlanLine[]): readonly PlanLine[] {
  const rule = lines.find(
    (line) => line.role === 'rule' && listTexts(line, 'same').some((same) => SAME_LIFT.test(same)),
  );
  const [sets, reps, load] = (['sets', 'reps', 'load'] as const).map((tag) =>
    rule?.marks.find((mark) => mark.tag === tag),
  );
  // Without both sets and reps there is nothing to repeat; a load is optional.
  if (!rule || !sets || !reps) return lines;
  const own = [sets, reps, ...(load ? [load] : [])].toSorted((one, other) => one.start - other.start);
  const left = rule.marks.filter((mark) => !own.includes(mark) && mark.tag !== 'same');
  const [skipped] = LIGHTER.exec(LEFT_OUT.test(rule.text) ? rule.text : '') ?? [];
  // "Not in week 4." may follow.
  const next = lines[lines.indexOf(rule) + 1];
  const [week] = next && next.marks.length === 1 && isExceptedWeek(next) ? next.marks : [];
  // These take the place of the rule itself, and there may be none: the week excepted right below
  // it, what else it says of an exercise, and the deload it leaves out.
  const further = [
    ...(week ? [leaveOut(rule, `${week.text}: no`, [week], sets, reps)] : []),
    ...(left.some(({ tag }) => tag === 'exercise') ? [{ ...rule, marks: left }] : []),
    ...(skipped ? [inDeload(leaveOut(rule, 'no', [], sets, reps))] : []),
  ];
  return lines.flatMap((line, index) => {
    if (line === rule) return further;
    const isLift = hasTag(line, 'exercise') && !line.marks.some(isAim) && !hasTag(line, 'best', 'step', 'of');
    const above = lines[index - 1];
    // A work line directly below a day line that names no exercise counts as the main lift; other
    // lifts qualify by a day mark in their own line.
    const isFirst = line.role === 'work' && above?.role === 'day' && !hasTag(above, 'exercise');
    if (!isLift || !(isFirst || hasTag(line, 'day'))) return line;
    return partHeads(line).flatMap((part): PlanLine[] => {
      const lift = part.marks.find(({ tag }) => tag === 'exercise');
      if (!lift) return [part];
      const again = nameAgain({ ...rule, role: 'work', isApart: false, marks: own }, lift.text);
      return [{ ...part, role: isFirst ? part.role : 'day' }, again];
    });
  });
}

/**
 * The words go behind the text, so the marks of "no 5x10" still fit.
 */
const inDeload = (line: PlanLine): PlanLine => ({ ...line, text: `${line.text} in the deload` });

/** Leaves the main lifts without sets of their own where the weeks tell them. */
export const openMainLifts = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  lines.filter(isOfMainLifts).length < LEAST_WEEKS
    ? lines
    : repeatLifts(lines.map(withoutPointers).flatMap(partMainLift)).flatMap(partLeftOut);
