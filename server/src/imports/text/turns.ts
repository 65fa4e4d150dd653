import type { GroupHeader } from '../lines/planHeaders.ts';
import {
  readPauseBetween,
  readPauseBetweenRounds,
  readPauseForAll,
  readPauseOfRounds,
} from '../lines/rests.ts';
import { saysOnlySets } from '../sets/readSets.ts';

const SUPERSET_BEHIND =
  /[\s,-]*\(?\b(?:as an?\s+|en\s+)?super\s?(?:set(?:ted)?|serie)(?:([\s,]+[^()]*\b(?:rest|descanso)\b[^()]*))?\)?$/i;
/** "Bench 4x8 + row 4x8 (superset)" */
const PAIR = new RegExp(String.raw`\s(?:\+|and|&|y)\s.*${SUPERSET_BEHIND.source}`, 'i');

/** "Curls / pushdowns superset: 3 sets of 12" */
const ALIKE =
  /^(\D{3,40}?)\s*(?:\/|\+|&|\band\b|\by\b)\s*(\D{3,40}?)[\s,(-]+(?:super\s?set|superserie|biserie)\)?\s*[:-]?\s*(\d.*)$/i;

/** "Bench 3x10 ss w/ row 3x10" */
const WITH_NEXT =
  /[\s,]+(?:ss(?:\s+w(?:ith|\/))?|super\s?set(?:ted)?\s+(?:with|w\/)|en superserie con)\s+(\p{L}.*)$/iu;

/** "A1 squat 3x5" and "1A squat 3x5" */
const PLACE = /^([a-f](?=\d)|\d(?=[a-f][.)\s]))[\da-f][.):]?\s+/i;

/** Which superset a line belongs to, or is all of. So many stand above it that are written in one line each. */
export function readSuperset(written: string, pairs: number) {
  const [place = '', letter] = PLACE.exec(written) ?? [];
  const line = written
    .slice(place.length)
    .replace(ALIKE, '$1 $3 + $2 $3 superset')
    .replace(WITH_NEXT, (_with, next: string) => ` + ${next} superset`);
  const isPair = PAIR.test(line);
  const name = letter?.toUpperCase() ?? (isPair ? String.fromCodePoint(65 + pairs) : '');
  return {
    line: isPair ? line.replace(SUPERSET_BEHIND, '$1') : line,
    isPair,
    superset: name ? { type: 'SUPERSET' as const, name: `Superset ${name}`, rounds: 1 } : undefined,
  };
}

/** What stands below "40 s of work, 20 s of rest, 2 min between rounds" */
export const toCircuit = (name: string, line: string) => ({
  type: 'CIRCUIT' as const,
  name,
  rounds: 1,
  isAhead: true,
  pause: readPauseBetweenRounds(line),
});

const TURN = /^\W*(?:(?:min(?:ute|uto)?s?\s*\d{1,2}|odd|even|(?:im)?pares)\b|(?:\d{1,2}|[a-h])[.):]\s)/i;

const AFTERWARDS = /^\W*(?:then|after|cool|finish|rest|luego|despu[eé]s|descans)/i;

/** How often, and with which rests, the exercises below this line are done. */
export function readTurns(line: string, header: GroupHeader, below: readonly string[]) {
  const { times = 1, rounds, rest } = header;
  return {
    ...header,
    rounds: times > 1 ? countTurns(times, header, below) : rounds,
    between: readPauseBetween(line),
    pause: readPauseForAll(rest) ?? readPauseOfRounds(line),
  };
}

/** In twelve minutes, three exercises that take turns come four times, and one alone twelve times. */
function countTurns(
  times: number,
  { rest, isLong, isInTurn }: GroupHeader,
  below: readonly string[],
): number {
  if (/\d/.test(rest)) return isLong ? times : countTurnsInLine(times, rest);
  const end = below.findIndex((line) => !line.trim() || AFTERWARDS.test(line));
  const held = end < 0 ? below : below.slice(0, end);
  const others = isInTurn ? -1 : held.findIndex((line) => !TURN.test(line));
  const turns = others < 0 ? held.length : others;
  if (turns === 0) return held.length === 1 || isLong ? times : 1;
  return times % turns === 0 ? times / turns : 1;
}

const IN_MINUTES = /\bmin(?:ute|uto)?s?\.?\s*\d+\s*[:=-]|\b(?:rest|descanso)\W*$/i;
/** Somebody has to breathe before the next minute. */
const MOST_SECONDS = 50;

/** "5 pull-ups, 10 push-ups, 15 squats" are all done in each minute, and what takes longer than one is done in turn. */
function countTurnsInLine(times: number, line: string): number {
  const parts = line
    .split(/\s*,\s*(?:(?:and|then|y|luego)\s+)?|\s+(?:and|y)\s+(?=\d)/i)
    .filter((part) => part && !saysOnlySets(part));
  const seconds = parts.reduce((sum, part) => sum + guessSeconds(part), 0);
  if (!IN_MINUTES.test(line) && (parts.length < 2 || seconds <= MOST_SECONDS)) return times;
  return times % parts.length === 0 ? times / parts.length : 1;
}

function guessSeconds(part: string): number {
  const [, amount = '', isTimed] =
    /(\d+)(\s*(?:s|secs?|seconds?|segs?|segundos?|")(?!\p{L}))?/iu.exec(part) ?? [];
  if (isTimed) return Number(amount);
  return Number(amount) * (/burpee|\bcal/i.test(part) ? 3 : 1.5);
}
/** "Repeat 3 times" and "descansa un poco y repite todo 2 veces más" */
const REPEATED =
  /^(?:(?:rest|descansa)[^,\d]{0,25}(?:,|\s(?:and|then|y))\s+)?(?:repeat|do (?:it|this|all)|complete|repite|repetir)\b\D{0,40}?(\d{1,2})\s*(?:x|times|rounds|veces|rondas|vueltas)\b(\s+(?:more|m[aá]s))?/i;
/** How often the exercises above are done in all. */
export function readRepeats(line: string): number {
  const [, times = 0, more] = REPEATED.exec(line) ?? [];
  return Number(times) + Number(more !== undefined);
}
