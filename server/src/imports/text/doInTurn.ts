import { readDayHeader, readGroupHeader, readWeekHeader } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS, isRule, isSentence } from '../lines/planLines.ts';
import { readPauseOfRounds } from '../lines/rests.ts';

const IN_TURN =
  /\bback[\s-]to[\s-]back\b|\bone\s+after\s+(?:the\s+other|another)\b|\b(?:as|in)\s+a\s+circuit\b|\bejercicios\s+(?:todos\s+)?seguidos\b|\ben\s+circuito\b|\bun[oa]\s+(?:tras|detr[aá]s\s+de)\s+otr[oa]\b/i;
const ROUNDS = /(\d{1,2})\s*(?:rounds|circuits|times|sets|rondas|vueltas|veces|series)(?!\p{L})/iu;

/** Where "do the exercises back to back, then rest for 60 seconds" stands above all workouts, each of them is a circuit. */
export function doInTurn(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const said = clean.findIndex((line) => IN_TURN.test(line) && !readGroupHeader(line));
  const line = clean[said] ?? '';
  const [, rounds] = ROUNDS.exec(line) ?? [];
  const isWork = (one: string) =>
    HAS_SETS.test(one) && !isRule(one) && !isSentence(one) && !readWeekHeader(one);
  const first = clean.findIndex((one, index) => index !== said && isWork(one));
  if (said < 0 || said > first) return lines;
  const pause = readPauseOfRounds(line);
  const head = `${rounds ? `${rounds} rounds` : 'Circuit'}${pause ? `, rest ${pause} s between rounds` : ''}:`;
  const days = clean.map((one) => !HAS_SETS.test(one) && !readWeekHeader(one) && readDayHeader(one));
  return days.some(Boolean)
    ? lines.flatMap((one, index) => (days[index] ? [one, head] : one))
    : [...lines.slice(0, first), head, ...lines.slice(first)];
}
