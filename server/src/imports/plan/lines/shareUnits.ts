/*
 * Completes steps that leave out their unit with the last unit told in an earlier step of the same
 * line.
 */
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

const MORE =
  /^(?:(?:do|add|another|haz|sube|otr[oa]s)\s+)*(\d+(?:[.,]\d+)?)\s+(?:more|extra|m[aá]s)(?:\s+(?:again|otra\s+vez))?$/iu;
const UNIT =
  /\d\s*(?:(?:more|extra|m[aá]s)\s+)?(reps?|sets?|kgs?|kilos?|lbs?|min|secs?|s|km|m|repeticiones|series)(?!\p{L})/iu;

/** "2 more reps next week, and the week after 2 more again" counts repetitions both times. */
export function shareUnits(line: PlanLine): PlanLine {
  let unit = '';
  const marks = line.marks.map((mark): Mark => {
    if (mark.tag !== 'step') return mark;
    // "2 more reps" sets the unit to "reps"; "2 more again" has none, keeps it and becomes "2 more
    // reps". Before a first unit the step stays as written. Only the text of the mark changes,
    // while its start and end still point at the original words.
    unit = UNIT.exec(mark.text)?.[1] ?? unit;
    const [, amount] = MORE.exec(mark.text) ?? [];
    return amount && unit ? { ...mark, text: `${amount} more ${unit}` } : mark;
  });
  return { ...line, marks };
}
