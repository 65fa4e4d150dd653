/*
 * Looks for a line that counts sessions by name, finds below it where each named session begins,
 * and gives that place a day line with its number of times. The counting line then loses its
 * marks, except for a length of the plan. It is all or nothing: if one name isn't found, the lines
 * come back as they were.
 */
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { readWeekdays } from './heads.ts';
import { isCalledSo } from './isCalledSo.ts';
import type { PlanLine } from './Told.ts';

const SESSIONS = String.raw`(?:\s+(?:sessions?|workouts?|days?|sesi[oó]n(?:es)?|entrenos?|d[ií]as?))?`;
/**
 * Has two groups, the count and the name, and is used twice in COUNTED. A further group would
 * shift the four values that readCounted takes out.
 */
const ONE = String.raw`(\d)\s*x?\s+(?:(?:sesi[oó]n(?:es)?|d[ií]as?)\s+)?(?:de\s+|at\s+|en\s+)?(\p{L}{3,})${SESSIONS}`;
/** "2 strength sessions and one cardio" */
const COUNTED = new RegExp(String.raw`${ONE}(?:\s+a\s+week)?\s*(?:,|\+|&|and|plus|y)\s*${ONE}`, 'iu');
/**
 * "weeks" is matched only in the plural, so "twice a week" isn't taken for a length.
 */
const OF_LENGTH = /months?|weeks|semanas|mes(?:es)?/i;

type Counted = readonly [name: string, times: number];

/** "Upper body twice a week, lower body once" */
function readMarked({ role, marks }: PlanLine): Counted[] {
  const counted = marks.flatMap(({ tag, text }, index): Counted[] => {
    const next = marks[index + 1];
    // Only an often mark right behind a title counts: "Upper body", "twice a week" gives ["Upper
    // body", 2].
    const [times] = next?.tag === 'often' ? listNumbers(toTimes(next.text)) : [];
    return tag === 'title' && times ? [[text, times]] : [];
  });
  // A single pair isn't enough to split a plan.
  return ['title', 'rule'].includes(role) && counted.length > 1 ? counted : [];
}
const toTimes = (often: string) =>
  often.replace(/^\W*(?:once|una\s+vez)/i, '1 time').replace(/^\W*(?:twice|dos\s+veces)/i, '2 times');

function readCounted(line: PlanLine): Counted[] {
  // Without a match the name is empty, and the marks are read instead.
  const [, count, name = '', otherCount, other = ''] = COUNTED.exec(inDigits(line.text)) ?? [];
  return name && ['talk', 'rule', 'title'].includes(line.role)
    ? [
        [name, Number(count)],
        [other, Number(otherCount)],
      ]
    : readMarked(line);
}

/** Of "2 strength sessions and one cardio" each begins below its name, or where a sentence is about it: "Strength is squats ...", "For cardio go for a walk". */
export function countSessions(lines: readonly PlanLine[]): readonly PlanLine[] {
  const at = lines.findIndex((line) => readCounted(line).length > 0);
  const rule = lines[at];
  const counted = rule ? readCounted(rule) : [];
  const heads = new Map<PlanLine, readonly PlanLine[]>();
  for (const [name, times] of counted) {
    // Only lines below the counting one are searched, so it can't be found as its own session.
    const found = findSession(lines.slice(at + 1), name, times);
    if (!found) return lines;
    heads.set(found.line, found.session);
  }
  // The map is keyed by line, so two names that lead to the same line leave it too small, and
  // nothing is changed.
  if (!rule || heads.size < counted.length) return lines;
  return lines.flatMap((line) =>
    // "For the next month" stays.
    line === rule
      ? { ...line, marks: line.marks.filter(({ tag, text }) => tag === 'often' && OF_LENGTH.test(text)) }
      : (heads.get(line) ?? line),
  );
}

function findSession(lines: readonly PlanLine[], name: string, times: number) {
  // The mark takes up no room in the text: it starts and ends at the same place.
  const often = (start: number): Mark => ({ tag: 'often', text: `${times} times`, start, end: start });
  const isHead = (line: PlanLine) =>
    line.role === 'day' &&
    !listTexts(line, 'day').some((day) => readWeekdays(day).length > 0) &&
    [...listTexts(line, 'title'), ...listTexts(line, 'day')].some(
      (title) => isCalledSo(title, name) || isCalledSo(name, title),
    );
  const head = lines.find(isHead);
  const [first, ...others] = head?.marks ?? [];
  if (head && first) {
    // A head that tells how often itself keeps that, and the count from above is left out.
    const marks = hasTag(head, 'often') ? head.marks : [first, often(first.end), ...others];
    return { line: head, session: [{ ...head, marks }] };
  }
  // Bound to the start of the line, so a name that comes up later in a sentence opens no session.
  // The verb is taken along if there is one.
  const begins = new RegExp(
    String.raw`^\W*(?:(?:for|on|para|en)\s+)?(?:(?:the|la|el)\s+)?${name}(?!\p{L})(?:\W+(?:just\s+|simplemente\s+)?(?:go|do|is|are|haz|sal|es)(?!\p{L}))?`,
    'iu',
  );
  const line = lines.find((one) => ['work', 'rule'].includes(one.role) && begins.test(one.text));
  if (!line) return undefined;
  // In "For cardio go for a walk" the match is "For cardio go", 13 characters long, so only marks
  // from 13 on belong to the work.
  const end = begins.exec(line.text)?.[0].length ?? 0;
  const title: Mark = { tag: 'title', text: name, start: 0, end: name.length };
  // One sentence becomes a day line and a work line. The work keeps the whole text, so the places
  // of its marks still fit.
  const session: PlanLine[] = [
    { ...line, role: 'day', text: name, marks: [title, often(name.length)], isApart: true, isFurther: false },
    { ...line, role: 'work', marks: line.marks.filter(({ start }) => start >= end), isApart: false },
  ];
  return { line, session };
}
