import { hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import type { IsExercise } from '../values/Reading.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import type { PlanLine } from './Told.ts';

export const SWIM =
  /(?<!\p{L})(?:swim\p{L}*|pool|freestyle|front\s+crawl|backstroke|nadar|nataci[oó]n|piscina|crol|braza)(?!\p{L})/iu;
const STROKE =
  /(?<!\p{L})(?:kick|pull|drills?|fly|butterfly|breast\p{L}*|back(?:stroke)?|choice|im|medley|pies|palas|mariposa|espalda|braza|estilos|t[eé]cnica)(?!\p{L})/iu;
/** How long pools are, and what they are swum in. */
const LENGTH = 25;

const POOL = /(\d{2})\s*(?:m|met\p{L}+)\s+pool|piscina\s+de\s+(\d{2})/iu;
const LENGTHS = /^(\d+|\p{L}+)\s*(?:lengths?|largos?)$/iu;

/** "4 lengths" of a "25 m pool", which is none of them itself. */
function inMetres(mark: Mark, text: string, length: number): Mark[] {
  if (mark.tag !== 'distance') return [mark];
  if (/^\s*(?:pool|piscina)/i.test(text.slice(mark.end))) return [];
  const [count] = LENGTHS.test(mark.text) ? listNumbers(inDigits(mark.text)) : [];
  return [count ? { ...mark, text: `${count * length} m` } : mark];
}

/** In a swim "4x50 fingertip drag" and "4x25 butterfly" are parts of it, and no exercises of their own. */
export function withSwimParts(lines: readonly PlanLine[], isExercise: IsExercise): PlanLine[] {
  if (!lines.some(({ role, text }) => role !== 'talk' && SWIM.test(text))) return [...lines];
  const length = Number(POOL.exec(lines.map(({ text }) => text).join('\n'))?.[1] ?? LENGTH);
  return lines.map((written) => {
    const line = { ...written, marks: written.marks.flatMap((mark) => inMetres(mark, written.text, length)) };
    const isStroke = ({ tag, text }: Mark) => tag === 'exercise' && STROKE.test(text);
    const isSwum = ({ tag, text }: Mark) => tag === 'reps' && Number(text) > 0 && Number(text) % LENGTH === 0;
    const isCounted = line.marks.some(isStroke) && line.marks.some(isSwum);
    if (!hasTag(line, 'distance') && !isCounted) return line;
    const marks = line.marks.map((mark): Mark => {
      if (isCounted && isSwum(mark)) return { ...mark, tag: 'distance' };
      const isPart = isStroke(mark) || (mark.tag === 'exercise' && !isExercise(mark.text));
      return isPart ? { ...mark, tag: 'note' } : mark;
    });
    return { ...line, marks };
  });
}
