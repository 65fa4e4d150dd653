import type { Mark, MarkedLine } from './tags.ts';

const BEHIND_SIGN = /@\s*$/;
const OF_EFFORT = /(?<!\p{L})(?:rpe|rir|effort|esfuerzo)(?!\p{L})/iu;
const MOST_EFFORT = 10;

/** Where "@ 30" is a weight, "@ 10" is one as well. */
function readSigns<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const isBare = (text: string, mark: Mark) =>
    /^\d+$/.test(mark.text) && BEHIND_SIGN.test(text.slice(0, mark.start));
  const isWeighed = lines.some(({ text, marks }) =>
    marks.some((mark) => mark.tag === 'load' && isBare(text, mark) && Number(mark.text) > MOST_EFFORT),
  );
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
  const signBefore = (text: string, { start }: Mark) => /\S\s*$/.exec(text.slice(0, start))?.[0].trim();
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

const PAIR = /^(\W*)(\d{1,2})(\s*[x×]\s*)(\d{2,3}(?:[.,]5)?)\W*$/i;

/** "3 x 10" counts sets. */
const MOST_REPS = 19;
/** "8x25" are lengths. */
const SWUM =
  /(?<!\p{L})(?:swim|pool|free(?:style)?|backstroke|breaststroke|crawl|nadar|nataci[oó]n|piscina|crol)(?!\p{L})/iu;

/** "12 x 40", "10 x 50" and "8 x 60" below each other are repetitions and weights. */
function readPairs<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const weighs = (line: Line | undefined) => {
    const [, , reps, , weight] = PAIR.exec(line?.text ?? '') ?? [];
    return reps !== undefined && Math.max(MOST_REPS, Number(reps)) < Number(weight?.replace(',', '.'));
  };
  if (lines.some(({ text }) => SWUM.test(text))) return lines;
  return lines.map((line, index) => {
    const isListed = weighs(line) && (weighs(lines[index - 1]) || weighs(lines[index + 1]));
    const [, before = '', reps = '', times = '', weight = ''] = (isListed && PAIR.exec(line.text)) || [];
    if (!reps) return line;
    const start = before.length;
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
  if (lines.some(({ text }) => /\d\s*%/.test(text))) return lines;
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

/** "Starting weights" above "squat 40" and "bench 30" */
function readStartList<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const start = lines.findIndex(({ text }) => STARTS.test(text));
  if (start < 0) return lines;
  const weigh = ({ marks }: Line) => {
    const name = marks.find(({ tag }) => tag === 'exercise');
    const [weight, ...others] = marks.filter(({ text: said }) =>
      /^\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?)?$/i.test(said),
    );
    return name && weight && others.length === 0 ? [name, { ...weight, tag: 'load' as const }] : undefined;
  };
  const below = lines.slice(start + 1);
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

const AT =
  /^\s*(?:at|@)\s+(\d{2,3}(?:[.,]5)?)(?![\d.,:%]|\s*(?:rpm|bpm|rpe|min|sec|s|w|watts?|km)(?!\p{L}))/iu;

/** "Pulldowns 3x10 at 40" */
const readAt = <Line extends MarkedLine>(line: Line): Line => ({
  ...line,
  marks: line.marks.flatMap((mark, index) => {
    const [all = '', text = ''] = (mark.tag === 'reps' && AT.exec(line.text.slice(mark.end))) || [];
    const end = mark.end + all.length;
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
  const tagsOf = ({ start, end }: Mark) =>
    line.marks.flatMap((mark) => (mark.start < end && start < mark.end ? mark.tag : []));
  const areLoads =
    found.some((one) => tagsOf(one).includes('load')) &&
    found.every((one) => tagsOf(one).every((tag) => tag === 'load'));
  const missing = areLoads ? found.filter((one) => tagsOf(one).length === 0) : [];
  return missing.length > 0
    ? { ...line, marks: [...line.marks, ...missing].toSorted((a, b) => a.start - b.start) }
    : line;
}

const SHARES = /^\d{2,3}(?:\s*\/\s*\d{2,3}){1,4}$/;
const MOST_SHARE = 105;

/** Below "TM: squat 130, bench 95", a week of "65/75/85" tells shares of them. */
function readShares<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const isShare = ({ tag, text }: Mark) =>
    tag === 'load' && SHARES.test(text) && text.split('/').every((one) => Number(one) <= MOST_SHARE);
  if (!lines.some(({ marks }) => marks.some(({ tag, text }) => tag === 'best' && /\d/.test(text))))
    return lines;
  return lines.map((line) =>
    line.role === 'week' && line.marks.some(isShare)
      ? {
          ...line,
          marks: line.marks.map((mark) => {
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
      readPairs(readSigns(readRests(readStartList(lines.map(readAt).map(readBrackets).map(addToLifts))))),
    ),
  ),
];
