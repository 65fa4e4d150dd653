/*
 * Moves the rests told around a line such as "3 rounds" into that line. Each line is judged
 * against its neighbours in the original array, so dropping one never shifts what another sees.
 * Rests are sought in the three lines above and the one below.
 */
import { cleanLine } from '../lines/planLines.ts';

const TIME = String.raw`(\d+\s*(?:s|sec|seconds?|min|minutes?|segundos?|minutos?))`;
const ROUNDS = /^\d{1,2}\s+(?:rounds|rondas|vueltas)(?=\W*$)/i;
const BETWEEN = new RegExp(
  String.raw`(?:rest(?:ing)?|descansa(?:ndo)?)\s+(?:for\s+)?${TIME}\s+(?:between|entre)\s+(?:them|each|exercises|moves|ellos|ejercicios)`,
  'i',
);
const BEHIND = new RegExp(
  String.raw`(?:finished|completed|done|after|termin\p{L}*|tras)\s+(?:all|every|tod[oa]s)\b.*(?:rest|descansa)\s+(?:for\s+)?${TIME}`,
  'iu',
);

/** "Rest 60 s between rounds" below them */
const OF_ROUNDS = new RegExp(
  String.raw`^(?:rest|descansa)\s+(?:for\s+)?${TIME}\s+(?:between|after|entre|tras)\s+(?:(?:each|every|the|cada|las)\s+)?(?:rounds?|rondas?|vueltas?)\W*$`,
  'i',
);
const LONGEST_LINE = 200;

/** "Rest 15 s between them. After all five, rest 1 min. Do 3 rounds." tells the rests of the rounds around them. */
export function gatherRests(lines: readonly string[]): string[] {
  const read = (index: number) => cleanLine((lines[index] ?? '').slice(0, LONGEST_LINE));
  const isRounds = (index: number) => (lines[index]?.length ?? 0) < LONGEST_LINE && ROUNDS.test(read(index));
  return lines.flatMap((line, index) => {
    if (!/\d|rounds/i.test(line)) return [line];
    // The rounds line above takes this rest from its `index + 1`, so keeping it would tell it
    // twice.
    if (OF_ROUNDS.test(read(index)) && isRounds(index - 1)) return [];
    if (!isRounds(index)) return [line];
    const above = [index - 3, index - 2, index - 1].map(read);
    // The nearest line above wins.
    const find = (pattern: RegExp) => above.flatMap((one) => pattern.exec(one)?.[1] ?? []).at(-1);
    const between = find(BETWEEN);
    const behind = OF_ROUNDS.exec(read(index + 1))?.[1] ?? find(BEHIND);
    const rests = [
      between && `, ${between} rest between exercises`,
      behind && `, ${behind} rest between rounds`,
    ].filter(Boolean);
    // "Rest 15 s between them" and "After all five, rest 1 min" above "3 rounds" give "3 rounds,
    // 15 s rest between exercises, 1 min rest between rounds:".
    return [rests.length > 0 ? `${ROUNDS.exec(read(index))?.[0]}${rests.join('')}:` : line];
  });
}
