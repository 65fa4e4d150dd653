/*
 * Rewrites the roles and marks of a plan's lines in a fixed chain of passes, so that lines which
 * head a day end up with the role "day". The calls nest, so the innermost run first: run days and
 * repeats, then openNamed, and openBlocks, openByTimes and openCalled last, once the others have
 * settled the roles these read. Each pass returns new lines and leaves its input as it was. A pass
 * that looks at neighbours therefore sees them as the pass before left them, never half changed.
 */
import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../../marks/tags.ts';
import { isWithinDay } from '../../../values/readOften.ts';
import { ALL_DAYS, readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';
import { openByTimes } from './openByTimes.ts';
import { nameOthers } from './nameOthers.ts';
import { openCalled } from './openCalled.ts';
import { openNamed } from './openNamed.ts';
import { openRunDays } from './openRunDays.ts';
import { partDays } from './partDays.ts';
import { isCalledSo, isRestDay } from '../../facts/readHead.ts';
import { repeatTitles } from './repeatTitles.ts';
import { repeatDays } from './repeatDays.ts';

/** The lines with the heads that they open days by. */
export const mendDays = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  openCalled(
    openByTimes(
      openBlocks(
        doNamed(
          openFirst(
            openNamed(repeatDays(lines.map(openRunDays)).flatMap(repeatTitles))
              .map(nameOthers)
              .flatMap(partDays)
              .map(partNames),
          ),
        )
          .map(joinNames)
          .map(joinExcept)
          .map(nameDays)
          .map(openWithinDay)
          .map(restUntil)
          .map(orRest),
      ),
    ),
  );

/**
 * Words that speak of a whole plan. A title holding one, such as "Push split", isn't made a day by
 * the titles of the other day lines.
 */
const OF_PLAN =
  /(?<!\p{L})(?:plan|program\p{L}*|routines?|rutinas?|cycle|ciclo|block|bloque|weeks?|semanas?|prep|prehab|rehab|split)(?!\p{L})/iu;

/** "Push" above its exercises is no plan where "pull" follows with its own, and "chest, day 23" is one of many days. */
function openFirst(lines: readonly PlanLine[]): readonly PlanLine[] {
  // Without a title this is -1, and slice(-1) then gives the last line, which the role checks
  // below turn away.
  const first = lines.findIndex(({ role }) => role === 'title');
  const [title, next] = lines.slice(first);
  // "Push: Mon and Thu" above "pull: Tue and Fri" and "push: dips 3x8"
  const isCalled = (line: PlanLine) =>
    line !== title &&
    line.role === 'day' &&
    listTexts(title ?? line, 'title').some((name) =>
      listTexts(line, 'title').some((one) => isCalledSo(one, name)),
    );
  // A title that has its own days and whose name comes back on a day line is a timetable, so it
  // becomes a rule and the later line keeps the day.
  if (title?.role === 'title' && hasTag(title, 'day') && lines.some(isCalled))
    return lines.map((line) => (line === title ? { ...line, role: 'rule' } : line));
  if (title?.role !== 'title' || next?.role !== 'work' || !hasTag(title, 'title')) return lines;
  const others = lines.filter(({ role }) => role === 'day');
  // Each other day must begin with a title and carry no day mark. The length check matters because
  // every() is true of an empty list.
  const isOne =
    others.length > 0 &&
    others.every(({ marks }) => marks[0]?.tag === 'title' && !hasTag({ marks }, 'day')) &&
    !OF_PLAN.test(title.text);
  // "Day 23" has a digit and names no weekday, so it counts days, while a plan's title with
  // "Monday" doesn't pass here.
  const isCounted = listTexts(title, 'day').some((day) => /\d/.test(day) && readWeekdays(day).length === 0);
  return isOne || isCounted ? lines.map((line) => (line === title ? { ...line, role: 'day' } : line)) : lines;
}

/**
 * Two titles side by side stay two marks; from three on, joinNames makes them one.
 */
const LEAST_NAMES = 3;

/**
 * A weekday counts only between other words, so one that begins or ends a title stays part of it.
 */
const WEEKDAY =
  /(?<=\p{L}[\s,]+(?:(?:and|y)\s+)?)(?:(?:mon|tues?|wed(?:nes)?|thu(?:rs?)?|fri|sat(?:ur)?|sun)(?:day)?s?|lun(?:es)?|mar(?:tes)?|mi[eé](?:rcoles)?|jue(?:ves)?|vie(?:rnes)?|s[aá]b(?:ado)?|dom(?:ingo)?)(?=\s+\p{L})/giu;

/** "Mon chest wed back fri legs" names three days, however they're marked, and no plan. */
function partNames(line: PlanLine): PlanLine {
  if (!hasTag(line, 'day') || !hasTag(line, 'title')) return line;
  const marks = line.marks.flatMap((mark): Mark[] => {
    if (mark.tag !== 'title') return [mark];
    // The index counts from the start of the title, so the title's own start is added to get the
    // place in the line.
    const days = [...mark.text.matchAll(WEEKDAY)].map(({ 0: text, index }): Mark => {
      const start = mark.start + index;
      return { tag: 'day', text, start, end: start + text.length };
    });
    // The undefined stands for the name ahead of the first weekday. In "Mon chest wed back fri
    // legs", with the title from 4 to 27, the days are 10-13 and 19-22, and the names "chest" 4-9,
    // "back" 14-18 and "legs" 23-27.
    const names = [undefined, ...days].map((day, index): Mark => {
      const start = day ? day.end + 1 : mark.start;
      const text = line.text
        .slice(start, days[index]?.start ?? mark.end)
        .replace(/[\s,]+(?:(?:and|y)\s+)?$/u, '');
      return { tag: 'title', text, start, end: start + text.length };
    });
    // Days and names are gathered apart, so they are sorted back into the order of the text, which
    // later passes rely on when they look at neighbouring marks.
    return days.length > 0 ? [...days, ...names].toSorted((one, other) => one.start - other.start) : [mark];
  });
  // Counted after the split, so weekdays that were hidden in a title help to turn the line into a
  // rule. One day or one name leaves the role alone.
  const areDays = line.role === 'title' && marks.filter(({ tag }) => tag === 'day').length > 1;
  const areNamed = marks.filter(({ tag }) => tag === 'title').length > 1;
  return { ...line, marks, ...(areDays && areNamed && { role: 'rule' }) };
}

/** "Push, legs, rest, push, legs" and "B, A, B" tell one order. */
function joinNames(line: PlanLine): PlanLine {
  // Gathers marks into runs: a title joins the run before it when only punctuation or spaces lie
  // between. A letter or digit between, or a mark of another tag, starts a new run.
  const runs = line.marks.reduce<Mark[][]>((all, mark) => {
    const before = all.at(-1)?.at(-1);
    const goesOn =
      before?.tag === 'title' &&
      mark.tag === 'title' &&
      !/[\p{L}\d]/u.test(line.text.slice(before.end, mark.start));
    return goesOn ? [...all.slice(0, -1), [...(all.at(-1) ?? []), mark]] : [...all, [mark]];
  }, []);
  // A long enough run becomes one title that spans first to last, so "Push, legs, rest, push,
  // legs" keeps its order and its repeats in one text.
  const marks = runs.flatMap((run): Mark[] => {
    const [first, last] = [run[0], run.at(-1)];
    return first && last && run.length >= LEAST_NAMES
      ? [{ ...first, text: line.text.slice(first.start, last.end), end: last.end }]
      : run;
  });
  return { ...line, marks };
}

/**
 * Must match all that stands between the two day marks, with up to three further words after the
 * "except".
 */
const EXCEPT = /^\s*\(?(?:except|but\s+not|apart\s+from|not|menos|salvo|excepto)\s+(?:\p{L}+\s+){0,3}\(?$/iu;

/** "Every day except Sundays" is one list, however it's marked. */
function joinExcept({ text, ...line }: PlanLine): PlanLine {
  // The joined mark runs from the first day to the end of the excepted one, so "Sundays" is no
  // longer a day of its own.
  const marks = line.marks.reduce<Mark[]>((all, mark) => {
    const before = all.at(-1);
    const isOff =
      before?.tag === 'day' && mark.tag === 'day' && EXCEPT.test(text.slice(before.end, mark.start));
    return isOff
      ? [...all.slice(0, -1), { ...before, text: text.slice(before.start, mark.end), end: mark.end }]
      : [...all, mark];
  }, []);
  return { ...line, text, marks };
}

/**
 * The "am" or "pm" may be missing, so a day mark that is only "7" or "18:30" is also taken for a
 * time.
 */
const IS_CLOCK = /^\W*(?:at\s+|a\s+las\s+)?\d{1,2}(?:[:.]\d\d)?\s*(?:[ap]\.?m\.?|h)?\W*$/iu;

/** "Every other day" above exercises is when they are done, and "7 pm" opens no other day than "tomorrow". */
function nameDays(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const isDay = ({ tag, text }: Mark) => tag === 'often' && readWeekdays(text).length > 0;
  // "Every other day, with the red band:"
  const opens =
    line.role === 'rule' &&
    line.marks.slice(0, 1).some(isDay) &&
    /:\s*$/.test(line.text) &&
    lines[index + 1]?.role === 'work';
  const isTool = ({ tag, text }: Mark) => tag === 'load' && !/\d/.test(text);
  // One mark of another kind, such as an exercise or its sets, is enough to keep the line from
  // being a head.
  const isHead =
    (opens || line.role === 'day') &&
    line.marks.some(isDay) &&
    line.marks.every((mark) => HEADS.has(mark.tag) || isTool(mark));
  // "Plus press-ups and sit-ups, 50 of each every day"
  const isDaily =
    line.role === 'rule' &&
    hasTag(line, 'exercise') &&
    hasTag(line, ...SETS) &&
    !hasTag(line, 'step', 'day', 'week');
  // "Start with 10 and add 1 every day"
  const isStep = line.role === 'rule' && hasTag(line, 'step') && !hasTag(line, 'exercise');
  // What the exercises are done with is allowed in a head but dropped from it; a load with a
  // number would have kept the line from being a head at all.
  const marks = line.marks
    .filter((mark) => !(isHead && isTool(mark)))
    .map((mark): Mark => {
      // The order of these cases matters: "add 1 every day" is first turned into a frequency, then
      // clock times into notes, and only then may a frequency become a day.
      const isOfAll = readWeekdays(mark.text).length === ALL_DAYS.length;
      if (isStep && isOfAll && mark.tag === 'day') return { ...mark, tag: 'often', text: 'every session' };
      if (mark.tag === 'day' && IS_CLOCK.test(mark.text)) return { ...mark, tag: 'note' };
      return (isHead || (isDaily && isOfAll)) && isDay(mark) ? { ...mark, tag: 'day' } : mark;
    });
  return { ...line, marks, ...(isHead && { role: 'day' }) };
}
const HEADS: ReadonlySet<Tag> = new Set(['day', 'often', 'title', 'note']);

const IN_TURN = /altern|in\s+turn|rotat/i;

/** Two lists without any heads, and "alternate these two" */
function openBlocks(lines: readonly PlanLine[]): readonly PlanLine[] {
  // Only a frequency mark in a rule line counts; an exercise called "alternating curls" sets off
  // nothing.
  const isInTurn = lines.some(
    (line) => line.role === 'rule' && listTexts(line, 'often').some((text) => IN_TURN.test(text)),
  );
  // One day or week line anywhere means that the plan has heads of its own, and none are made up.
  if (!isInTurn || lines.some(({ role }) => role === 'day' || role === 'week')) return lines;
  return lines.flatMap((line, index) => {
    // A list begins at a work line that is set apart or that doesn't follow another work line.
    const isFirst = line.role === 'work' && (line.isApart || lines[index - 1]?.role !== 'work');
    // The number comes from the set-apart work lines above: with one of them before it, a list is
    // headed "Day 2".
    const name = `Day ${lines.slice(0, index).filter(({ role, isApart }) => role === 'work' && isApart).length + 1}`;
    const head: PlanLine = {
      role: 'day',
      text: name,
      marks: [{ tag: 'day', text: name, start: 0, end: name.length }],
      depth: 0,
      isApart: true,
    };
    return isFirst ? [head, line] : line;
  });
}

/** "Monday and Thursday you do squats, rows and dips" is done where no other line says what. */
function doNamed(lines: readonly PlanLine[]): readonly PlanLine[] {
  // One line that tells an exercise outside rules and talk is enough to leave the whole plan as it
  // is.
  const isTold = lines.some(
    (line) => line.role !== 'rule' && line.role !== 'talk' && hasTag(line, 'exercise'),
  );
  const isList = (line: PlanLine) =>
    line.role === 'rule' &&
    listTexts(line, 'exercise').length > 1 &&
    listTexts(line, 'day').length === 1 &&
    line.marks.every(({ tag }) => tag === 'exercise' || tag === 'day');
  // "Bench day" and below it "5x5, 5x4 (weeks 1-2)"
  const isWork = (line: PlanLine) =>
    line.role === 'rule' && hasTag(line, 'sets') && hasTag(line, 'reps') && !hasTag(line, 'step', 'of');
  // Sets and reps in a rule become work only in a plan without any work, day or week line.
  const isAlone = !lines.some(({ role }) => role === 'work' || role === 'day' || role === 'week');
  return isTold
    ? lines
    : lines.map((line) =>
        isList(line) ? { ...line, role: 'day' } : isAlone && isWork(line) ? { ...line, role: 'work' } : line,
      );
}

/** "Morning and evening:" is told of every day, and beside each exercise below. */
function openWithinDay(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  // "Every morning", a list, "and in the evening" and another list
  const isTime = (one: PlanLine, at: number) =>
    !hasTag(one, 'exercise', 'title', ...SETS) &&
    TIME_OF_DAY.test(one.text) &&
    one.text.trim().split(/\s+/).length <= MOST_WORDS &&
    hasTag(lines[at + 1] ?? one, 'exercise');
  // A single time of day heads nothing by this path; it takes two such lines to show that the
  // lists are parted by time.
  const areTimes = lines.filter(isTime).length > 1;
  const isHead = (one: PlanLine, at: number) =>
    (areTimes && isTime(one, at)) ||
    (one.role !== 'work' && WITHIN_DAY.test(one.text) && isWithinDay(one.text));
  // The head's own words are given up here. The lines below still find them, because they read the
  // array from before this pass.
  if (isHead(line, index) && lines[index + 1]?.role === 'work')
    return { ...line, role: 'part', text: 'Every day:', marks: [] };
  // Goes up to the nearest head or the nearest line that is neither work nor its continuation, so
  // a head doesn't reach past another heading.
  const at = lines.findLastIndex(
    (one, place) => place < index && (isHead(one, place) || (one.role !== 'work' && one.role !== 'more')),
  );
  const above = lines[at];
  if (line.role !== 'work' || !above || !isHead(above, at)) return line;
  const { length } = line.text;
  const text = above.text.replace(LEADS_ON, '').replace(/\W+$/, '').trim();
  // "And in the evening:" is noted as "in the evening". The mark has no width and sits at the end,
  // since these words aren't in this line's text.
  return { ...line, marks: [...line.marks, { tag: 'note', text, start: length, end: length }] };
}
const TIME_OF_DAY =
  /(?<!\p{L})(?:mornings?|afternoons?|evenings?|nights?|bed(?:time)?|lunch(?:time)?|breakfast|mañanas?|tardes?|noches?)(?!\p{L})/iu;
const MOST_WORDS = 8;
const LEADS_ON = /^\W*(?:(?:and|then|y|luego)\s+)*/iu;
/**
 * Two to eight words that end in a colon.
 */
const WITHIN_DAY = /^\W*(?:[\p{L}\d]+\s+){1,7}[\p{L}\d]+:\W*$/u;

const UNTIL = /^\s*(?:until|till|hasta)\s+(?:the\s+|el\s+)?$/iu;

/** "Week 6: nothing until Friday, then one all-out set" tells what Friday is for. */
function restUntil(line: PlanLine): PlanLine {
  // Without a day this is -1, which leaves the day undefined and the line unchanged.
  const at = line.marks.findIndex(({ tag }) => tag === 'day');
  const [rest, day] = [line.marks.slice(0, at).findLast(({ tag }) => tag !== 'note'), line.marks[at]];
  // Something to do must follow the day, or the line would tell only of the rest.
  const isTold =
    line.role === 'week' &&
    day &&
    rest?.tag === 'title' &&
    isRestDay(rest.text) &&
    UNTIL.test(line.text.slice(rest.end, day.start)) &&
    hasTag({ marks: line.marks.slice(at) }, 'step', ...SETS);
  // Everything from the rest to the day gives way to one day mark. With the marks week, "nothing",
  // "Friday" and sets, two are taken out at index 1, and "Friday" now starts where "nothing" did.
  return isTold
    ? {
        ...line,
        marks: line.marks.toSpliced(line.marks.indexOf(rest), at + 1 - line.marks.indexOf(rest), {
          ...day,
          start: rest.start,
        }),
      }
    : line;
}

/** "Sat: parkrun or rest" leaves it open. */
function orRest(line: PlanLine): PlanLine {
  const [choice, rest] = line.marks.slice(-2);
  // Only the last two marks are looked at, and an exercise must be there to choose instead.
  const isOpen =
    hasTag(line, 'exercise') && choice?.tag === 'or' && rest?.tag === 'title' && isRestDay(rest.text);
  // "or rest" becomes one note, so no title is left that would make Saturday a rest day.
  return isOpen
    ? {
        ...line,
        marks: [
          ...line.marks.slice(0, -2),
          { ...rest, tag: 'note', start: choice.start, text: line.text.slice(choice.start, rest.end) },
        ],
      }
    : line;
}

/** "After the deadlifts, both days" and "los tres días" */
export const BOTH_DAYS =
  /^\W*(?:(?:on|after|the|both|each|every|all|of|los|las|en|todos|ambos|cada|two|three|four|five|dos|tres|cuatro|cinco|[2-6])\s+)+(?:days?|d[ií]as?)\W*$/iu;
