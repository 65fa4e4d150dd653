import { readDayHeader, WEEKDAY } from '../lines/planHeaders.ts';
import { OTHER_WEEK, TEST_WEEK } from '../lines/weekWords.ts';
import { type Block, type Day, daysOf } from './Block.ts';
import { toTests } from './planEntries.ts';

/** "Week 5: no Tuesday, test your max on Saturday" */
const WITHOUT_DAY = new RegExp(
  String.raw`(?<!\p{L})(?:no|skip|without|sin)\s+(?:el\s+)?(${WEEKDAY})(?!\p{L})`,
  'iu',
);

/** Gives weeks and days their exercises that only say how they differ from others, or name them. */
export function fillWeeks(blocks: readonly Block[]): Day[] {
  for (const [index, block] of blocks.entries()) {
    if (block.otherwise) block.otherwise = block.copy?.() ?? [];
    else block.days = daysOf(block);
    // "Weeks 5-6: focus on your form" asks for the same exercises.
    const said = block.title + block.notes;
    const model = blocks.slice(0, index).findLast(({ otherwise }) => !otherwise);
    if (block.days.length === 0 && !block.otherwise && model && said && !OTHER_WEEK.test(said)) {
      const days = TEST_WEEK.test(said) ? toTests(model.days) : structuredClone(model.days);
      const { weekdays = [] } = readDayHeader(WITHOUT_DAY.exec(said)?.[1] ?? '') ?? {};
      block.days = days.filter(({ weekday = 0 }) => !weekdays.includes(weekday));
    }
  }
  const all = blocks.flatMap((block) => block.days);
  // "Fri: upper A" is the upper A of Monday.
  for (const day of all) {
    const isNamed =
      day.entries.length + day.notes.length === 0 && day.type === 'Workout' && day.title.includes(' ');
    const same = isNamed && all.find(({ title, entries }) => entries.length > 0 && title === day.title);
    if (same) day.entries = structuredClone(same.entries);
  }
  return all;
}
