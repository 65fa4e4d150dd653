/*
 * Takes the weekdays listed in a title out of its name and marks them as days, ending the title
 * before them.
 */
import { isWithin, putMark } from './putMark.ts';
import type { Mark, MarkedLine } from './tags.ts';

const DAY = String.raw`(?:(?:mon|tues?|wed(?:nes)?|thu(?:r?s)?|fri|sat(?:ur)?|sun)(?:days?)?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)(?!\p{L})`;
/**
 * At least two joined days are needed, so "Friday gym" keeps its name.
 */
const DAYS = new RegExp(String.raw`(?<!\p{L})${DAY}(?:\s*(?:,|/|&|and|y)\s*${DAY})+`, 'iu');

/** "Gym, Tuesday and Friday" is called "Gym". */
export function cutDays(line: MarkedLine): MarkedLine {
  const found = line.role === 'title' ? DAYS.exec(line.text) : null;
  const [start, end] = [found?.index ?? 0, (found?.index ?? 0) + (found?.[0].length ?? 0)];
  const title = line.marks.find((mark) => mark.tag === 'title' && isWithin(mark, start, end));
  if (!found || !title) return line;
  const text = line.text.slice(title.start, start).replace(/[\s,:(–-]+$/u, '');
  const days: Mark = { tag: 'day', text: found[0], start, end };
  // A title that begins with the days has no text left, and the days alone are put.
  return text ? putMark(line, days, { ...title, text, end: title.start + text.length }) : putMark(line, days);
}
