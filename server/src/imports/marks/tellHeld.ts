import { hasTag } from './MarkedLine.ts';
import type { Mark, MarkedLine, Tag } from './tags.ts';

const KILOS = String.raw`\d{1,2}(?:[.,]5)?\s*(?:kgs?|kilos?|lbs?|pounds|libras)`;
const TOOLS = String.raw`(?:dumbbells?|dbs?|kettlebells?|kbs?|(?:hand\s+)?weights|mancuernas?|pesas?(?:\s+rusas?)?)`;
/** "Your 4 kg dumbbells", "2 dumbbells 8 kg" and "las mancuernas de 5 kg" */
const HELD = new RegExp(
  String.raw`(?<![\p{L}\d.,-])(?:${KILOS}\s+${TOOLS}|${TOOLS}\s+(?:(?:of|de)\s+)?${KILOS})(?!\p{L})`,
  'giu',
);
const OF_TITLE: readonly Tag[] = ['title', 'load', 'exercise', 'note', 'reps', 'number'];
const NUMBER = /\d/;

/** Says as a rule how heavy the only dumbbells are of which a greeting or a title speaks. */
export function tellHeld<Line extends MarkedLine>(lines: readonly Line[]): Line[] {
  const first = lines.findIndex((line) => hasTag(line, 'exercise') && hasTag(line, 'sets', 'reps', 'time'));
  const heads = lines.slice(0, Math.max(0, first));
  const found = heads.flatMap((line) => [...line.text.matchAll(HELD)].map(([text]) => ({ line, text })));
  const [held, ...others] = found;
  const isWeighed = lines.some(({ role, marks }) =>
    marks.some(({ tag, text }) => tag === 'load' && NUMBER.test(text) && role !== 'title'),
  );
  if (!held || others.length > 0 || isWeighed) return [...lines];
  const { line, text } = held;
  const rule: Line = {
    ...line,
    role: 'rule',
    text,
    marks: [{ tag: 'load', text, start: 0, end: text.length }],
  };
  // "Only got the 16 kg kettlebell and a pull-up bar" in a title names no exercise.
  const isTitle = line.role === 'title' && line.marks.every(({ tag }) => OF_TITLE.includes(tag));
  const [called = ''] = /^[^(]{3,}/.exec(line.text) ?? [line.text];
  const title: Mark = { tag: 'title', text: called.trim(), start: 0, end: called.trimEnd().length };
  const plain = isTitle ? { ...line, marks: [title] } : line;
  return lines.flatMap((one) => (one === line ? [plain, rule] : one));
}
