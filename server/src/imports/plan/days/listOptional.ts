/*
 * Weighs the words around each day mark for "maybe" or "if you can", so the marks must come in
 * text order.
 */
import type { Mark } from '../../marks/tags.ts';
import { readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const OPTIONAL =
  /(?<!\p{L})(?:if\s+(?:you|u|there)|maybe|optional(?:ly)?|possibly|si\s+(?:puedes|quieres|te|tienes|hay)|opcional|quiz[aá]s?)(?!\p{L})/iu;

/** The days that a line leaves open. */
export function listOptional({ text }: Pick<PlanLine, 'text'>, days: readonly Mark[]): number[] {
  return days.flatMap((day, index) => {
    const before = days[index - 1];
    // Stops at punctuation: in "Monday, Thursday, maybe Saturday" the "maybe" opens Saturday and
    // not Thursday.
    const [behind = ''] = /^[^,;.]*/.exec(text.slice(day.end, days[index + 1]?.start)) ?? [];
    // A line's first day is never optional.
    const isOptional =
      before !== undefined && (OPTIONAL.test(text.slice(before.end, day.start)) || OPTIONAL.test(behind));
    return isOptional ? readWeekdays(day.text) : [];
  });
}
