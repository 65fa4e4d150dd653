/*
 * Corrects the marks of a line about runs, rides or swims where the words around a number give it
 * another meaning. The readings are handed out as one list, and each takes a line and returns a
 * line, so they share no state and one learns of another's work only through the role and marks it
 * is given. Some retag a mark where it stands, others lay a note over a stretch of the text with
 * putMark. The reading at the end of the list may empty the marks altogether, leaving nothing for
 * a reading placed behind it.
 */
import { hasTag } from './MarkedLine.ts';
import { isWithin, putMark, toMark } from './putMark.ts';
import type { Mark, MarkedLine } from './tags.ts';

/**
 * Anchored at both ends: "45 min" or "2h" behind a day becomes a time, while "45 min easy" stays a
 * note.
 */
const TIME = /^\d+\s*(?:min\p{L}*|h\p{L}*)$/iu;

/** "Thu 45 min: ..." lasts so long. */
const timeSessions = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.map((mark, index) =>
    mark.tag === 'note' && TIME.test(mark.text) && line.marks[index - 1]?.tag === 'day'
      ? { ...mark, tag: 'time' }
      : mark,
  ),
});

/**
 * "Rest" alone doesn't match. It takes "of the hour" or the like behind it, so a plain pause keeps
 * its mark.
 */
const REMAINDER =
  /(?<!\p{L})(?:the\s+|el\s+)?(?:rest|remainder|resto)\s+(?:of\s+(?:the|your)\s+(?:hour|time|ride|run|session|swim)(?:\s+(?:easy|steady|gentle))?|del?\s+(?:la\s+)?(?:hora|tiempo|rodaje|sesi[oó]n)(?:\s+suave)?)(?!\p{L})/iu;

/** "Rest of the hour easy" is no pause. */
function sayRemainder(line: MarkedLine): MarkedLine {
  const found = ['day', 'work', 'more'].includes(line.role) ? REMAINDER.exec(line.text) : undefined;
  return found ? putMark(line, toMark('note', found)) : line;
}

const WEEK = /we?e?k|sem|phase|fase|mes|month/i;

/** "Race: start at 5:05, and from 7 on what you have left" speaks of no week. */
function sayFrom(line: MarkedLine): MarkedLine {
  // Where nothing is found, or the mark found comes first, marks[at - 1] is undefined, and the
  // check of "before" below returns the line unchanged.
  const at = line.marks.findIndex(({ tag, text }) => tag === 'week' && FROM.test(text) && !WEEK.test(text));
  const before = line.marks[at - 1];
  if (line.role !== 'day' || !before || hasTag(line, 'sets', 'reps')) return line;
  // A note right before the week mark is taken in, and the new note then runs to the end of the
  // line, over whatever else is said there.
  const start = before.tag === 'note' ? before.start : (line.marks[at]?.start ?? 0);
  const text = line.text.slice(start).trimEnd();
  return putMark(line, { tag: 'note', text, start, end: start + text.length });
}
const FROM = /^\W*(?:from|after|a\s+partir|desde)(?!\p{L})/iu;

/** "8 x 100, hold 1:50" is a pace, and no pause. */
const HELD_PACE =
  /(?<!\p{L})(?:hold(?:ing)?|aim(?:ing)?\s+for|target(?:ing)?|sub|under|in|aguanta\p{L}*|bajo|en)\s+(\d:[0-5]\d)(?!\s*(?:min\p{L}*\s+)?(?:rest|jog|walk|easy|desc|rec))/iu;
function notePace(line: MarkedLine): MarkedLine {
  const found = line.marks.some(({ tag }) => tag === 'distance') ? HELD_PACE.exec(line.text) : undefined;
  const [said = '', pace = ''] = found ?? [];
  // The lookahead is no part of the match, so the match ends with the pace. In "8 x 100, hold
  // 1:50" it starts at 9 and is 9 long: end is 18, and the pace lies from 14 to 18.
  const end = (found?.index ?? 0) + said.length;
  const mark = line.marks.find((one) => isWithin(one, end - pace.length, end));
  return found && mark && ['rest', 'time', 'clock'].includes(mark.tag)
    ? putMark(line, { tag: 'note', text: said, start: found.index, end })
    : line;
}

/** "4 x 50 as 25 kick / 25 swim" tells how each of them is swum. */
const INNER =
  /^(\d+\s*(?:m(?:et\p{L}+)?)?)\s*(?:as|[:(=–-]|con|with|,)\s*((?:\d+\s*m?\s+(?!s(?:ec|eg)?s?\s|min)\p{L}+(?:\s+\p{L}+)?[\s,/+&]*(?:(?:and|y)\s+)?){2,4})/iu;
function noteInner(line: MarkedLine): MarkedLine {
  const way = line.marks.find(
    ({ tag }, index) => tag === 'distance' && line.marks[index - 1]?.tag === 'sets',
  );
  // Matched from the distance onward, so the lengths below count from way.start and not from the
  // start of the line.
  const [said = '', each = '', parts = ''] = (way && INNER.exec(line.text.slice(way.start))) ?? [];
  const sum = (parts.match(/\d+/g) ?? []).reduce((all, one) => all + Number(one), 0);
  // The parts must add up to the distance: 25 + 25 is 50 and makes a note, while "50 as 25 kick /
  // 50 swim" comes to 75 and leaves the line alone.
  if (!way || sum === 0 || sum !== Number.parseInt(each, 10)) return line;
  const [start, end] = [way.start + each.length, way.start + said.length];
  // The distance is taken out and put back with its end where the note starts, so the two touch
  // without overlapping.
  return putMark(
    { ...line, marks: line.marks.filter((mark) => mark !== way) },
    { tag: 'note', text: parts.replace(/[\s,/+&]+$/, ''), start, end },
    { ...way, text: each.trim(), end: start },
  );
}

/** "8 x 100, hold the same time on all of them" and "descend 1-5, 6-10" */
const MANNER =
  /(?<!\p{L})(?:hold(?:ing)?\s+(?:the|your|that|best)|keep(?:ing)?\s+(?:the|your|them)|descend(?:ing)?|negative\s+split|mant[eé]n\p{L}*\s+el)(?:[^,;.():\d]|\d+\s*[-–]\s*\d+(?:\s*,\s*(?=\d+\s*[-–]))?)*/iu;
function noteManner(line: MarkedLine): MarkedLine {
  // The match stops at a sign or a lone digit. Ranges are let through, and a comma between two of
  // them, which keeps "descend 1-5, 6-10" whole.
  const found = hasTag(line, 'distance') && hasTag(line, 'sets') ? MANNER.exec(line.text) : undefined;
  if (!found) return line;
  const text = found[0].trimEnd();
  return putMark(line, { tag: 'note', text, start: found.index, end: found.index + text.length });
}

/** "Z2 w/ 2 x 15 min @ 220W" */
const noteWatts = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.map((mark) => {
    if (mark.tag === 'rest' && /^\d+\s*w$/i.test(mark.text)) return { ...mark, tag: 'note' };
    // "Z2 w" with a slash behind it loses two characters, the blank and the "w", in its text and
    // its end alike.
    const isWith = mark.tag === 'note' && /\sw$/i.test(mark.text) && line.text[mark.end] === '/';
    return isWith ? { ...mark, end: mark.end - 2, text: mark.text.slice(0, -2) } : mark;
  }),
});

const CLOCK = /^\d{1,2}:\d\d$/;
const MINUTES = /^(\d{1,2})\s*(?:min\p{L}*|['’])\s+(?:easy\s+)?(?:jog|spin|trot|swim|run)\p{L}*$/iu;
const LEAST_END = 5;
const RESTED = /(?<!\p{L})r\s*[:/.]?\s*$/iu;
const COOL_DOWN = /cool|calma|enfri|soltar/i;

/** "2:00 easy" is no way, and "6 x 100 m (30 s rest), 10 min jog" ends with a jog. */
const timeParts = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.map((mark, index) => {
    if (mark.tag === 'distance' && CLOCK.test(mark.text)) return { ...mark, tag: 'time' };
    // Minutes stay 0 for whatever isn't a rest with a jog or the like, so the last check can't
    // hold for it. "10 min jog" behind another rest gives 10, at least LEAST_END, and becomes a
    // time; "3 min jog" stays a rest.
    const [, minutes = 0] = (mark.tag === 'rest' && MINUTES.exec(mark.text)) || [];
    // "4x1 km (r 3:00)"
    if (mark.tag === 'note' && CLOCK.test(mark.text) && RESTED.test(line.text.slice(0, mark.start)))
      return { ...mark, tag: 'rest' };
    const next = line.marks[index + 1];
    // "10 min cool-down"
    const isBeside = next?.tag === 'kind' && !line.text.slice(mark.end, next.start).trim();
    if (mark.tag === 'rest' && isBeside && COOL_DOWN.test(next.text)) return { ...mark, tag: 'time' };
    const isEnd = line.marks[index - 1]?.tag === 'rest' && Number(minutes) >= LEAST_END;
    return isEnd ? { ...mark, tag: 'time' } : mark;
  }),
});

const PACES =
  /(?<!\p{L})(?:\d{3,4}\s*m?s|\d\s*ks|intervals|reps|repeats|series|easy|tempo|long)(?!\p{L})[^,;]*\d:[0-5]\d(?!\d)/iu;

/** "Weeks 1-2 400s at 1:50, weeks 3-4 at 1:45" changes no way. */
const sayPaces = (line: MarkedLine): MarkedLine =>
  line.role === 'rule' && hasTag(line, 'week') && PACES.test(line.text) && !/\d\s*[x×]\s*\d/.test(line.text)
    ? { ...line, role: 'talk', marks: [] }
    : line;

/**
 * "10k race" doesn't match, because of the lookahead, and stays one name.
 */
const TIMED =
  /^(\d+(?:[.,]\d+)?\s*(?:hrs?|hours?|h|mins?|min\p{L}*|km?|miles?)(?:\s*\d\d)?)\s+((?!race|carrera)\p{L}.*)$/iu;

/** "3hr ride" says how long, too. */
const partNames = (line: MarkedLine): MarkedLine => ({
  ...line,
  marks: line.marks.flatMap((mark): Mark[] => {
    const [, way = '', name = ''] = (mark.tag === 'exercise' && TIMED.exec(mark.text)) || [];
    if (!way) return [mark];
    // "10 km" and "3 miles" have a "k" or "mile" in them, which no unit of time in TIMED has.
    const tag = /k|mile/i.test(way) ? 'distance' : 'time';
    return [
      { tag, text: way, start: mark.start, end: mark.start + way.length },
      { ...mark, text: name, start: mark.end - name.length },
    ];
  }),
});

const RATE = /(?<![\d.])\d{2}(?:\s*-\s*\d{2})?\s*(?:spm|rpm|s\/m)(?!\p{L})/iu;

/** "20 min @ 20 spm", and the 2 of "VO2" counts no sets. */
function noteRates(line: MarkedLine): MarkedLine {
  const marks = line.marks.filter(
    ({ tag, start }) => tag !== 'sets' || !/VO$/i.test(line.text.slice(0, start)),
  );
  const found = ['day', 'week', 'work'].includes(line.role) ? RATE.exec(line.text) : undefined;
  const rate = found && toMark('note', found);
  const isTold = rate && marks.some((mark) => isWithin(mark, rate.start, rate.end));
  // Both ways out carry the filtered marks, so the 2 of "VO2" is dropped even where no rate is
  // found or a mark covers it already.
  return rate && !isTold ? putMark({ ...line, marks }, rate) : { ...line, marks };
}

const SETS_OF = /(?<![\d.])(\d{1,2})\s+(?:sets|series)\s+(?:of|de)\s+(\d{1,2})(?=\s*[x×]\s*\d)/iu;
const BETWEEN_SETS = /[^,;.()]*(?:between|entre)\s+(?:the\s+|las\s+)?(?:sets|series)(?!\p{L})/iu;

/** "3 sets of 4x300 m, 45 s between reps, 3 min between sets" are twelve, with a longer pause behind each fourth. */
function countSets(line: MarkedLine): MarkedLine {
  const found = hasTag(line, 'distance', 'time') ? SETS_OF.exec(line.text) : undefined;
  const [said = '', count, each] = found ?? [];
  if (!found) return line;
  const { index: start } = found;
  const end = start + said.length;
  // For "3 sets of 4x300 m" the text is "12", 3 times 4, though the mark covers "3 sets of 4".
  // What was written survives in a note of no width right behind it.
  const all: Mark = { tag: 'sets', text: String(Number(count) * Number(each)), start, end };
  const told = putMark(line, all, { tag: 'note', text: said, start: end, end });
  // The match reaches back to the last sign and so begins with a blank: " 3 min between sets".
  // Once trimmed, the text is looked up again from there to get its true start.
  const pause = BETWEEN_SETS.exec(line.text);
  const text = pause?.[0].trim() ?? '';
  const from = line.text.indexOf(text, pause?.index);
  return pause ? putMark(told, { tag: 'note', text, start: from, end: from + text.length }) : told;
}

/**
 * "10,000", "10k" and "10000" fit, but "20 steps" doesn't and keeps its marks.
 */
const STEPS = /(?<![\d.,])(?:\d{1,3}[.,]\d{3}|\d{1,2}\s*k|\d{4,5})\+?\s+(?:steps|pasos)(?!\p{L})/iu;

/** "Rest, get your 10k steps" is no run of 10 km. */
function noteSteps(line: MarkedLine): MarkedLine {
  const found = ['day', 'work'].includes(line.role) ? STEPS.exec(line.text) : undefined;
  return found ? putMark(line, toMark('note', found)) : line;
}

/** What the words of runs, rides and swims say beside their ways and times. */
export const RUN_READINGS = [
  timeSessions,
  sayRemainder,
  notePace,
  sayFrom,
  noteInner,
  noteManner,
  noteSteps,
  noteWatts,
  timeParts,
  partNames,
  countSets,
  noteRates,
  sayPaces,
];
