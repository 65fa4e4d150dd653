/*
 * Carries a stated frequency from one line to the steps behind it that give none. The lines are
 * read in order, as each depends on the frequency kept so far and, for an exception, on the line
 * told last.
 */
import { EACH_TIME } from '../lines/plainSteps.ts';
import { readWeekHeader } from '../lines/planHeaders.ts';
import { readStepsOfMany } from '../lines/stepsOfMany.ts';

const EACH = new RegExp(String.raw`\b${EACH_TIME}\b`, 'i');
const STAYS =
  /^(?:the\s+|el\s+|la\s+)?(\p{L}[^\d.,:]{2,40}?)\s+(?:stays?|remains?|doesn['’]t\s+(?:change|go\s+up)|se\s+quedan?|no\s+(?:suben?|cambian?))(?!\p{L})[^\d]{0,25}$/iu;

/** "Add 2.5 kg every week. Deadlift goes up 5 kg. Press stays the same." says once how often, and of which lifts. */
export function tellWhen(lines: readonly string[]): readonly string[] {
  const told: string[] = [];
  let each = '';
  for (const line of lines) {
    const [own = ''] = EACH.exec(line) ?? [];
    const [, kept] = (each && STAYS.exec(line)) || [];
    const full = each && !own && !readWeekHeader(line) ? line.replace(/[\s.!]*$/, ` ${each}.`) : line;
    const steps = each || own ? readStepsOfMany(full) : [];
    // A frequency is kept only after a line was told, so there is one to take back here.
    if (kept) told.push(`${told.pop()?.replace(/[\s.!]*$/, '')}, except ${kept}.`);
    else told.push(steps.some(({ names }) => names) ? full : line);
    // A line without steps ends the carrying, unless it is such an exception.
    if (own || (steps.length === 0 && !kept)) each = steps.length > 0 ? own : '';
  }
  return told;
}
