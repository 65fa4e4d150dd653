import { listOwned, listTaken } from './heldWeights.ts';
import { hasTag } from './MarkedLine.ts';
import type { Mark, MarkedLine, Tag } from './tags.ts';

const OF_TITLE: readonly Tag[] = ['title', 'load', 'exercise', 'note', 'reps', 'number'];
const NUMBER = /\d/;
/** Without these "the 10s" may be anything. */
const HAND_TOOLS =
  /(?<!\p{L})(?:dumbbells?|dbs?|kettlebells?|kbs?|bells?|weights|goblet|mancuernas?|pesas?|swings?)(?!\p{L})/iu;
const NAMED = /\d\s*(?:kg|kilo|lb|pound|libra)/i;

const SAYS_MORE = /\p{L}{2}.*\s\p{L}{2}/u;

const isDone = (line: MarkedLine) => hasTag(line, 'exercise') && hasTag(line, 'sets', 'reps', 'time');

/** Whether the marks of a rule tell already which weight is for what. */
const isRead = (line: MarkedLine): boolean =>
  line.role === 'rule' &&
  hasTag(line, 'load') &&
  !hasTag(line, 'rest') &&
  !(hasTag(line, 'exercise') && line.marks.at(-1)?.tag === 'load');

/** A line, which may begin a paragraph. */
type Apart = MarkedLine & { isApart?: boolean };

/** "Rest a minute, use the 8 kg for squats and rows" says two things. */
function partTaken<Line extends Apart>(line: Line, hasTools: boolean): Line[] {
  const isOfAbove = line.role === 'more' && !line.isApart;
  if (
    hasTag(line, 'week', 'day', 'sets') ||
    (line.role === 'work' && isDone(line)) ||
    isOfAbove ||
    isRead(line)
  )
    return [line];
  const taken = listTaken(line).filter(({ marks: [load] }) => hasTools || NAMED.test(load?.text ?? ''));
  const [first] = taken;
  const end = taken.at(-1)?.end;
  const known = line.marks.filter(({ tag, text }) => tag === 'load' && NUMBER.test(text));
  if (!first || end === undefined || known.length > taken.length) return [line];
  const isWithin = (mark: Mark) => mark.end > first.start && mark.start < end;
  if (line.marks.some((mark) => mark.tag === 'step' && isWithin(mark))) return [line];
  const others = line.marks.filter((mark) => !isWithin(mark));
  const rules = taken.map(({ marks }): Line => ({ ...line, role: 'rule', marks }));
  if (line.role === 'title' || others.length > 0) return [{ ...line, marks: others }, ...rules];
  // "And see how it goes" is still said to whoever trains.
  const isMore = SAYS_MORE.test(line.text.slice(end));
  return isMore ? [{ ...line, role: 'talk', marks: [] }, ...rules] : rules;
}

const ONLY_TOOL = /^(?:kettlebells?|kbs?|dumbbells?|dbs?|mancuernas?|pesas?(?:\s+rusas?)?)$/iu;

/** "Kettlebell - 16 kg - 25 minutes" above all else is what the session is called. */
function callByTool<Line extends MarkedLine>(line: Line, index: number): Line {
  const names = line.marks.filter(({ tag }) => tag === 'exercise');
  const isTitle =
    index === 0 &&
    line.role === 'work' &&
    names.length === 1 &&
    names.every(({ text }) => ONLY_TOOL.test(text)) &&
    hasTag(line, 'load') &&
    !hasTag(line, 'sets', 'reps');
  const title: Mark = { tag: 'title', text: line.text, start: 0, end: line.text.length };
  return isTitle ? { ...line, role: 'title', marks: [title] } : line;
}

/** Says as rules how heavy the dumbbells are of which a greeting, a title or a remark speaks. */
export function tellHeld<Line extends Apart>(written: readonly Line[]): Line[] {
  const hasTools = written.some(({ text }) => HAND_TOOLS.test(text));
  const lines = written.map(callByTool).flatMap((line) => partTaken(line, hasTools));
  const first = lines.findIndex(isDone);
  const heads = lines.slice(0, Math.max(0, first));
  const found = heads.flatMap((line) => listOwned(line.text).map((text) => ({ line, text })));
  const [held, ...others] = found;
  const isWeighed = lines.some(({ role, marks }) =>
    marks.some(({ tag, text }) => tag === 'load' && NUMBER.test(text) && role !== 'title'),
  );
  if (!held || others.length > 0 || isWeighed) return lines;
  const { line, text } = held;
  const rule: Line = {
    ...line,
    role: 'rule',
    text,
    marks: [{ tag: 'load', text, start: 0, end: text.length }],
  };
  // "Only got the 16 kg kettlebell and a pull-up bar" in a title names no exercise.
  const isTitle = line.role === 'title' && line.marks.every(({ tag }) => OF_TITLE.includes(tag));
  const [called = ''] = /^[^(,]{3,}/.exec(line.text) ?? [line.text];
  const title: Mark = { tag: 'title', text: called.trim(), start: 0, end: called.trimEnd().length };
  const plain = isTitle ? { ...line, marks: [title] } : line;
  return lines.flatMap((one) => (one === line ? [plain, rule] : one));
}
