import { listTexts } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

/** Before "add one each week" on the same line: "Thursday: hills." */
export function findHead(lines: readonly PlanLine[], index: number): PlanLine | undefined {
  const start = lines.slice(0, index + 1).findLastIndex(({ isFurther }) => !isFurther);
  const head = lines[start];
  // "Monday push, Thursday pull. Add 2.5 kg a week" is said of both.
  const isOfOneDay = head?.role === 'day' && listTexts(head, 'day').length === 1;
  return start < index && isOfOneDay ? head : undefined;
}
