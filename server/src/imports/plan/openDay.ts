import { AIMS } from '../marks/tags.ts';
import { hasTag, listTexts, onlyTags } from '../marks/MarkedLine.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { isRestDay, readWeekdays } from './heads.ts';
import type { PlanLine } from './Told.ts';
import { place, type Telling } from './Telling.ts';

export const toTitle = (text: string) =>
  text
    .replaceAll(/[*_#]+|\p{Extended_Pictographic}|\u{FE0F}/gu, '')
    .replaceAll(/^[\s:.,(–-]+|[\s:,(–-]+$/g, '')
    // "PPL (june)" and "usual week (repeat 4 weeks)"
    .replace(/^([^(]*)\)$/, '$1')
    .replace(/\s*\([^)]*$/, '')
    // "Marathon block of 4 weeks"
    .replace(/(?:^|\s+)(?:for|(?<!(?:sort|kind)\s+)of|over|de|en|para|durante)$/i, '');

/** "Do twice" and "2x per week" */
const readTimesAWeek = (often: string): number[] =>
  /^\W*(?:do\s+)?(?:this\s+)?(\d)\s*(?:x|times|veces)?(?:\s*(?:an?|per|each|\/|por|a\s+la)?\s*(?:we?e?k|semana))?\W*$/iu.test(
    inDigits(often),
  )
    ? listNumbers(often)
    : [];

const WEEKEND = /(?<!\p{L})(?:weekend|fin\s+de\s+semana|finde)(?!\p{L})/iu;

export function openDay(now: Telling, line: PlanLine, isOfWeek = false) {
  const names = listTexts(line, 'day');
  const isRest = listTexts(line, 'title').some(isRestDay);
  // "Weekend: long run" is done on one of its days.
  const weekdays = names.flatMap((name) =>
    WEEKEND.test(name) && !isRest ? readWeekdays(name).slice(0, 1) : readWeekdays(name),
  );
  // Below weeks that tell only sets, "day 1: press" is for all of them.
  const ofWeeks = now.told.filter((one) => one.weeks);
  if (
    !isOfWeek &&
    ofWeeks.some(({ is }) => is === 'sets') &&
    !ofWeeks.some(({ is }) => is === 'day' || is === 'entries')
  )
    now.weeks = undefined;
  const times = Math.max(0, ...listTexts(line, 'often').flatMap(readTimesAWeek));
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
    ...(times > 1 && weekdays.length === 0 && { times }),
    // "Monday: Day 1" is the first of those below.
    name: toTitle(names.filter((name) => readWeekdays(name).length === 0).join(' ')),
  };
  [now.last, now.group] = [[], undefined];
  now.told.push({ ...place(now), is: 'day' });
  if (hasTag(line, 'rest') && !hasTag(line, ...AIMS, 'exercise'))
    now.rules.lines.push({ ...onlyTags(line, 'rest', 'of'), ...place(now) });
}
