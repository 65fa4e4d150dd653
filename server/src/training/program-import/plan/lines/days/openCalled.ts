import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

const toName = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^\p{L}\d]+/gu, ' ')
    .trim()
    // "Wednesday the balance stuff"
    .replace(/\s(?:stuff|session|exercises|one)$/, '');
const isName = ({ tag }: Mark) => tag === 'title' || tag === 'exercise' || tag === 'turn';

const isAhead = ([first, second]: readonly Mark[]): boolean =>
  first?.tag === 'title' && second?.tag === 'day';

/** What a line is headed by: "Arms" of "Arms: curls 3x8", and "long run" that stands alone. */
function findHeading({ text, marks: [first, next], isApart }: PlanLine): Mark | undefined {
  // "Circuit:" below a blank line may be what Fridays are called by.
  if (
    !first ||
    !(isName(first) || (isApart && first.tag === 'turn')) ||
    /\p{L}/u.test(text.slice(0, first.start))
  )
    return undefined;
  const behind = text.slice(first.end);
  // "Bench: 3x8" tells its sets.
  if (next) return first.tag !== 'exercise' && /^\s*:/.test(behind) ? first : undefined;
  return /\p{L}|\d/u.test(behind) ? undefined : first;
}

/** "Tue intervals, Sun long run" names days, and "long run" below them tells what is done in it. */
export function openCalled(lines: readonly PlanLine[]): readonly PlanLine[] {
  const called = lines.flatMap(({ marks }) =>
    marks
      // "Upper Mon and Thu, lower Tue and Fri, core after upper" names days behind what is done on them.
      .filter((mark, index) => isName(mark) && marks[index - 1]?.tag === 'day' && !isAhead(marks))
      .map(({ text }) => toName(text)),
  );
  const headings = lines.flatMap((line) => {
    const name = line.marks[0]?.tag === 'day' ? undefined : findHeading(line);
    return name && called.includes(toName(name.text)) ? toName(name.text) : [];
  });
  if (headings.length === 0) return lines;
  const asTitle = (mark: Mark): Mark =>
    (isName(mark) || mark.tag === 'turn') && headings.includes(toName(mark.text))
      ? { ...mark, tag: 'title' }
      : mark;
  return lines.map((line) => {
    const isHead = line.marks[0]?.tag !== 'day' && headings.includes(toName(findHeading(line)?.text ?? ''));
    if (isHead)
      return { ...line, role: 'day', marks: line.marks.map((mark, index) => (index ? mark : asTitle(mark))) };
    // "Tue 5 miles, Sun long run": who is named alone behind a day calls it.
    const marks = line.marks.map((mark, index, all) => {
      const next = all[index + 1];
      return all[index - 1]?.tag === 'day' && (!next || next.tag === 'day') ? asTitle(mark) : mark;
    });
    return { ...line, marks };
  });
}
