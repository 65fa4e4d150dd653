/*
 * Moves the day that closes a block up to the block's head, but only when two or more blocks hold
 * a day and each of those ends in one below its exercises. If even one block differs, all lines go
 * back as they came.
 */
import { hasTag } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

const isDay = ({ role, marks }: PlanLine): boolean =>
  role === 'day' && marks.length > 0 && marks.every(({ tag }) => tag === 'day');

/** "Squat 3x5" and below it "on Monday": where days stand below what is done, they are told first. */
export function leadWithDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const parts: PlanLine[][] = [];
  for (const line of lines) {
    if (line.isApart || parts.length === 0) parts.push([]);
    parts.at(-1)?.push(line);
  }
  const isTold = (part: readonly PlanLine[]) =>
    part.length > 1 && part.slice(0, -1).every((line) => line.role === 'work' && hasTag(line, 'exercise'));
  const days = parts.filter((part) => part.some(({ role }) => role === 'day'));
  const areBelow = days.length > 1 && days.every((part) => part.slice(-1).every(isDay) && isTold(part));
  if (!areBelow) return lines;
  return parts.flatMap((part) => {
    const [first, last] = [part[0], part.at(-1)];
    if (!first || !last || !days.includes(part)) return part;
    // The day now opens the block, so isApart passes to it from the old first line. In a block of
    // two lines slice(1, -1) is empty, and neither line is told twice.
    return [{ ...last, isApart: true }, { ...first, isApart: false }, ...part.slice(1, -1)];
  });
}
