/*
 * Rewrites the marks of a swim plan so that strokes, drills and starting times become notes on a
 * distance instead of exercises or rests. A plan that isSwum turns down comes back with its lines
 * as they were. Otherwise the pool length is read once from the whole text, and each line goes
 * through noteLengths, inMetres and withBare before its strokes and times are relabelled.
 */
import { withoutSums } from '../marks/compareMarks.ts';
import { hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import type { IsExercise } from '../values/Reading.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import type { PlanLine } from './Told.ts';

const SWIM =
  /(?<!\p{L})(?:swim\p{L}*|pool|freestyle|front\s+crawl|backstroke|nadar|nataci[oó]n|piscina|crol|braza)(?!\p{L})/iu;
/**
 * Words such as "pull" and "back" are said of gym work, too, so they are looked for only once
 * isSwum has held.
 */
const STROKE =
  /(?<!\p{L})(?:kick|pull|drills?|fly|butterfly|breast\p{L}*|back(?:stroke)?|choice|im|medley|pies|palas|mariposa|espalda|braza|estilos|t[eé]cnica)(?!\p{L})/iu;
/** "200 pull" and "6x25 fly", and not "100 pull-ups" */
const SET =
  /\d{2,4}\s*m?\s+(?:kick|pull|free|fly|back|breast|choice|drill|crol|braza|espalda|mariposa|pies)(?!\p{L}|[\s-]*(?:ups?|downs?|squats?|ext\p{L}*|raises?)(?!\p{L}))/iu;

/** Whether a plan swims, by its words or by two of its sets. */
export function isSwum(lines: readonly Pick<PlanLine, 'role' | 'text'>[]): boolean {
  const texts = lines.flatMap(({ role, text }) => (role === 'talk' ? [] : text));
  if (texts.some((text) => SWIM.test(text)) || texts.filter((text) => SET.test(text)).length > 1) return true;
  // "Two swims this week:" above sets of 50 and 100 metres
  const all = lines.map(({ text }) => text);
  // No line of work has a swim word here, so it can only stand in talk. That is weaker evidence:
  // one run word anywhere outweighs it, and a set such as "4 x 50" must back it up.
  return (
    all.some((text) => SWIM.test(text)) &&
    !all.some((text) => RUN.test(text)) &&
    texts.some((text) => IN_POOL.test(text))
  );
}
const RUN = /(?<!\p{L})(?:run\p{L}*|jog\p{L}*|corr\p{L}*|carrera|rodaje)(?!\p{L})/iu;
const IN_POOL = /\d\s*[x×]\s*(?:25|50|75|100|200)(?!\d)/i;

/** How long pools are, and what they are swum in. */
const LENGTH = 25;

const POOL = /(\d{2})\s*(?:m|met\p{L}+)\s+pool|piscina\s+de\s+(\d{2})/iu;
const LENGTHS = /^(\d+|\p{L}+)\s*(?:lengths?|largos?)$/iu;

/** "4 lengths" of a "25 m pool", which is none of them itself. */
function inMetres(mark: Mark, text: string, length: number): Mark[] {
  // Nobody rests for "150 easy".
  const [, easy] = (mark.tag === 'rest' && /^(\d{2,4})\s*m?(?=\s+\p{L})/u.exec(mark.text)) || [];
  // "150 easy" becomes the distance "150" and the note "easy", while "90 seconds" stays a rest, as
  // 90 is no multiple of 25.
  if (easy && Number(easy) % LENGTH === 0)
    return [
      { ...mark, tag: 'distance', text: easy, end: mark.start + easy.length },
      {
        ...mark,
        tag: 'note',
        text: mark.text.slice(easy.length).trim(),
        start: mark.start + easy.length + 1,
      },
    ];
  if (mark.tag !== 'distance') return [mark];
  // The size of the pool is dropped, or it would count as a distance swum.
  if (/^\s*(?:pool|piscina)/i.test(text.slice(mark.end))) return [];
  // "4 lengths" in a 25 m pool becomes "100 m".
  const [count] = LENGTHS.test(mark.text) ? listNumbers(inDigits(mark.text)) : [];
  return [count ? { ...mark, text: `${count * length} m` } : mark];
}

const BARE = /(?<=^\W*|[(,;+]\s*|(?:then|and|luego|y)\s+)(\d{2,4})(?=\s*m?\s+(?!pool|piscina)\p{L})/giu;

/** "400 warm up" and "3 x (200 steady, 2 x 50 fast)" */
function withBare(line: PlanLine): PlanLine {
  const ways = [...line.text.matchAll(BARE)].flatMap(({ 1: text = '', index: start }): Mark[] => {
    const end = start + text.length;
    // A number that another mark already covers, such as a time, is not marked a second time.
    const isFree = line.marks.every((mark) => mark.end <= start || mark.start >= end);
    return isFree && Number(text) % LENGTH === 0 ? [{ tag: 'distance', text, start, end }] : [];
  });
  const isWork = ['work', 'part', 'day', 'week', 'more'].includes(line.role);
  if (!isWork || ways.length === 0 || hasTag(line, 'reps')) return line;
  // Sorted by start because withSwimParts looks at the mark that follows an exercise.
  return withoutSums({ ...line, marks: [...line.marks, ...ways].toSorted((a, b) => a.start - b.start) });
}

const LENGTH_BY_LENGTH =
  /(?<=\d\s*m?\s+)(?:as|como)\s+\d{2,3}\s*m?\s+\p{L}+(?:(?:\s*[,/+&]\s*|\s+(?:and\s+|y\s+)?)\d{2,3}\s*m?\s+\p{L}+)+/iu;

/** "8 x 50 as 25 drill 25 swim" tells how each fifty is swum. */
function noteLengths(line: PlanLine): PlanLine {
  const found = LENGTH_BY_LENGTH.exec(line.text);
  if (!found || !hasTag(line, 'distance')) return line;
  const [text] = found;
  const note: Mark = { tag: 'note', text, start: found.index, end: found.index + text.length };
  // Marks inside the phrase give way to the one note. It also keeps withBare from taking the
  // second 25 of "as 25 kick, 25 swim" for a further distance.
  const others = line.marks.filter(({ start, end }) => end <= note.start || start >= note.end);
  return { ...line, marks: [...others, note].toSorted((a, b) => a.start - b.start) };
}

const START = /(?<!\p{L})(?:on|off|every|cada|sal\p{L}+(?:\s+(?:cada|en))?|@)\s*$/iu;

/** "8x100 on 2:00" begins one every two minutes, whatever is left for a rest. */
function noteStart(text: string, mark: Mark): Mark {
  // The lead word goes into the note, so "2:00" behind "on " becomes "on 2:00" and starts three
  // characters earlier. A rest without such a word stays a rest.
  const [lead = ''] = START.exec(text.slice(0, mark.start)) ?? [];
  const isTime = /^\d+(?::\d\d|\s*(?:s|secs?|mins?|["'])?)$/i.test(mark.text);
  if (mark.tag !== 'clock' && !(lead && isTime)) return mark;
  return { ...mark, tag: 'note', text: lead + mark.text, start: mark.start - lead.length };
}

/** In a swim "4x50 fingertip drag" and "4x25 butterfly" are parts of it, and no exercises of their own. */
export function withSwimParts(lines: readonly PlanLine[], isExercise: IsExercise): PlanLine[] {
  if (!isSwum(lines)) return [...lines];
  const [, pool, piscina] = POOL.exec(lines.map(({ text }) => text).join('\n')) ?? [];
  const length = Number(pool ?? piscina ?? LENGTH);
  return lines.map((told) => {
    const written = noteLengths(told);
    const line = withBare({
      ...written,
      marks: written.marks.flatMap((mark) => inMetres(mark, written.text, length)),
    });
    const isStroke = ({ tag, text }: Mark) => tag === 'exercise' && STROKE.test(text);
    const isSwum = ({ tag, text }: Mark) => tag === 'reps' && Number(text) > 0 && Number(text) % LENGTH === 0;
    // "4x50 butterfly" may have its 50 marked as repetitions; beside a stroke, a multiple of 25 is
    // read as metres, and 12 stays a count.
    const isCounted = line.marks.some(isStroke) && line.marks.some(isSwum);
    if (!hasTag(line, 'distance') && !isCounted) return line;
    const marks = line.marks.map((mark, index): Mark => {
      if (isCounted && isSwum(mark)) return { ...mark, tag: 'distance' };
      if (['clock', 'rest', 'note'].includes(mark.tag)) return noteStart(line.text, mark);
      // "1200 m easy + core 15 min"
      const isTimed = line.marks[index + 1]?.tag === 'time';
      // A stroke is always a part of the swim. Another name is one only if isExercise doesn't know
      // it and no time follows, so "core" with its 15 minutes stays an exercise.
      const isPart = isStroke(mark) || (mark.tag === 'exercise' && !isExercise(mark.text) && !isTimed);
      return isPart ? { ...mark, tag: 'note' } : mark;
    });
    return { ...line, marks };
  });
}
