import { hasTag, joinLines } from '../marks/MarkedLine.ts';
import { OF_PAIRS } from './groupOfLine.ts';
import type { PlanLine } from './Told.ts';

const WITH =
  /^\W*(?:in\s+(?:an?\s+)?|en\s+)?(?:ss|super-?\s?set\p{L}*|super-?\s?series?|bi-?series?)\s*(?:with|w\/|con)(?:\s*(:?)\s*$|\s)/iu;

/** "Superset with rows 4x8" on a line of its own is done in turn with what stands above it. */
export function joinSupersets(lines: readonly PlanLine[]): PlanLine[] {
  const joined: PlanLine[] = [];
  let isOpen = false;
  for (const line of lines) {
    const before = joined.at(-1);
    const isNamed = hasTag(line, 'exercise');
    const isPartner = before?.role === 'work' && hasTag(before, 'exercise') && !line.isApart;
    const isPair: boolean = isPartner && (isOpen ? isNamed && line.role === 'work' : WITH.test(line.text));
    if (isPair && before) joined.splice(-1, 1, joinLines(before, line));
    else joined.push(line);
    // "Superset with:" above its exercise
    isOpen = isPair && !isNamed;
  }
  return joined;
}

/** "Bench 4x8 / rows 4x8" below "chest and back supersets" is one of them. */
export function markPairs(lines: readonly PlanLine[]): readonly PlanLine[] {
  if (!lines.some(({ role, text }) => role !== 'work' && role !== 'talk' && OF_PAIRS.test(text)))
    return lines;
  return lines.map((line) => {
    const [first, second, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
    if (line.role !== 'work' || !first || !second || others.length > 0 || hasTag(line, 'turn', 'or'))
      return line;
    const at = line.text.slice(first.end, second.start).search(/(?<=\s)[/+&](?=\s)/);
    if (at < 0) return line;
    const start = first.end + at;
    const turn = { tag: 'turn' as const, text: 'superset', start, end: start + 1 };
    const place = line.marks.findIndex((mark) => mark.start > start);
    return { ...line, marks: line.marks.toSpliced(place, 0, turn) };
  });
}
