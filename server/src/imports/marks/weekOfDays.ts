/*
 * Finds weekdays written in a heading and gives them marks of their own. One function reads a
 * whole week with a session for each day, the other splits the days off the end of a title. Both
 * return the line they got where the pattern doesn't fit.
 */
import { WEEKDAY } from '../tables/cellWords.ts';
import type { Mark, MarkedLine } from './tags.ts';

const SESSION = String.raw`(?:push|pull|legs?|upper|lower|full(?:\s+body)?|empuje|tir[oó]n|piernas?|torso|[a-d])`;
/**
 * The days are read by group number below, 1 for the day and 2 for the session, so a capturing
 * group inside WEEKDAY would shift them.
 */
const DAY = String.raw`(${WEEKDAY})\s+(${SESSION})(?!\p{L})`;
const WEEK_OF_DAYS = new RegExp(
  String.raw`^\W*((?:week|wk|semana)\s+[a-d\d])\s*[-:–]\s*(?:${DAY}[\s,;.]*){2,}$`,
  'iu',
);

/** "Week B: Mon legs, Thu push" */
export function markWeekOfDays(line: MarkedLine): MarkedLine {
  const { text } = line;
  const [, week = ''] = WEEK_OF_DAYS.exec(text) ?? [];
  if (!week) return line;
  const mark = (tag: Mark['tag'], said: string, from: number): Mark => {
    const start = text.indexOf(said, from);
    return { tag, text: said, start, end: start + said.length };
  };
  // A repeated group keeps just its last match, hence the second pass. The session is searched
  // behind the day, or the "a" of "sat a" would be found inside "sat".
  const days = [...text.matchAll(new RegExp(DAY, 'giu'))].flatMap(({ 1: day = '', 2: title = '', index }) => [
    mark('day', day, index),
    mark('title', title, index + day.length),
  ]);
  return { ...line, role: 'week', marks: [mark('week', week, 0), ...days] };
}

/**
 * Case counts here, and it takes three to seven letters.
 */
const LETTERS = /[\s,(]+((?:[LMXJVSD]\s*[-/,y]\s*){2,6}[LMXJVSD]|M\s*[-/]\s*W\s*[-/]\s*F)[\s).:]*$/u;
const WEEKDAYS = new RegExp(
  String.raw`[\s,(:–-]+(${WEEKDAY}(?:\s*(?:[/,&+-]|and|y)\s*(?:(?:and|y)\s+)?${WEEKDAY})+)[\s).:]*$`,
  'iu',
);

/** "Home workout, M/W/F", "Rutina en casa, L-X-V" and "Full body - Mon / Wed / Fri" */
export function markLetters(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const found = role === 'title' ? (LETTERS.exec(text) ?? WEEKDAYS.exec(text)) : null;
  const [all = '', days = ''] = found ?? [];
  const [title] = marks;
  if (!found || title?.tag !== 'title' || title.start >= found.index) return line;
  // In "Home workout, M/W/F" the match starts at 12 with the comma, and the days at 14. The title
  // is cut at 12.
  const start = found.index + all.indexOf(days);
  const others = marks.flatMap((mark) => {
    if (mark.end <= start) return [mark];
    return mark.tag === 'title' && mark.start < found.index
      ? [{ ...mark, text: text.slice(mark.start, found.index), end: found.index }]
      : [];
  });
  return { ...line, marks: [...others, { tag: 'day', text: days, start, end: start + days.length }] };
}
