import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Role, Tag } from '../marks/tags.ts';
import { listNumbers } from '../values/numbers.ts';
import type { Fact, PlanLine } from './Fact.ts';
import { type Now, tell } from './Now.ts';
import type { Context } from './readEntries.ts';
import { tellByWeek, tellDay, tellWeek } from './tellHeads.ts';
import { tellOften, tellRule } from './tellRule.ts';
import { SETS, tellMore, tellPart, tellWork } from './tellWork.ts';

/** Reads what each line tells, and where it holds: heads open weeks, days and parts, and all else stands below them. */
export function readFacts(lines: readonly PlanLine[], context: Context): Pick<Now, 'facts' | 'titles'> {
  const now: Now = {
    context,
    facts: [],
    titles: [],
    next: [],
    areWeeksInDays: areWeeksInDays(lines),
    lastWeek: 0,
    pairs: new Map(),
    last: [],
  };
  for (const [index, line] of countUp(lines).entries()) {
    now.next = lines.slice(index + 1);
    READERS[line.role](now, line);
  }
  startWithFirst(now.facts);
  return now;
}

/** "3 weeks out", "2 weeks out" and "race week" count down. */
function countUp(lines: readonly PlanLine[]): readonly PlanLine[] {
  const weeks = lines.flatMap(({ role, marks }) => (role === 'week' ? marks.filter(({ tag }) => tag === 'week') : []));
  const numbers = weeks.flatMap(({ text }) => listNumbers(text).slice(0, 1));
  const isDown = numbers.length > 1 && numbers.every((number, index) => index === 0 || number < (numbers[index - 1] ?? 0));
  if (!isDown) return lines;
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark) => (weeks.includes(mark) ? { ...mark, text: `week ${weeks.indexOf(mark) + 1}` } : mark)),
  }));
}

/** Who pastes no more than "phase 2, weeks 5-8" begins with it. */
function startWithFirst(facts: readonly Fact[]) {
  const isWhole = facts.some(({ is, weeks }) => !weeks && (is === 'work' || is === 'day'));
  const first = Math.min(...facts.flatMap(({ weeks }) => weeks?.(1) ?? []));
  if (isWhole || first <= 1 || !Number.isFinite(first)) return;
  for (const fact of facts) {
    const { weeks } = fact;
    if (weeks) fact.weeks = (length) => weeks(length + first - 1).map((week) => week - first + 1);
  }
}

/** What a line does decides how it is read. */
const READERS: Readonly<Record<Role, (now: Now, line: PlanLine) => void>> = {
  title: tellTitle,
  week: tellWeek,
  day: tellDay,
  part: (now, line) => {
    tellOften(now, line, {});
    tellPart(now, line);
  },
  work: tellByWeek,
  more: tellMore,
  rule: tellRule,
  talk: (now, line) => tell(now, line, {}, { is: 'note' }),
};

/** "Monday, week 1, week 2, Tuesday, week 1, week 2": the weeks come again, and the days don't. */
function areWeeksInDays(lines: readonly PlanLine[]): boolean {
  const isTwice = (role: Role, tag: Tag) => {
    const said = lines
      .filter((line) => line.role === role)
      .flatMap((line) => listTexts(line, tag).map((text) => text.toLowerCase().replaceAll(/\W/g, '')));
    return new Set(said).size < said.length;
  };
  return isTwice('week', 'week') && !isTwice('day', 'day');
}

function tellTitle(now: Now, line: PlanLine) {
  const [first] = line.marks.filter(({ tag }) => tag === 'title');
  // "4-week beginner plan"
  const length = line.marks.find(({ tag, end }) => tag === 'often' && !line.text.slice(end, first?.start).trim());
  if (first) now.titles.push(line.text.slice(length?.start ?? first.start, first.end));
  tellOften(now, line, {});
  if (hasTag(line, 'exercise') && hasTag(line, ...SETS)) tellWork(now, line);
}
