import { cutLine, hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { readTimes } from '../values/readAmounts.ts';
import type { PlanLine } from './Told.ts';

const IN_TURN = /(?<!\p{L})altern(?:at\p{L}+|a[sr]?|ando)(?!\p{L})/iu;
/** "1 min run 1 min walk for 20 min" */
const IN_PAIR =
  /\d\s*\p{L}+\s+(?:run|jog|corr|trot)\p{L}*[\s,/+-]+(?:and\s+|y\s+)?\d+\s*\p{L}+\s+(?:walk|camin|and)\p{L}*\s+(?:for|durante|hasta)\s+\d/iu;
const AS_LONG = /(?<!\p{L})(?:for|durante|hasta|until)(?:\s+(?:a\s+total\s+of|un\s+total\s+de))?\s*$/iu;
const LOW = { pick: (low: number) => low };

/** "Alternate 60 s of jogging and 90 s of walking for 20 minutes" goes round eight times. */
export function takeTurns(line: PlanLine): PlanLine {
  const found = IN_TURN.exec(line.text) ?? IN_PAIR.exec(line.text);
  const start = found?.index ?? 0;
  if (!found || !['work', 'part', 'day'].includes(line.role)) return line;
  const times = line.marks.filter(({ tag, start: at }) => tag === 'time' && at > start);
  const whole = times.find((mark, index) => index > 1 && AS_LONG.test(line.text.slice(0, mark.start)));
  if (!whole) return line;
  const last = (mark: Mark) => readTimes(mark.text, LOW)[0] ?? 0;
  const round = times.slice(0, times.indexOf(whole)).reduce((sum, mark) => sum + last(mark), 0);
  const count = Math.round(last(whole) / round);
  if (count < 2) return line;
  const rounds: Mark = { tag: 'rounds', text: `${count} rounds`, start, end: start + found[0].length };
  const others = line.marks.filter((mark) => mark !== whole);
  return { ...line, marks: [...others, rounds].toSorted((a, b) => a.start - b.start) };
}

const ON_AND_OFF =
  /(\d+)\s*(?:s|secs?|seconds?|segs?)?\s*on\W+(?:and\s+)?(\d+)\s*(?:s|secs?|seconds?|segs?)?\s*(?:off|rest)(?!\p{L})/iu;

/** "5 min bike sprints, 20 s on, 40 s off" are five of them. */
export function countSprints(line: PlanLine): PlanLine {
  const found = ON_AND_OFF.exec(line.text);
  const [whole, own] = line.marks.filter(({ tag }) => tag === 'time');
  const total = readTimes(whole?.text ?? '', LOW)[0] ?? 0;
  const count = Math.round(total / (Number(found?.[1]) + Number(found?.[2])));
  if (!found || !whole || !own || whole.end > found.index || own.start < found.index || count < 2)
    return line;
  const sets: Mark = { tag: 'sets', text: String(count), start: own.start, end: own.start };
  return {
    ...line,
    marks: line.marks.flatMap((mark) => (mark === whole ? [] : mark === own ? [sets, own] : mark)),
  };
}

const OTHER_WAY =
  /(?:(?:next|following|other|second)\s+week|semana\s+siguiente|(?:siguiente|otra)\s+semana)(?=.*(?:revers|rev[eé]s|opposite|round|swap|flip|switch|contrario|(?:start|begin|empie|empez)\p{L}*\s+(?:with|con|by|por)|B\W?A\W?B))/iu;

/** Who does A and B in one week does B and A in the next. */
export const EACH_WEEK = 'alternate each week';

/** "Mon A, Wed B, Fri A, and the next week the other way round" gives none of them a day of its own. */
export function takeWeeksInTurn(line: PlanLine): PlanLine {
  const end = OTHER_WAY.exec(line.text)?.index ?? 0;
  const first = cutLine(line, 0, end);
  const isTold = first.marks.filter(({ tag }) => tag === 'day').length > 1 && hasTag(first, 'title');
  if (line.role !== 'rule' || !isTold) return line;
  return { ...first, marks: [...first.marks, { tag: 'often', text: EACH_WEEK, start: end, end }] };
}
