import type { IsExercise } from '../sets/Reading.ts';
import { findOnlyWay } from './ways.ts';
import { writeAligned } from './writeAligned.ts';

/** Texts out of PDFs have hundreds of spaces in a row, and every pattern would look through them again and again. */
const LONG_GAP = /[ \t]{12,}/g;
const SHORT_GAP = ' '.repeat(8);
/** No word is so long, and patterns would look through it as often. */
const LONG_WORD = /(\S{400})\S+/g;

/** "10x400" of somebody who only runs or rows */
const BARE_WAY =
  /(?<![\d.,:x])(\d{1,2}\s*[x×]\s*[1-9]\d?[05]0)(?![\d.,:%]|\s*(?:x|m|k|yd|yards|s|sec|cal|reps?|w|watts)(?!\p{L}))/giu;
/** "4x50, 20 s rest" of somebody who swims */
const BARE_SWIM = /(?<![\d.,:x])(\d{1,2}\s*[x×]\s*[1-9]?\d?(?:[05]0|25|75))(?=[ \t]*(?:,|$))/gim;
function writeMetres(text: string, isExercise: IsExercise): string {
  if (text.search(BARE_WAY) < 0 && text.search(BARE_SWIM) < 0) return text;
  const way = findOnlyWay(text, isExercise);
  const bare = way?.startsWith('r') ? BARE_WAY : way === 'swimming' ? BARE_SWIM : undefined;
  return bare ? text.replaceAll(bare, '$1 m') : text;
}

const PAIRS = /(\dx\d+(?:-\d+)?,?\s+)(\d{1,3})s(?=[ \t]*$)/gim;
/** Beside "DB press 3x10 55s", which nobody rests, "Lateral raise 4x15 15s" has a weight as well. */
const writePairs = (text: string): string =>
  [...text.matchAll(PAIRS)].some(
    ([, , value]) => Number(value) > 20 && Number(value) % 10 === 5 && Number(value) % 15 > 0,
  )
    ? text.replaceAll(PAIRS, '$1@ $2s')
    : text;

/** A lap of a track */
const LAPS = /(?<![\d.])([1-9]\d?)\s+laps?(?!\p{L})/giu;
const ON_TRACK = /\b(?:track|strides|(?:200|300|400|800)\s?m)\b/i;
const writeLaps = (text: string): string =>
  ON_TRACK.test(text) && !/\b(?:pool|swim|lengths?|gym|block)\b/i.test(text)
    ? text.replaceAll(LAPS, (_laps, count: string) => `${400 * Number(count)} m`)
    : text;

/** The text with the units that its other lines tell. */
export function writeUnits(pasted: string, isExercise: IsExercise): string {
  const text = writeAligned(pasted).replaceAll(LONG_GAP, SHORT_GAP).replaceAll(LONG_WORD, '$1');
  return writePairs(writeMetres(writeLaps(text), isExercise));
}
