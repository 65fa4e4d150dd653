import { readDayHeader, readGroupHeader, readWeekHeader } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS, isRule, isSentence } from '../lines/planLines.ts';
import { readPauseOfRounds } from '../lines/rests.ts';

const IN_TURN =
  /\bback[\s-]to[\s-]back\b|\bone\s+after\s+(?:the\s+other|another)\b|\b(?:as|in)\s+a\s+circuit\b|\bejercicios\s+(?:todos\s+)?seguidos\b|\ben\s+circuito\b|\bun[oa]\s+(?:tras|detr[aá]s\s+de)\s+otr[oa]\b/i;
const ROUNDS = /(\d{1,2})\s*(?:rounds|circuits|times|sets|rondas|vueltas|veces|series)(?!\p{L})/iu;

/** "Do each move for 40 seconds, rest for 20 seconds, then go on to the next" */
const TIMED =
  /(?:each|every|cada)\s+\p{L}+\s+(?:for\s+|durante\s+)?(\d{2,3})\s*s\p{L}*[\s,]+(?:(?:then|and|with|y|luego|con)\s+)?(?:rest(?:ing)?|descansa)\s+(?:for\s+)?(\d{1,3})\s*s/iu;
/** "Repeat the circuit three times" right below */
const REPEATED =
  /^(?:repeat|complete|repite|haz)\s+(?:\D*\s)?(\d{1,2})\s*(?:times|rounds|veces|vueltas)\W*$/iu;

/** Where "do the exercises back to back, then rest for 60 seconds" stands above all workouts, each of them is a circuit. */
export function doInTurn(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const said = clean.findIndex((line) => (IN_TURN.test(line) || TIMED.test(line)) && !readGroupHeader(line));
  const line = clean[said] ?? '';
  const [, repeated] = REPEATED.exec(clean[said + 1] ?? '') ?? [];
  const [, rounds = repeated] = ROUNDS.exec(line) ?? [];
  const isWork = (one: string) =>
    HAS_SETS.test(one) && !isRule(one) && !isSentence(one) && !readWeekHeader(one);
  const first = clean.findIndex((one, index) => index !== said && isWork(one));
  const days = clean.map((one) => !HAS_SETS.test(one) && !readWeekHeader(one) && readDayHeader(one));
  const start = days.findIndex(Boolean);
  // Names that are all timed alike have no sets of their own.
  if (said < 0 || (first >= 0 ? said > first : said > start)) return lines;
  const [, work, rest] = TIMED.exec(line) ?? [];
  const pause = work ? undefined : readPauseOfRounds(line);
  const head = [
    rounds ? `${rounds} rounds` : 'Circuit',
    work && `${work} s work, ${rest} s rest`,
    pause && `rest ${pause} s between rounds`,
  ];
  const written = `${head.filter(Boolean).join(', ')}:`;
  const held = lines.map((one, index) => (repeated && index === said + 1 ? '' : one));
  return start >= 0
    ? held.flatMap((one, index) => (days[index] ? [one, written] : one))
    : [...held.slice(0, first), written, ...held.slice(first)];
}
