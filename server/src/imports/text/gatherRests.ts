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

/** "Rest 15 s between them. After all five, rest 1 min. Do 3 rounds." tells the rests of the rounds before them. */
export const gatherRests = (lines: readonly string[]): string[] =>
  lines.map((line, index) => {
    const [rounds] = ROUNDS.exec(cleanLine(line.slice(0, 60))) ?? [];
    if (!rounds) return line;
    const above = lines.slice(Math.max(0, index - 3), index).map((one) => cleanLine(one.slice(0, 200)));
    const find = (pattern: RegExp) => above.flatMap((one) => pattern.exec(one)?.[1] ?? []).at(-1);
    const [between, behind] = [find(BETWEEN), find(BEHIND)];
    const rests = [
      between && `, ${between} rest between exercises`,
      behind && `, ${behind} rest between rounds`,
    ].filter(Boolean);
    return rests.length > 0 ? `${rounds}${rests.join('')}:` : line;
  });
