/*
 * Reads a number without a unit as a distance, once some line of the plan names a typical run.
 * Each line then takes one of two paths: a number with a manner becomes a distance and a note, and
 * a number with "up" before sets becomes a warm-up, with the session and perhaps a cool-down
 * behind it. Lines that fit neither come back unchanged.
 */
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';
import { MOVES } from './writeOutChoices.ts';
import { toWords, type Word, writeWords } from './writeWords.ts';

const OF_RUNS =
  /(?<!\p{L})(?:marat[oó]n|marathon|race\s+pace|mp|strides?|long\s+run|10k|5k|rodajes?|tiradas?|running|correr)(?!\p{L})/iu;
const HOW = String.raw`easy|long|steady|slow|recovery|moderate|tempo|relaxed|w\/|with|@|suaves?|larg[oa]s?|tranquil\p{L}*|con`;
/** "12 w/ 6 @ MP" and "17 long", and not "45 easy", which are minutes */
const BARE = new RegExp(
  String.raw`^[\s:,–-]*(1?\d(?:[.,]\d)?)\s+((?:${HOW})(?!\p{L}|\s*(?:min|sec|reps?)(?!\p{L})).*)$`,
  'iu',
);
const MEASURED = /^[\s:,–-]*\d+(?:[.,]\d+)?\s*(?:km?|mi(?:les?|n\p{L}*)?|m|h(?:ours?)?)(?!\p{L})|\d\s*min/iu;
/** "2 up, 6 x 1000 m, 1 down" */
const UP = /^[\s:,–-]*(\d(?:[.,]\d)?)\s*(?:up|w\/?u)(?!\p{L})[\s,+]*/iu;
/**
 * The lookbehind keeps "12 down" from being read as 2.
 */
const DOWN = /[\s,+]*(?<!\d)(\d(?:[.,]\d)?)\s*(?:down|c\/?d)(?!\p{L})\W*$/iu;

/** In a plan of runs "5 easy" is so many miles or kilometres. */
export const runBare = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  lines.some(({ text }) => OF_RUNS.test(text)) ? lines.map(writeBare) : lines;

function writeBare(line: PlanLine): PlanLine {
  const day = line.marks.findLast(({ tag, text }) => tag === 'day' && readWeekdays(text).length > 0);
  // A line that names no exercise passes too, as every holds for an empty list.
  const isRun = listTexts(line, 'exercise').every((name) => MOVES.test(name));
  if (line.role !== 'day' || !day || !isRun || hasTag(line, 'load', 'rounds', 'step')) return line;
  const heads = line.marks.filter(({ end }) => end <= day.end);
  const said = line.text.slice(day.end);
  const [, way = '', more = ''] = BARE.exec(said) ?? [];
  if (way && !MEASURED.test(said))
    return writeWords(line, heads, [['distance', way], ' ', ['note', more.replace(/[\s.]+$/, '')]]);
  const [up = '', warmUp] = UP.exec(said) ?? [];
  const [down = '', coolDown] = DOWN.exec(said) ?? [];
  if (!warmUp || !hasTag(line, 'sets')) return line;
  const [from, to] = [day.end + up.length, line.text.length - down.length];
  // Marks now count from the start of the session and are cut off where the cool-down begins. In
  // "Tue 2 up, 6 x 1000 m, 1 down" from is 10 and to is 20, so a mark over "1000 m" goes from
  // 14–20 to 4–10.
  const marks = line.marks.flatMap((mark): Mark[] => {
    const end = Math.min(mark.end, to);
    return mark.start >= from && mark.start < to
      ? [{ ...mark, start: mark.start - from, end: end - from, text: line.text.slice(mark.start, end) }]
      : [];
  });
  const end: Word[] = coolDown ? [', ', ['distance', coolDown], ' ', ['note', 'cool-down']] : [];
  const session = toWords({ text: line.text.slice(from, to), marks });
  return writeWords(line, heads, [['distance', warmUp], ' ', ['kind', 'warm-up'], ', ', ...session, ...end]);
}
