/*
 * Adds an exercise mark for a verb such as "run" that stands right before a time or distance.
 * Verbs in NAMES get the name given there and others keep the written word, while start and end
 * still cover what was written. A find joins the marks at once, so later finds see it.
 */
import type { Mark, MarkedLine } from './tags.ts';

const MOVE =
  /(?<!\p{L})(run|jog|walk|cycle|swim|corr(?:e|es|er|emos)|trot(?:a|as|ar)|camin(?:a|as|ar)|nad(?:a|as|ar)|pedale(?:a|as|ar))(?=\s+(?:(?:solo|only|unos|for|about)\s+)?\d+\s*(?:km?|m|min\p{L}*|mi\p{L}*|h|hours?|horas?)(?!\p{L}))/giu;

const NAMES: readonly (readonly [RegExp, string])[] = [
  [/^corr/i, 'correr'],
  [/^trot/i, 'trote'],
  [/^camin/i, 'caminar'],
  [/^nad/i, 'nadar'],
  [/^pedal/i, 'bici'],
  [/^cycle/i, 'bike'],
];

/** "And run 35 min" says what is done for so long, whatever stands before it. */
export function findMoves(line: MarkedLine): MarkedLine {
  const { role, text } = line;
  if (role === 'talk' || role === 'title') return line;
  let { marks } = line;
  for (const { 0: words, index: start } of text.matchAll(MOVE)) {
    const end = start + words.length;
    if (marks.some((mark) => mark.start < end && mark.end > start)) continue;
    const text = NAMES.find(([verb]) => verb.test(words))?.[1] ?? words;
    const name: Mark = { tag: 'exercise', text, start, end };
    // What follows the verb tells how long it goes on, so a rest mark there becomes a time.
    const next = marks.find((mark) => mark.start > start);
    marks = [
      ...marks.map((mark): Mark => (mark === next && mark.tag === 'rest' ? { ...mark, tag: 'time' } : mark)),
      name,
    ].toSorted((one, other) => one.start - other.start);
  }
  return { ...line, marks };
}
