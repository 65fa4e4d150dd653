import { hasTag, joinLines, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import type { PlanLine } from '../Told.ts';

const SWIM =
  /(?<!\p{L})(?:swim\p{L}*|pool|freestyle|front\s+crawl|backstroke|nadar|nataci[oó]n|piscina|crol|braza)(?!\p{L})/iu;
const STROKE =
  /(?<!\p{L})(?:kick|pull|drills?|fly|butterfly|breast\p{L}*|back(?:stroke)?|free(?:style)?|(?:front\s+)?crawl|choice|im|medley|crol|pies|palas|mariposa|espalda|braza|estilos|t[eé]cnica)(?!\p{L})/iu;
/** "200 pull" and "6x25 fly", and not "100 pull-ups" */
const SET =
  /\d{2,4}\s*m?\s+(?:kick|pull|free|fly|back|breast|choice|drill|crol|braza|espalda|mariposa|pies)(?!\p{L}|[\s-]*(?:ups?|downs?|squats?|ext\p{L}*|raises?)(?!\p{L}))/iu;

/** Whether a plan swims, by its words or by two of its sets. */
export function isSwum(lines: readonly Pick<PlanLine, 'role' | 'text'>[]): boolean {
  const texts = lines.flatMap(({ role, text }) => (role === 'talk' ? [] : text));
  return texts.some((text) => SWIM.test(text)) || texts.filter((text) => SET.test(text)).length > 1;
}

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
export function withSwimParts(written: readonly PlanLine[], isExercise: IsExercise): PlanLine[] {
  if (!isSwum(written)) return [...written];
  const lines = joinOdds(written);
  const [, pool, piscina] = POOL.exec(lines.map(({ text }) => text).join('\n')) ?? [];
  const length = Number(pool ?? piscina ?? LENGTH);
  return lines.map((written, index) => {
    const line = { ...written, marks: written.marks.flatMap((mark) => inMetres(mark, written.text, length)) };
    const isStroke = ({ tag, text }: Mark) => tag === 'exercise' && STROKE.test(text);
    const isSwum = ({ tag, text }: Mark) => tag === 'reps' && Number(text) > 0 && Number(text) % LENGTH === 0;
    const isCounted = line.marks.some(isStroke) && line.marks.some(isSwum);
    // Between the sets of a swim "Pull" is no day.
    if (
      line.role === 'day' &&
      !hasTag(line, 'day') &&
      listTexts(line, 'title').some((title) => STROKE.test(title)) &&
      // "Pull" above rows is a day.
      ![line, ...lines.slice(index + 1, index + 2)].some(
        (one) => !hasTag(one, 'distance') && listTexts(one, 'exercise').some(isExercise),
      )
    )
      return { ...line, role: 'part' };
    if (!hasTag(line, 'distance') && !isCounted) return line;
    const marks = line.marks.map((mark): Mark => {
      // "100 fast + 50 easy"
      const isFurther =
        mark.tag === 'rest' &&
        isSwum({ ...mark, tag: 'reps' }) &&
        /^\s+\p{L}{3}/u.test(line.text.slice(mark.end));
      if ((isCounted && isSwum(mark)) || isFurther) return { ...mark, tag: 'distance' };
      // "8x100 on 2:00" begins every two minutes.
      if (mark.tag === 'clock') {
        const [said = ''] = /(?:(?:on|off)\s+)?$/iu.exec(line.text.slice(0, mark.start)) ?? [];
        return { ...mark, tag: 'note', text: `${said}${mark.text}` };
      }
      const isPart = isStroke(mark) || (mark.tag === 'exercise' && !isExercise(mark.text));
      return isPart ? { ...mark, tag: 'note', text: mark.text.replace(/[,;]$/, '') } : mark;
    });
    // "Pre set: 4x25 build" is swum as the main set is.
    const isOwnPart =
      line.role === 'part' &&
      (hasTag(line, 'sets', 'rounds') || !hasTag(line, 'title', 'turn')) &&
      // "Main 3 x (200 pull + 4x50 fast)" is swum three times.
      (hasTag(line, 'rounds') || !listTexts(line, 'title').some((title) => AROUND.test(title)));
    return isOwnPart
      ? { ...line, role: 'work', marks: marks.filter(({ tag }) => tag !== 'title') }
      : { ...line, marks };
  });
}

const AROUND = /warm|cool|main|down|calent|principal|soltar|calma/i;
const ODDS = /^\W*(?:the\s+)?(?:odds?|evens?|impares|pares)(?!\p{L})/iu;

/** "Odds steady, evens fast" below "8x100" tells how these are swum. */
function joinOdds(lines: readonly PlanLine[]): PlanLine[] {
  const joined: PlanLine[] = [];
  for (const line of lines) {
    const above = joined.at(-1);
    if (above && ODDS.test(line.text) && hasTag(above, 'distance') && !hasTag(line, 'distance', 'reps')) {
      const text = line.text.trim().replaceAll(/^\(|\)$/g, '');
      const note: Mark = { tag: 'note', text, start: 0, end: text.length };
      joined.splice(-1, 1, joinLines(above, { text, marks: [note] }));
    } else joined.push(line);
  }
  return joined;
}
