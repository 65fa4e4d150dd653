import { hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import type { IsExercise } from '../values/Reading.ts';
import type { PlanLine } from './Told.ts';

export const SWIM =
  /(?<!\p{L})(?:swim\p{L}*|pool|freestyle|front\s+crawl|backstroke|nadar|nataci[oó]n|piscina|crol|braza)(?!\p{L})/iu;
const STROKE =
  /(?<!\p{L})(?:kick|pull|drills?|fly|butterfly|breast\p{L}*|back(?:stroke)?|choice|im|medley|pies|palas|mariposa|espalda|braza|estilos|t[eé]cnica)(?!\p{L})/iu;
/** How long pools are, and what they are swum in. */
const LENGTH = 25;

/** In a swim "4x50 fingertip drag" and "4x25 butterfly" are parts of it, and no exercises of their own. */
export function withSwimParts(lines: readonly PlanLine[], isExercise: IsExercise): PlanLine[] {
  if (!lines.some(({ role, text }) => role !== 'talk' && SWIM.test(text))) return [...lines];
  return lines.map((line) => {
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
