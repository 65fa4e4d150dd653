import { hasTag, joinLines } from '../marks/MarkedLine.ts';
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
