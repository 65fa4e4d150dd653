import { putMark } from './putMark.ts';
import type { Mark, MarkedLine } from './tags.ts';

/** "Curls ss dips" and "curls superset with dips" */
const TURN =
  /(?<!\p{L})(?:ss|s\/s|super-?\s?set(?:ted)?|superserie|bi-?serie)(?!\p{L})(?:\s+(?:with|w\/|con))?/iu;

const AT_ONCE =
  /(?<!\p{L})(?:no|without|sin)\s+(?:rest|descans(?:o|ar))\s+(?:between|entre)\s+(?:them|the\s+two|ell[oa]s|l[oa]s\s+dos)(?!\p{L})/iu;

/** "Curls 3x12 + dips 3x12 (no rest between them)" */
function findUnrested(line: MarkedLine): MarkedLine {
  const found = line.role === 'work' ? AT_ONCE.exec(line.text) : undefined;
  if (!found || line.marks.filter(({ tag }) => tag === 'exercise').length !== 2) return line;
  const [start, end] = [found.index, found.index + found[0].length];
  const others = line.marks.filter((mark) => mark.end <= start || mark.start >= end);
  const turn: Mark = { tag: 'turn', text: found[0], start, end };
  return { ...line, marks: [...others, turn].toSorted((one, other) => one.start - other.start) };
}

const SAYS_PAIRS = /(?<!\p{L})(?:super-?\s?sets?|super-?series?|bi-?series?)(?!\p{L})/iu;

/** "Bench 4x8 / rows 4x8" are done in turn where the plan speaks of supersets. */
export function findPairs<Line extends MarkedLine>(lines: readonly Line[]): Line[] {
  if (!lines.some(({ text }) => SAYS_PAIRS.test(text))) return [...lines];
  return lines.map((line) => {
    const [first, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
    const [before] = line.marks.filter(({ end }) => end <= (others[0]?.start ?? 0)).slice(-1);
    const isPair =
      line.role === 'work' &&
      first &&
      before?.tag === 'reps' &&
      others.length === 1 &&
      !line.marks.some(({ tag }) => tag === 'turn' || tag === 'or') &&
      /^\s*\/\s*$/.test(line.text.slice(before.end, others[0]?.start));
    const turn: Mark = { tag: 'turn', text: 'superset', start: before?.end ?? 0, end: before?.end ?? 0 };
    return isPair ? { ...line, ...putMark(line, turn) } : line;
  });
}

/** Two exercises that are joined by "superset" are two, whatever else was marked. */
export function findTurns(written: MarkedLine): MarkedLine {
  const line = findUnrested(written);
  const { text, marks } = line;
  const found = TURN.exec(text);
  const [start, end] = [found?.index ?? 0, (found?.index ?? 0) + (found?.[0].length ?? 0)];
  const whole = marks.find((mark) => mark.tag === 'exercise' && mark.start < start && mark.end > end);
  if (!found || !whole) return line;
  const cut = (tag: Mark['tag'], from: number, to: number): Mark => {
    const said = text.slice(from, to);
    const first = from + said.length - said.trimStart().length;
    return { tag, text: said.trim(), start: first, end: first + said.trim().length };
  };
  const parts = [
    cut('exercise', whole.start, start),
    cut('turn', start, end),
    cut('exercise', end, whole.end),
  ];
  return { ...line, marks: marks.flatMap((mark) => (mark === whole ? parts : mark)) };
}
