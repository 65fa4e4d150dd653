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

const PAIR = /^(\W*)(\d{1,2})(\s*[x×]\s*)(\d{2,3}(?:[.,]5)?)\W*$/i;

/** "12 x 40", "10 x 50" and "8 x 60" below each other are repetitions and weights. */
function readPairs<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  const weighs = (line: Line | undefined) => {
    const [, , reps, , weight] = PAIR.exec(line?.text ?? '') ?? [];
    return reps !== undefined && Number(reps) < Number(weight?.replace(',', '.'));
  };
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
  return lines.map((line) =>
    line.role === 'rule' && !OF_MAX.test(line.text)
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

/** Numbers that other lines of the plan show to be weights. */
export const repairLoads = <Line extends MarkedLine>(lines: readonly Line[]): Line[] => [
  ...readStarts(readPairs(readSigns(readStartList(lines)))),
];
