import { AIMS } from '../../marks/tags.ts';
import { hasTag, listTexts, onlyTags } from '../../marks/MarkedLine.ts';
import { isRestDay, readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';
import { place, type Telling } from './Telling.ts';

export const toTitle = (text: string) =>
  text
    .replaceAll(/[*_#]+|\p{Extended_Pictographic}|\u{FE0F}/gu, '')
    .replaceAll(/^[\s:.,(–-]+|[\s:,(–-]+$/g, '')
    // "PPL (june)"
    .replace(/^([^(]*)\)$/, '$1')
    // "Lower (B)" may have lost its end.
    .replace(/\([^()]+$/, '$&)');

const DAY_WORD = String.raw`(?:mon|tue|wed|thu|fri|sat|sun|lunes|martes|mi[eé]|jueves|viernes|s[aá]b|domingo|weekend|finde|or|and|o|y)\p{L}*`;
/** "Home (weekend)" */
const IN_BRACKETS = new RegExp(String.raw`\((${DAY_WORD}(?:[\s,/&]+${DAY_WORD})*)\)`, 'iu');
const WEEKEND = /weekend|finde|fin\s+de\s+semana/iu;
/** Leaves open which day it is. */
const OPEN = new RegExp(String.raw`\s(?:or|o)\s|${WEEKEND.source}`, 'iu');
const OPTIONAL =
  /(?<!\p{L})(?:maybe|optional|opcional|if\s+(?:you|u)|si\s+(?:puedes|quieres|tienes|te\s+apetece))(?!\p{L})/iu;

/** Whether "maybe" stands where no mark holds it. */
function isOptional({ text, marks }: PlanLine): boolean {
  const place = OPTIONAL.exec(text)?.index;
  return place !== undefined && !marks.some(({ start, end }) => start <= place && place < end);
}

/** "Fri: rest or 30 min swim" is called by both. */
function nameChoice(line: PlanLine): string | undefined {
  const start = line.marks.find(({ tag }) => tag === 'title')?.start ?? 0;
  const said = line.text.slice(start).replace(/[\s.]+$/, '');
  return hasTag(line, 'or') && listTexts(line, 'title').some(isRestDay) ? toTitle(said) : undefined;
}

export function openDay(now: Telling, line: PlanLine, isOfWeek = false) {
  const named = listTexts(line, 'day');
  const [, inBrackets = ''] = IN_BRACKETS.exec(line.text) ?? [];
  const names = named.length === 0 && inBrackets ? [inBrackets] : named;
  const weekdays = names.flatMap(readWeekdays);
  // Below weeks that tell only sets, "day 1: press" is for all of them.
  const ofWeeks = now.told.filter((one) => one.weeks);
  if (
    !isOfWeek &&
    ofWeeks.some(({ is }) => is === 'sets') &&
    !ofWeeks.some(({ is }) => is === 'day' || is === 'entries')
  )
    now.weeks = undefined;
  now.day = {
    weekdays,
    title:
      nameChoice(line) ??
      toTitle(
        [
          ...listTexts(line, 'title'),
          // "Monday: Day 1"
          ...(weekdays.length > 0 ? names.filter((name) => readWeekdays(name).length === 0) : []),
          ...(hasTag(line, 'exercise', ...AIMS) ? [] : listTexts(line, 'note').map((note) => `(${note})`)),
        ].join(' '),
      ),
    // "Monday: Day 1" is the first of those below.
    name: toTitle(names.filter((name) => readWeekdays(name).length === 0 || OPEN.test(name)).join(' ')),
  };
  [now.last, now.group] = [[], undefined];
  now.told.push({ ...place(now), is: 'day' });
  // "Home (Saturday or Sunday)" and "Friday: maybe a run"
  const isChoice = names.some((name) => OPEN.test(name) && !WEEKEND.test(name)) || isOptional(line);
  if (isChoice) now.told.push({ ...place(now), is: 'note', text: line.text.trim() });
  if (hasTag(line, 'rest') && !hasTag(line, ...AIMS, 'exercise'))
    now.rules.lines.push({ ...onlyTags(line, 'rest', 'of'), ...place(now) });
}
