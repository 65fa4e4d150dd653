import { WEEKDAY } from '../tables/cellWords.ts';
import { hasTag } from './MarkedLine.ts';
import { type Mark, type MarkedLine, type Tag } from './tags.ts';

const LIST = new RegExp(
  String.raw`(?<!\p{L})${WEEKDAY}(?:\s*(?:[,/&+]|and|y)\s*(?:(?:and|y|on|los?|el)\s+)*${WEEKDAY})+(?!\p{L})`,
  'iu',
);
const NO_PLAN =
  /\?|(?<!\p{L})(?:not|no|never|can['’]?t|except|instead|last|was|were|did|thanks|gracias|nunca|pasad[oa])(?!\p{L})/iu;
const OFTEN =
  /(?<!\p{L})(?:(?:once|twice|(?:(?:\d\s*[-–]\s*)?\d|two|three|four|five|six)\s*(?:x|times|days|sessions))\s+(?:an?|per|each|every)\s+week|(?:(?:\d\s*[-–]\s*)?\d|una|dos|tres|cuatro|cinco)\s+(?:veces|vez|d[ií]as|sesiones)\s+(?:por|a\s+la)\s+semana)(?!\p{L})/iu;
const OF_WEEK = /week|wk|semana/i;

/** "For homework, twice a week please (Tues and Sat would be good)" says when, if no other line does. */
export function hearTalk<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const told = lines.filter(({ role }) => role !== 'talk');
  const hasDays = told.some((line) => hasTag(line, 'day') || /^\W*d(?:ay|[ií]a)/iu.test(line.text));
  const saysOften = told.some(({ marks }) =>
    marks.some(({ tag, text }) => tag === 'often' && OF_WEEK.test(text) && !/weeks|semanas/i.test(text)),
  );
  if (hasDays && saysOften) return lines;
  const firstWork = lines.findIndex(({ role }) => role === 'work' || role === 'week');
  let isHeard = false;
  return lines.map((line, index) => {
    if (line.role !== 'talk' || isHeard || NO_PLAN.test(line.text) || firstWork < 0) return line;
    const days = hasDays ? null : LIST.exec(line.text);
    const often = saysOften || hasDays || index > firstWork ? null : OFTEN.exec(line.text);
    const found = days ?? often;
    if (!found) return line;
    isHeard = true;
    const [text] = found;
    const mark: Mark = {
      tag: days ? 'day' : 'often',
      text,
      start: found.index,
      end: found.index + text.length,
    };
    return { ...line, role: 'rule', marks: [mark] };
  });
}

const RUN_OF_DAY = new RegExp(
  String.raw`^\W*(${WEEKDAY})\s*[:–-]\s*(\d+(?:[.,]\d+)?\s*(?:km?|mi(?:les)?|mins?|minutos))(?!\p{L})[\s,]*(.*)$`,
  'iu',
);

/** "Sunday: 22k, and pick it up for the last 4" is no talk. */
export function hearRun<Line extends MarkedLine>(line: Line): Line {
  const { text } = line;
  const [all, day = '', way = '', note = ''] = (line.role === 'talk' && RUN_OF_DAY.exec(text)) || [];
  if (!all) return line;
  const mark = (tag: Tag, said: string, from: number): Mark => {
    const start = text.indexOf(said, from);
    return { tag, text: said, start, end: start + said.length };
  };
  const head = mark('day', day, 0);
  const run = mark(/min/i.test(way) ? 'time' : 'distance', way, head.end);
  return { ...line, role: 'day', marks: [head, run, ...(note ? [mark('note', note, run.end)] : [])] };
}
