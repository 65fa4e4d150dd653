/*
 * Settles what a number in a training plan means from its own line and from the rest of the plan:
 * one clear case elsewhere lets an ambiguous mark be retagged, mostly as a weight. Each pass
 * returns as many lines in the same order and puts changes into copies, so passes chain and the
 * input stays as it was. The innermost call runs first: the three passes that look at one line
 * alone, then start list, turned sets, held weights, rests, signs, pairs, starts and shares. Order
 * matters, since later passes take the tags set by earlier ones as evidence.
 */
import { IS_BODYWEIGHT } from '../names/lifts.ts';
import { hasTag } from './MarkedLine.ts';
import { OF_REST } from './rereadNumber.ts';
import type { Mark, MarkedLine } from './tags.ts';

const BEHIND_SIGN = /@\s*$/;
const OF_EFFORT = /(?<!\p{L})(?:rpe|rir|effort|esfuerzo)(?!\p{L})/iu;
const MOST_EFFORT = 10;

/** Where "@ 30" is a weight, "@ 10" is one as well. */
function readSigns<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // The mark must be digits alone with "@" right before it, so "@ 30" counts but "@ 30 kg" as one
  // mark does not.
  const isBare = (text: string, mark: Mark) =>
    /^\d+$/.test(mark.text) && BEHIND_SIGN.test(text.slice(0, mark.start));
  // A load above 10 can't be an effort, so a single "@ 30" is proof for the whole plan.
  const isWeighed = lines.some(({ text, marks }) =>
    marks.some((mark) => mark.tag === 'load' && isBare(text, mark) && Number(mark.text) > MOST_EFFORT),
  );
  // One word of effort anywhere, such as "RPE", leaves every line as it is, because "@ 8" may then
  // really be an effort.
  if (!isWeighed || lines.some(({ text }) => OF_EFFORT.test(text))) return lines;
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark): Mark =>
      mark.tag === 'effort' && isBare(line.text, mark) ? { ...mark, tag: 'load' } : mark,
    ),
  }));
}

const SHORT_TIME = /^\d{1,3}(?:\s?[-–]\s?\d{1,3})?\s?(?:s|min|m|['’])$/i;

/** Where "(60s)" is a rest, "(90s)" and "(2min)" are, too. */
function readRests<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // Gives the last character before the mark that is no space, "(" for "(90s)", or undefined where
  // the mark opens the line.
  const signBefore = (text: string, { start }: Mark) => /\S\s*$/.exec(text.slice(0, start))?.[0].trim();
  // Signs that stand before known short rests. Without such a rest the set is empty and no load is
  // changed below.
  const signs = new Set(
    lines.flatMap(({ text, marks }) =>
      marks.flatMap((mark) =>
        mark.tag === 'rest' && SHORT_TIME.test(mark.text) ? (signBefore(text, mark) ?? []) : [],
      ),
    ),
  );
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark): Mark => {
      // A line that already has a rest keeps its loads. Otherwise the sign must be a single
      // non-word character also seen before a rest: "(60s)" tagged as rest makes "(90s)" one, but
      // not "@ 90s".
      const isRest =
        mark.tag === 'load' &&
        SHORT_TIME.test(mark.text) &&
        !line.marks.some(({ tag }) => tag === 'rest') &&
        /^\W$/.test(signBefore(line.text, mark) ?? '') &&
        signs.has(signBefore(line.text, mark) ?? '');
      return isRest ? { ...mark, tag: 'rest' } : mark;
    }),
  }));
}

/**
 * Exactly two digits and a small "s": "45s" fits, "5s" and "120s" don't.
 */
const HELD = /^\d{2}s$/;
/** A pair of dumbbells is rarely heavier. */
const HEAVIEST_HELD = 80;
const IN_POUNDS = /\d\s*(?:lbs?|pounds?)(?!\p{L})/iu;
const isHeld = ({ text }: Mark) => HELD.test(text) && Number.parseInt(text, 10) <= HEAVIEST_HELD;

/** Where rests are told otherwise, "DB press 3x10, 45s" and "lunges 3x8, hold 25s" are done with two of so many pounds. */
function readHeld<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const isRest = (text: string, { start }: Mark) => OF_REST.test(text.slice(0, start));
  const has = (isSo: (mark: Mark, line: Line) => boolean) =>
    lines.some((line) => line.marks.some((mark) => isSo(mark, line)));
  // A rest on a work line counts only if the words before it speak of rest, since a bare "45s"
  // there may itself be the weight in question.
  const isRestTold = has(
    (mark, { role, text }) => mark.tag === 'rest' && (role !== 'work' || isRest(text, mark)),
  );
  // Pounds are shown by a unit behind any number, or by a load of bare digits directly after a
  // bracket, as in "(35)".
  const isInPounds =
    lines.some(({ text }) => IN_POUNDS.test(text)) ||
    has((mark, { text }) => mark.tag === 'load' && /^\d+$/.test(mark.text) && text[mark.start - 1] === '(');
  // Either one load already reads like "45s", or two weaker signs come together: rests are told
  // elsewhere and the plan is in pounds.
  const areHeld = has((mark) => mark.tag === 'load' && isHeld(mark)) || (isRestTold && isInPounds);
  if (!areHeld) return lines;
  return lines.map((line) => {
    const name = line.marks.find(({ tag }) => tag === 'exercise');
    // Without repetitions, or with a bodyweight exercise, "30s" remains a time.
    const isLifted = name && !IS_BODYWEIGHT.test(name.text) && hasTag(line, 'reps');
    const isWeight = (mark: Mark) =>
      (mark.tag === 'rest' || mark.tag === 'time') && isHeld(mark) && !isRest(line.text, mark);
    return isLifted
      ? {
          ...line,
          marks: line.marks.map((mark): Mark => (isWeight(mark) ? { ...mark, tag: 'load' } : mark)),
        }
      : line;
  });
}

const TIMES = /^\s*[x×]\s*$/i;

/** Where "15 reps x 3 sets" is written, "10 x 3" are three sets of ten as well, and "3 x 10" still are. */
function turnSets<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // Nothing but an "x" may stand between the two marks, so "10, 3" is no pair.
  const isPair = ({ text }: Line, one: Mark | undefined, other: Mark | undefined) =>
    one !== undefined && other !== undefined && TIMES.test(text.slice(one.end, other.start));
  // The word in "3 sets" is the proof, because with bare numbers the order can't be told.
  const isTurned = lines.some((line) =>
    line.marks.some((mark, index, all) => {
      const next = all[index + 1];
      return (
        mark.tag === 'reps' && next?.tag === 'sets' && /\p{L}/u.test(next.text) && isPair(line, mark, next)
      );
    }),
  );
  if (!isTurned) return lines;
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark, index, all): Mark => {
      const [before, next] = [all[index - 1], all[index + 1]];
      // Text that is no plain number, such as "8-12", becomes NaN, compares as false and so is
      // never swapped. Equal numbers, as in "5 x 5", stay too.
      const isMore = (one: Mark, other: Mark) => Number(one.text) > Number(other.text);
      // Both halves are judged by the unchanged list, so they swap together or not at all: "10 x
      // 3" turns from sets 10 and reps 3 into reps 10 and sets 3, while "3 x 10" stays.
      if (mark.tag === 'sets' && next?.tag === 'reps' && isPair(line, mark, next) && isMore(mark, next))
        return { ...mark, tag: 'reps' };
      return mark.tag === 'reps' &&
        before?.tag === 'sets' &&
        isPair(line, before, mark) &&
        isMore(before, mark)
        ? { ...mark, tag: 'sets' }
        : mark;
    }),
  }));
}

const PAIR = /^(\W*)(\d{1,2})(\s*[x×]\s*)(\d{2,3}(?:[.,]5)?)\W*$/i;

/** "3 x 10" counts sets. */
const MOST_REPS = 19;
/** "8x25" are lengths. */
const SWUM =
  /(?<!\p{L})(?:swim|pool|free(?:style)?|backstroke|breaststroke|crawl|nadar|nataci[oó]n|piscina|crol)(?!\p{L})/iu;

/** "12 x 40", "10 x 50" and "8 x 60" below each other are repetitions and weights. */
function readPairs<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // The second number must exceed both 19 and the first: "12 x 40" passes, "3 x 10" and "20 x 20"
  // don't. A neighbour beyond either end of the plan counts as no pair.
  const weighs = (line: Line | undefined) => {
    const [, , reps, , weight] = PAIR.exec(line?.text ?? '') ?? [];
    return reps !== undefined && Math.max(MOST_REPS, Number(reps)) < Number(weight?.replace(',', '.'));
  };
  if (lines.some(({ text }) => SWUM.test(text))) return lines;
  return lines.map((line, index) => {
    // One such line alone proves nothing; the line directly above or below must pass as well.
    const isListed = weighs(line) && (weighs(lines[index - 1]) || weighs(lines[index + 1]));
    const [, before = '', reps = '', times = '', weight = ''] = (isListed && PAIR.exec(line.text)) || [];
    if (!reps) return line;
    const start = before.length;
    // Positions are summed from the captured pieces, which cover the line from its start: in "12 x
    // 40" the reps span 0 to 2 and the weight starts at 2 + 3 = 5.
    const from = start + reps.length + times.length;
    return {
      ...line,
      role: 'more',
      marks: [
        { tag: 'reps', text: reps, start, end: start + reps.length },
        { tag: 'load', text: weight, start: from, end: from + weight.length },
      ],
    };
  });
}

const OF_MAX =
  /max|m[aá]xim|(?<!\p{L})(?:\d\s?rm|rm|tm|prs?|pbs?|best|record|r[eé]cords?|marcas?)(?!\p{L})/iu;

/** "Start: squat 60, bench 45" are the weights of the sets where nothing is a share of a maximum. */
function readStarts<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // A percentage anywhere needs a maximum to refer to, so the marks tagged best are then kept.
  if (lines.some(({ text }) => /\d\s*%/.test(text))) return lines;
  // Only this line and those above it are searched for words of a maximum; one that comes later
  // doesn't count.
  return lines.map((line, index) =>
    line.role === 'rule' && !lines.slice(0, index + 1).some(({ text }) => OF_MAX.test(text))
      ? {
          ...line,
          marks: line.marks.map((mark): Mark =>
            mark.tag === 'best' && /\d/.test(mark.text) ? { ...mark, tag: 'load' } : mark,
          ),
        }
      : line,
  );
}

const STARTS =
  /^\W*(?:your\s+|my\s+|tus\s+|mis\s+)?(?:start(?:ing)?\s+(?:weights?|loads?)|pesos?\s+(?:iniciales|inicial|de\s+(?:inicio|partida|salida)|para\s+empezar))\W*$/iu;

const LONGEST_GAP = 10;

/** "Starting weights" above "squat 40" and "bench 30" */
function readStartList<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const start = lines.findIndex(({ text }) => STARTS.test(text));
  if (start < 0) return lines;
  // Gives the two marks of a line that holds a name, one plain weight and fewer than 10 other
  // characters, else undefined. "squat 40" leaves 8 - 5 - 2 = 1. The weight is found by its text,
  // whatever its tag.
  const weigh = ({ text, marks }: Line) => {
    const name = marks.find(({ tag }) => tag === 'exercise');
    const [weight, ...others] = marks.filter(({ text: said }) =>
      /^\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?)?$/i.test(said),
    );
    const isAll = text.length - (name?.text.length ?? 0) - (weight?.text.length ?? 0) < LONGEST_GAP;
    return name && weight && isAll && others.length === 0
      ? [name, { ...weight, tag: 'load' as const }]
      : undefined;
  };
  const below = lines.slice(start + 1);
  // The list ends at the first line that doesn't fit, and -1 means it runs to the end of the plan.
  // If the very first line fails, the list is empty and the heading stays untouched.
  const end = below.findIndex((line) => !weigh(line));
  const listed = new Set(end < 0 ? below : below.slice(0, end));
  return lines.map((line) =>
    line === lines[start] && listed.size > 0
      ? { ...line, role: 'rule', marks: [] }
      : listed.has(line)
        ? { ...line, role: 'rule', marks: weigh(line) ?? [] }
        : line,
  );
}

/**
 * The digit in the lookahead stops the match from falling back to a shorter number: without it,
 * "at 100%" would give 10.
 */
const AT =
  /^\s*(?:at|@)\s+(\d{2,3}(?:[.,]5)?)(?![\d.,:%]|\s*(?:rpm|bpm|rpe|min|sec|s|w|watts?|km)(?!\p{L}))/iu;

/** "Pulldowns 3x10 at 40" */
const readAt = <Line extends MarkedLine>(line: Line): Line => ({
  ...line,
  marks: line.marks.flatMap((mark, index) => {
    const [all = '', text = ''] = (mark.tag === 'reps' && AT.exec(line.text.slice(mark.end))) || [];
    const end = mark.end + all.length;
    // The new load must end before the next mark starts, so a number that is already marked isn't
    // marked twice. In "Pulldowns 3x10 at 40" the reps end at 14, the match is 6 long, and the
    // load spans 18 to 20.
    const isFree = text && (line.marks[index + 1]?.start ?? end) >= end;
    return isFree ? [mark, { tag: 'load' as const, text, start: end - text.length, end }] : [mark];
  }),
});

const LIFTED =
  /(?<!\p{L})(?:squats?|bench|deadlifts?|press|rows?|sentadillas?|banca|peso\s+muerto|remo)(?!\p{L})/iu;

/** "Week 4: squat 5x5, +5 kg" adds to what was there, and a pull-up "+5 kg" has a belt on. */
const addToLifts = <Line extends MarkedLine>(line: Line): Line =>
  line.role === 'week' || line.role === 'rule'
    ? {
        ...line,
        marks: line.marks.map((mark, index) => {
          // The nearest exercise before the weight decides, so in a line with several lifts each
          // "+5 kg" is judged by its own. With no name before it, it stays a load.
          const name = line.marks.slice(0, index).findLast(({ tag }) => tag === 'exercise');
          const isAdded = mark.tag === 'load' && /^\s*\+\s*\d/.test(mark.text);
          return isAdded && LIFTED.test(name?.text ?? '') ? { ...mark, tag: 'step' } : mark;
        }),
      }
    : line;

const IN_BRACKETS = /\(\s*(\d{1,3}(?:[.,]5)?)\s*\)/g;

/** "KB press 4x6 (16), goblet squat 4x8 (24)": in one line, brackets hold the same. */
function readBrackets<Line extends MarkedLine>(line: Line): Line {
  const found = [...line.text.matchAll(IN_BRACKETS)].map(({ index, 0: all, 1: text = '' }): Mark => {
    const start = index + all.indexOf(text);
    return { tag: 'load', text, start, end: start + text.length };
  });
  // Tags of the marks that overlap the number. An empty list means that nobody has read it yet.
  const tagsOf = ({ start, end }: Mark) =>
    line.marks.flatMap((mark) => (mark.start < end && start < mark.end ? mark.tag : []));
  // One bracket must already be a load and none may hold anything else; a "(12)" tagged as reps
  // stops the whole line.
  const areLoads =
    found.some((one) => tagsOf(one).includes('load')) &&
    found.every((one) => tagsOf(one).every((tag) => tag === 'load'));
  const missing = areLoads ? found.filter((one) => tagsOf(one).length === 0) : [];
  // Sorted by position, because other passes find a mark's neighbours by index.
  return missing.length > 0
    ? { ...line, marks: [...line.marks, ...missing].toSorted((a, b) => a.start - b.start) }
    : line;
}

const SHARES = /^\d{2,3}(?:\s*\/\s*\d{2,3}){1,4}$/;
const MOST_SHARE = 105;

/** Below "TM: squat 130, bench 95", or where all else is told in shares, a week of "65/75/85" tells shares, too. */
function readShares<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // Each number may reach 105: "65/75/85" can be shares, "100/110/120" can't.
  const isShare = ({ tag, text }: Mark) =>
    tag === 'load' && SHARES.test(text) && text.split('/').every((one) => Number(one) <= MOST_SHARE);
  const marks = lines.flatMap((line) => line.marks);
  const loads = marks.filter((mark) => mark.tag === 'load' && !isShare(mark));
  const areShares =
    marks.some(({ tag, text }) => tag === 'best' && /\d/.test(text)) ||
    (loads.length > 0 && loads.every(({ text }) => text.includes('%')));
  if (!areShares) return lines;
  return lines.map((line) =>
    (line.role === 'week' || (line.role === 'rule' && hasTag(line, 'week'))) && line.marks.some(isShare)
      ? {
          ...line,
          marks: line.marks.map((mark) => {
            // Only the text gains the "%"; start and end still point at the written numbers, so
            // the text no longer equals that slice of the line.
            if (isShare(mark)) return { ...mark, text: `${mark.text}%` };
            // "65/75/85 x 5 5 5+"
            return mark.tag === 'reps'
              ? { ...mark, text: mark.text.replaceAll(/(?<=\d)\s+(?=\d)/g, '/') }
              : mark;
          }),
        }
      : line,
  );
}

/** Numbers that other lines of the plan show to be weights. */
export const repairLoads = <Line extends MarkedLine>(lines: readonly Line[]): Line[] => [
  ...readShares(
    readStarts(
      readPairs(
        readSigns(
          readRests(readHeld(turnSets(readStartList(lines.map(readAt).map(readBrackets).map(addToLifts))))),
        ),
      ),
    ),
  ),
];
