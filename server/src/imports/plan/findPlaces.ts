/*
 * Settles what marks on plan lines refer to by comparing the lines with one another: titles and
 * weekdays come from day lines, week ranges from week lines, and "next week" from what was counted
 * above it. Each exported step takes the whole list and returns lines with new marks, without
 * changing its input. The text of a line stays as it is, so start and end keep pointing into it.
 * Only goOnInTurn may return fewer lines than it got.
 */
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { listNumbers } from '../values/numbers.ts';
import { isCalledSo } from './isCalledSo.ts';
import type { PlanLine } from './Told.ts';

/**
 * Needs a space before the word, so "Home workout" becomes "Home" while a title that is just
 * "Workout" stays whole.
 */
const ONE = /\s+(?:ones?|circuit|workout|session)$/i;

/** "Home one: add a round in week 3" is said of the day that is called "Home". */
export function findTitles(lines: readonly PlanLine[]): readonly PlanLine[] {
  const titles = lines.flatMap((line) => (line.role === 'day' ? listTexts(line, 'title') : []));
  return lines.map((line) =>
    line.role === 'rule' && hasTag(line, 'step') && !hasTag(line, 'day')
      ? {
          ...line,
          marks: line.marks.map((mark) => {
            const name = mark.text.replace(ONE, '');
            const isKnown = mark.tag === 'title' && titles.some((title) => isCalledSo(title, name));
            // The mark keeps its start and end, so it still covers the words as written, while its
            // text becomes "Home days".
            return isKnown ? { ...mark, tag: 'of', text: `${name} days` } : mark;
          }),
        }
      : line,
  );
}

/** "Mondays gym, Fridays at home" above "Gym" and "Home" names both. */
export function findPlanned(lines: readonly PlanLine[]): readonly PlanLine[] {
  // Days that already carry a weekday are left out, because only a title without one still has to
  // be placed by such a rule.
  const titles = lines.flatMap((line) =>
    line.role === 'day' && !hasTag(line, 'day') ? listTexts(line, 'title') : [],
  );
  return lines.map((line) => {
    const { role, text, marks } = line;
    if (role !== 'rule' || !hasTag(line, 'day') || !hasTag(line, 'title') || hasTag(line, 'step'))
      return line;
    const found = titles.flatMap((title): Mark[] => {
      const start = text.toLowerCase().indexOf(title.toLowerCase());
      const end = start + title.length;
      // Two spans overlap when each starts before the other ends, so a title that is already
      // marked isn't marked twice.
      const isFree = !marks.some((mark) => mark.start < end && mark.end > start);
      // In "Mondays gym, Fridays at home" the title "Gym" spans 8 to 11, between a space and a
      // comma. A letter on either side would make it part of a longer word.
      const isWord = !/\p{L}/u.test((text[start - 1] ?? ' ') + (text[end] ?? ' '));
      return start >= 0 && isFree && isWord ? [{ tag: 'title', text: title, start, end }] : [];
    });
    // Sorted again by place, because goOnInTurn takes the index of a mark for its order in the
    // text.
    return { ...line, marks: [...marks, ...found].toSorted((one, other) => one.start - other.start) };
  });
}

/** "Weeks 3-4: session 1 25 min" names a day that is told above. */
export function findDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const known = new Set(
    lines.flatMap(({ role, marks }) =>
      role === 'day' ? marks.flatMap(({ tag, text }) => (tag === 'day' ? text.toLowerCase() : [])) : [],
    ),
  );
  return lines.map((line) =>
    line.role === 'week' || line.role === 'rule'
      ? {
          ...line,
          marks: line.marks.map((mark) =>
            mark.tag === 'title' && known.has(mark.text.toLowerCase()) ? { ...mark, tag: 'day' } : mark,
          ),
        }
      : line,
  );
}

const TURNED =
  /(?<!\p{L})(?:al\s+rev[eé]s|(?:the\s+)?other\s+way\s+a?round|revers\p{L}*|(?:start|begin|empie[zc]\p{L}+)\s+(?:with|con|por)\s+(?:(?:the|la|el|workout|day|d[ií]a|rutina)\s+)*B)(?!\p{L})/iu;

/** "Mon A, Wed B, Fri A, and next week the other way round" goes on in turn. */
export function goOnInTurn(lines: readonly PlanLine[]): readonly PlanLine[] {
  const done: PlanLine[] = [];
  for (const line of lines) {
    const at = line.role === 'rule' ? line.marks.findIndex(({ tag }) => tag === 'week') : -1;
    const week = line.marks[at];
    // With a mark before the week, the plan stands in this same line. Otherwise it has to be the
    // line kept last.
    const planned = at > 0 ? line : done.at(-1);
    const isTurned =
      week && TURNED.test(line.text.slice(week.start)) && planned?.role === 'rule' && hasTag(planned, 'day');
    if (!isTurned) {
      done.push(line);
      continue;
    }
    // An empty span at the end of the text, since no words of the planned line say "alternate".
    const turn: Mark = {
      tag: 'often',
      text: 'alternate',
      start: planned.text.length,
      end: planned.text.length,
    };
    // The planned line is taken out to be added again with its new mark, and the line that only
    // said "the other way round" is dropped. Within one line, the marks from the week on give way
    // instead.
    if (planned !== line) done.pop();
    done.push({
      ...planned,
      marks: [...planned.marks.filter(({ start }) => planned !== line || start < week.start), turn],
    });
  }
  return done;
}

/**
 * The index of a pattern is the index of the block it names, so "the second" gives 1.
 */
const PLACES = ['first|1st|primer', 'second|2nd|segund', 'third|3rd|tercer', 'fourth|4th|cuart'].map(
  (words) => new RegExp(`^\\W*(?:the\\s+|el\\s+|la\\s+)?(?:${words})`, 'i'),
);
const BLOCK = /(?<!\p{L})(?:block|phase|month|bloque|fase|mes)(?!\p{L})/iu;

/** "Rest 60 s in the first block, 90 s in the second" below "weeks 1-4" and "weeks 5-8" */
export function findBlocks(lines: readonly PlanLine[]): readonly PlanLine[] {
  const blocks = lines.flatMap(({ role, marks }) =>
    role === 'week'
      ? marks.flatMap(({ tag, text }) => (tag === 'week' && /\d\s*[-–]\s*\d/.test(text) ? text : []))
      : [],
  );
  // With a range told twice, or fewer than two, counting "first" and "second" would not lead to
  // one certain block.
  if (new Set(blocks).size !== blocks.length || blocks.length < 2) return lines;
  // "The second" becomes "weeks 5-8" here. A mark without such a word finds index -1, hence no
  // block, and keeps its own text.
  return lines.map((line) =>
    line.role === 'rule' && BLOCK.test(line.text)
      ? {
          ...line,
          marks: line.marks.map((mark) => ({
            ...mark,
            text:
              (mark.tag === 'week' && blocks[PLACES.findIndex((words) => words.test(mark.text))]) ||
              mark.text,
          })),
        }
      : line,
  );
}

const NEXT =
  /^\W*(?:(?:the|la)\s+)?(?:(?:next|following)\s+week|week\s+after(?:\s+that)?(?:\s+just)?|(?:pr[oó]xima\s+)?semana(?:\s+(?:que\s+viene|siguiente))?)\W*$/iu;
/**
 * NEXT also fits a bare "semana", so a word that points ahead is asked for as well.
 */
const AHEAD = /next|after|following|viene|siguiente|pr[oó]xima/i;

/** Below a week that is told, "next week" is the one behind it. */
export function countNext(lines: readonly PlanLine[]): readonly PlanLine[] {
  // The highest week told so far, where 0 means none. It is carried from line to line and mark to
  // mark, so both have to be visited in order.
  let last = 0;
  return lines.map((line) => {
    // "This week: 50 kg"
    const isThis = line.role === 'week' && !line.marks.some(({ tag }) => tag === 'week');
    if (line.role === 'work' || line.role === 'day' || isThis) last ||= 1;
    const marks = line.marks.map((mark): Mark => {
      if (mark.tag !== 'week') return mark;
      if (last > 0 && NEXT.test(mark.text) && AHEAD.test(mark.text))
        return { ...mark, text: `week ${(last += 1)}` };
      // Never goes down, so after weeks 1 and 4 "next week" is week 5, and another one after it
      // week 6.
      last = Math.max(last, ...listNumbers(mark.text));
      return mark;
    });
    return { ...line, marks };
  });
}
