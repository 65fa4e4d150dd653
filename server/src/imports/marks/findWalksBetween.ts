import type { Mark, MarkedLine } from './tags.ts';

const BETWEEN =
  /(?<![\p{L}\d.,:])\d+(?:[.,]\d+)?\s*(?:mins?|minutes?|minutos?|secs?|seconds?|segs?|segundos?|s|['"’])\s+(?:(?:an?|easy|slow|brisk|of|de)\s+)*(?:walk|jog|spin|trot|camin|and[ao])\p{L}*(?=\s+(?:in\s+)?(?:between|entre)(?!\p{L}))/iu;

/** "3 x 5 min run with 3 min walk between" rests for the walks, and only the run is done three times. */
export function findWalksBetween(line: MarkedLine): MarkedLine {
  const found = ['work', 'day', 'week', 'part'].includes(line.role) ? BETWEEN.exec(line.text) : null;
  if (!found) return line;
  const [text] = found;
  const rest: Mark = { tag: 'rest', text, start: found.index, end: found.index + text.length };
  const before = line.marks.filter(({ end }) => end <= rest.start);
  const count = before.findLast(({ tag }) => tag === 'rounds' || tag === 'sets');
  return {
    ...line,
    marks: [
      ...before.map((mark): Mark =>
        mark === count && /^\d+$/.test(mark.text) ? { ...mark, tag: 'sets' } : mark,
      ),
      rest,
      ...line.marks.filter(({ start }) => start >= rest.end),
    ],
  };
}
