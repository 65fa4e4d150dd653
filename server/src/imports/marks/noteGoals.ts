/*
 * Keeps an aimed time from being read as an amount to do. noteGoals first turns rules about daily
 * steps into talk, then looks for an aim in day, week and work lines and makes its words a note,
 * so that the distance or race beside it stays the measure. Other lines come back as they were.
 */
import { hasTag } from './MarkedLine.ts';
import type { Mark, MarkedLine } from './tags.ts';

/** "Goal: under 50 min" and "sub 2:00" */
export const GOAL =
  /(?<!\p{L})(?:(?:objetivo|goal|target|aim)(?!\p{L})[^\d,;()]{0,25}|(?:sub|under|bajar\s+de|menos\s+de)[\s-]*)\d[\d:.]*(?![\d:.]|\s*(?:k|kms?|kil\p{L}*|mi|miles?|millas?)(?!\p{L}))(?:\s*(?:h(?:ours?|oras?|rs?)?|min\p{L}*)(?!\p{L})(?:\s*\d\d(?!\d))?)?/iu;
const OF_RACE = /(?<!\p{L})(?:race|parkrun|marathon|carrera|marat[oó]n|half|media|time\s+trial)(?!\p{L})/iu;

/** "And 8000 steps every day" */
const DAILY_STEPS =
  /(?<![\p{L}\d])\d[\d.,]*\s*k?\s+(?:steps|pasos)\s+(?:(?:every|each|an?|per)\s+day|daily|al\s+d[ií]a|todos\s+los\s+d[ií]as|cada\s+d[ií]a|diarios)/iu;

/** "10K race, aim for under 55 minutes" is as long as the race, and not 55 minutes. */
export function noteGoals(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  if (role === 'rule' && DAILY_STEPS.test(text) && !hasTag(line, 'exercise', 'sets'))
    return { ...line, role: 'talk', marks: [] };
  const found = ['day', 'week', 'work'].includes(role) ? GOAL.exec(text) : null;
  if (!found || !(hasTag(line, 'distance') || OF_RACE.test(text))) return line;
  const goal: Mark = { tag: 'note', text: found[0], start: found.index, end: found.index + found[0].length };
  const isBeside = (mark: Mark) => mark.end <= goal.start || mark.start >= goal.end;
  // In "10K race, aim for under 55 minutes" the aim spans 10 to 34, so a time mark on "55 minutes"
  // falls away.
  const left = marks.filter((mark) => mark.tag === 'note' || isBeside(mark));
  // A note that already overlaps the aim stands for it, and a second one would cover the same
  // words.
  const isNoted = !left.every(isBeside);
  return { ...line, marks: (isNoted ? left : [...left, goal]).toSorted((a, b) => a.start - b.start) };
}
