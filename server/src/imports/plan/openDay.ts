/*
 * Starts a new day in the shared state of the telling, from the marks of its heading. The new day
 * is set before place is called for what is told, and the last entries and the open group are
 * cleared so that nothing joins those of the day before.
 */
import { AIMS } from '../marks/tags.ts';
import { hasTag, listTexts, onlyTags } from '../marks/MarkedLine.ts';
import { readWeekdays } from './heads.ts';
import type { PlanLine } from './Told.ts';
import { place, type Telling } from './Telling.ts';

/**
 * Outer signs go first, which turns "(june)" into "june)", and the last step then drops the
 * bracket left without its partner.
 */
export const toTitle = (text: string) =>
  text
    .replaceAll(/[*_#]+|\p{Extended_Pictographic}|\u{FE0F}/gu, '')
    .replaceAll(/^[\s:.,(–-]+|[\s:,(–-]+$/g, '')
    // "PPL (june)"
    .replace(/^([^(]*)\)$/, '$1');

export function openDay(now: Telling, line: PlanLine) {
  const names = listTexts(line, 'day');
  const weekdays = names.flatMap(readWeekdays);
  // Below weeks that tell only sets, "day 1: press" is for all of them.
  const ofWeeks = now.told.filter((one) => one.weeks);
  if (ofWeeks.some(({ is }) => is === 'sets') && !ofWeeks.some(({ is }) => is === 'day' || is === 'entries'))
    now.weeks = undefined;
  // "Day 1: Push" has the name "Day 1" and the title "Push", while "Monday: Day 1" has "Day 1" as
  // both.
  now.day = {
    weekdays,
    title: toTitle(
      [
        ...listTexts(line, 'title'),
        // "Monday: Day 1"
        ...(weekdays.length > 0 ? names.filter((name) => readWeekdays(name).length === 0) : []),
        ...(hasTag(line, 'exercise', ...AIMS) ? [] : listTexts(line, 'note').map((note) => `(${note})`)),
      ].join(' '),
    ),
    // "Monday: Day 1" is the first of those below.
    name: toTitle(names.filter((name) => readWeekdays(name).length === 0).join(' ')),
  };
  [now.last, now.group] = [[], undefined];
  now.told.push({ ...place(now), is: 'day' });
  if (hasTag(line, 'rest') && !hasTag(line, ...AIMS, 'exercise'))
    now.rules.lines.push({ ...onlyTags(line, 'rest', 'of'), ...place(now) });
}
