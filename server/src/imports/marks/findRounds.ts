import { hasTag } from './MarkedLine.ts';
import type { MarkedLine, Tag } from './tags.ts';

const COUNT = String.raw`(?:\d{1,2}|two|three|four|five|dos|tres|cuatro|cinco)`;
/** "3 vueltas a esto", "4 rounds of this:" and "do it 3 times" */
const ROUNDS = new RegExp(
  String.raw`^\W*(?:(${COUNT}\s*(?:rounds|vueltas|rondas))(?:\s+(?:of|a|de)\s+(?:this|these|it|all|esto|estos|todo))?|(?:do|repeat|haz|repite)\s*(?:it|this|that|all|lo|todo|esto)?\s+(${COUNT}\s*(?:times|veces)))\W*$`,
  'iu',
);

const COUNTS: ReadonlySet<Tag> = new Set(['rounds', 'rest', 'of', 'load']);
/** "Have a minute's rest and go round again" */
const AGAIN =
  /(?<!\p{L})(?:go|do)\s+(?:it\s+|them\s+|that\s+)?(?:all\s+)?(?:round\s+|through\s+)?(?:it\s+)?again\W*$/iu;

const BY_CLOCK = /^(\W*)(\p{L}[\p{L}-]*(?:\s\p{L}+){0,3})\s(\d{1,3})\s((?:every|cada)\s.+)$/iu;

/** "Swings 10 every minute for 10 min" names what is done then. */
function nameByClock<Line extends MarkedLine>(line: Line): Line {
  const isClock = line.role === 'part' && line.marks.length === 1 && hasTag(line, 'clock');
  const [, sign = '', name, reps, clock] = (isClock && BY_CLOCK.exec(line.text)) || [];
  if (!name || !reps || !clock) return line;
  const [from, at] = [sign.length + name.length + 1, line.text.length - clock.length];
  return {
    ...line,
    role: 'work',
    marks: [
      { tag: 'exercise', text: name, start: sign.length, end: from - 1 },
      { tag: 'reps', text: reps, start: from, end: from + reps.length },
      { tag: 'clock', text: clock, start: at, end: line.text.length },
    ],
  };
}

/** Whatever it looks like, "do 4 rounds, resting 1 min" is done with what stands above. */
function repeatAll<Line extends MarkedLine>(line: Line): Line {
  if (line.marks.length === 0 || !line.marks.every(({ tag }) => COUNTS.has(tag))) return line;
  const found = line.role === 'part' && !hasTag(line, 'rounds') ? AGAIN.exec(line.text) : undefined;
  if (found) {
    const [text, start] = [found[0], found.index];
    return { ...line, marks: [...line.marks, { tag: 'rounds', text, start, end: start + text.length }] };
  }
  return line.role === 'work' && hasTag(line, 'rounds') ? { ...line, role: 'part' } : line;
}

/** "Home circuit x3" */
const IN_TITLE =
  /^(\W*(?:\p{L}+\s+){0,3}(?:circuit|circuito|complex|complejo))\s+([x×]\s*\d{1,2}|\d{1,2}\s*[x×])\W*$/iu;

/** "20 min: 10 swings, 5 press-ups, repeat" is done as often as the time allows. */
function inThatTime<Line extends MarkedLine>(line: Line): Line {
  const { role, text, marks } = line;
  const said = marks.filter(({ tag }) => tag !== 'day');
  const [time, next] = said;
  const count = (tag: Tag) => said.filter((mark) => mark.tag === tag).length;
  const isMost =
    ['work', 'part', 'day'].includes(role) &&
    time?.tag === 'time' &&
    /^\s*(?::|of|de)(?![\p{L}\d])/iu.test(text.slice(time.end, next?.start)) &&
    count('exercise') > 1 &&
    count('reps') === count('exercise') &&
    !said.some(({ tag }, at) => at > 0 && ['sets', 'rounds', 'time', 'clock', 'kind'].includes(tag));
  if (!isMost) return line;
  return {
    ...line,
    role: role === 'work' ? 'part' : role,
    marks: marks.map((mark) =>
      mark === time ? { ...mark, tag: 'clock' as const, text: `AMRAP ${mark.text}` } : mark,
    ),
  };
}

const ROUNDS_ONLY = new RegExp(String.raw`^\W*${COUNT}\s*(?:rounds|vueltas|rondas)\W*$`, 'iu');
const FIRST_WEEKS = /^\W*(?:(?:the|las?)\s+)?(?:first|primer\p{L}*)\s.*(?:we?e?k|semana)/iu;
/** "Two rounds for the first two weeks, then three rounds for weeks 3 and 4" */
const nameRounds = <Line extends MarkedLine>(line: Line): Line =>
  line.marks.some(({ tag, text }) => tag === 'often' && ROUNDS_ONLY.test(text))
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark.tag !== 'often'
            ? mark
            : ROUNDS_ONLY.test(mark.text)
              ? { ...mark, tag: 'rounds' as const }
              : FIRST_WEEKS.test(mark.text)
                ? { ...mark, tag: 'week' as const }
                : mark,
        ),
      }
    : line;

/** What says no more than how often all of something is done. */
export function findRounds<Line extends MarkedLine & { isFurther?: boolean }>(written: Line): Line {
  const line = nameRounds(nameByClock(repeatAll(inThatTime(written))));
  const [, title = '', count = ''] = (line.role === 'title' && IN_TITLE.exec(line.text)) || [];
  if (title) {
    const from = line.text.indexOf(count, title.length);
    return {
      ...line,
      role: 'part',
      marks: [
        { tag: 'title', text: title, start: 0, end: title.length },
        { tag: 'rounds', text: count, start: from, end: from + count.length },
      ],
    };
  }
  const [, rounds, times] = ROUNDS.exec(line.text) ?? [];
  // "Stand on one leg. Do it 3 times." is said of what the same line names.
  const said = rounds ?? (line.isFurther ? undefined : times);
  if (!said || line.marks.some(({ tag }) => tag === 'rounds' || tag === 'exercise')) return line;
  const start = line.text.indexOf(said);
  return { ...line, role: 'part', marks: [{ tag: 'rounds', text: said, start, end: start + said.length }] };
}
