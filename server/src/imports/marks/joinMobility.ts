import { hasTag } from './MarkedLine.ts';
import type { Mark, MarkedLine } from './tags.ts';

/** What is done at the side of runs and rides, for as long as is said. */
const BESIDE =
  /^(?:(?:some|light|easy)\s+)?(?:core|abs|mobility|yoga|pilates|strength|stretch(?:es|ing)?|foam\s+roll(?:ing|er)?|movilidad|estiramientos?|fuerza|abdominales)(?:\s+work)?$/i;
const AND = /^\s*(?:and|&|\+|\/|y)\s*(?:some\s+)?$/i;

/** "30 min core and mobility" is one thing to do. */
export function joinMobility(line: MarkedLine): MarkedLine {
  if (!hasTag(line, 'time') || hasTag(line, 'sets', 'reps')) return line;
  const joined = line.marks.reduce<Mark[]>((done, mark) => {
    const before = done.at(-1);
    const isPair =
      before &&
      [before, mark].every(({ tag }) => tag === 'exercise' || tag === 'note') &&
      [before, mark].some(({ tag }) => tag === 'exercise') &&
      BESIDE.test(before.text) &&
      BESIDE.test(mark.text) &&
      AND.test(line.text.slice(before.end, mark.start));
    if (!isPair) return [...done, mark];
    const text = line.text.slice(before.start, mark.end);
    return [...done.slice(0, -1), { tag: 'exercise', start: before.start, end: mark.end, text }];
  }, []);
  return { ...line, marks: joined };
}
