/*
 * Adds a rule behind a talk line that says how often to train, so that a greeting can still set
 * the number of sessions. The talk line stays as it was, and the rule copies it with the found
 * words as its only mark. A weekly count is tried before a daily one, and one 'often' mark outside
 * the work lines stops the whole search.
 */
import { listTexts } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import type { PlanLine } from './Told.ts';

/**
 * The lookbehind refuses a digit as well as a letter, so "13 times a week" isn't heard as 3. A
 * span such as "2-3 times a week" is taken whole.
 */
const A_WEEK =
  /(?<!\p{L}|\d)(?:twice|dos\s+veces|(?:[2-7]|two|three|four|five|six|dos|tres|cuatro|cinco|seis)(?:\s*(?:-|–|to|or|a|o)\s*(?:[3-7]|three|four|five|six|tres|cuatro|cinco|seis))?\s*(?:x|times|days|sessions|workouts|runs|veces|d[ií]as|sesiones))\s+(?:an?|per|each|every|por|a\s+la)\s+(?:we?e?k|semana)(?!\p{L})/iu;
const DAILY =
  /(?:do|haz|haga)\s+(?:(?:them|these|this|it|all|los|las|esto)\s+)*(?:every\s+(?:single\s+)?day|daily|todos\s+los\s+d[ií]as|a\s+diario)|(?<!\p{L})(?:once\s+a\s+day|una\s+vez\s+al\s+d[ií]a)/iu;
/** "Are you still running 3 times a week?" */
const IS_OF_BEFORE = /\?|(?<!\p{L})(?:used\s+to|you['’]?(?:ve|re)|been|already|has\s+estado|ya)(?!\p{L})/iu;

/** "Hi Tom, keep doing these 3 times a week until I see you:" greets, and tells how often. */
export function hearOften(lines: readonly PlanLine[]): readonly PlanLine[] {
  if (lines.some((line) => line.role !== 'work' && listTexts(line, 'often').length > 0)) return lines;
  return lines.flatMap((line) => {
    const isTold = line.role === 'talk' && !IS_OF_BEFORE.test(line.text);
    const often = isTold ? (A_WEEK.exec(line.text) ?? DAILY.exec(line.text)) : null;
    if (!often) return line;
    const [text] = often;
    // In "Hi Tom, keep doing these 3 times a week" the mark runs from 25 to 39. These offsets
    // count in the full text, which the new rule therefore keeps uncut.
    const mark: Mark = { tag: 'often', text, start: often.index, end: often.index + text.length };
    return [line, { ...line, role: 'rule', isApart: false, isFurther: true, marks: [mark] }];
  });
}
