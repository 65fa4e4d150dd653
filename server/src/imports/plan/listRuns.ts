/*
 * Rewrites lines about timed runs so that sessions and run/walk turns stand as separate marks.
 * listRuns first decides for the plan as a whole: either its week lines are written out as
 * numbered days, or each line only has its own turns filled in. Both ways end in takeTurns, which
 * reckons rounds from the total minutes, and in writeLine, which builds the new line from tag and
 * text pairs.
 */
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Tag } from '../marks/tags.ts';
import { writeLine } from './partByWeek.ts';
import type { PlanLine } from './Told.ts';

type Parts = [Tag, string][];

const SESSIONS =
  /(?<![\p{L}\d.,])([1-6])\s*[x×]\s*(\d{2,3})\s*(?:mins?|minutes|minutos|['’])(?![\p{L}\d])/giu;
const MINUTES = String.raw`(\d+)\s*(?:mins?|minutes?|minutos?|['’])?`;
const RUN = String.raw`(?:run|jog|corr|trot)\p{L}*`;
const WALK = String.raw`(?:walk|camin|and[aeo])\p{L}*`;
const AND = String.raw`\s*[,/+-]?\s*(?:(?:and|y)\s+)?`;
/** "Run 4 / walk 1" and "4 min run, 1 min walk" */
const IN_TURN = [
  new RegExp(`(?<!\\p{L})${RUN}\\s+${MINUTES}${AND}${WALK}\\s+${MINUTES}`, 'iu'),
  new RegExp(
    `(?<!\\d)${MINUTES}\\s*(?:of\\s+|de\\s+)?${RUN}${AND}${MINUTES}\\s*(?:of\\s+|de\\s+)?${WALK}`,
    'iu',
  ),
];
const MOVED = new RegExp(`(?<!\\p{L})(?:${RUN}|${WALK})`, 'iu');

/**
 * The lookbehind keeps "3 x 20 min" out, since there the minutes are those of one session and not
 * of the whole.
 */
const WHOLE = /(?<![\d.,x×]|[x×]\s)(\d{2,3})\s*(?:mins?|minutes|minutos|['’])\s*[:(,–-]\s*(.+)$/iu;

/** Shorter ones are parts of a run. */
const LEAST_MINUTES = 15;
const A_WEEK = /we?e?k|semana/i;

/**
 * "3 x 20 min" gives [20, 20, 20], one number for each session.
 */
const readMinutes = ({ text }: PlanLine): number[] =>
  [...text.matchAll(SESSIONS)].flatMap(([, count, minutes]) =>
    Array.from({ length: Number(count) }, () => Number(minutes)),
  );

/** "Week 1: 3 x 20 min (run 4 / walk 1)" in a plan that names no days is three runs, and no run in three parts. */
export function listRuns(lines: readonly PlanLine[]): readonly PlanLine[] {
  // A line counts only with two sessions or more, all of at least 15 minutes, so "6 x 10 min"
  // stays one run in parts.
  const isOfRuns = (line: PlanLine) => {
    const minutes = readMinutes(line);
    return (
      line.role === 'week' &&
      hasTag(line, 'week') &&
      !hasTag(line, 'rest', 'load', 'effort', 'distance') &&
      minutes.length > 1 &&
      minutes.every((one) => one >= LEAST_MINUTES)
    );
  };
  const isPlanned = ({ role, marks }: PlanLine) =>
    role === 'day' ||
    marks.some(
      ({ tag, text }) =>
        tag === 'day' ||
        (tag === 'often' && /^\W*\d/.test(text) && /[x/]|times|veces/i.test(text) && A_WEEK.test(text)),
    );
  // One such week is not enough, and a single line that names days or times a week keeps the whole
  // plan from being written out.
  if (lines.filter(isOfRuns).length < 2 || lines.some(isPlanned)) return lines.map(fillWhole);
  // Asked of all lines, so that a bare "3 x 20 min" is still a run when another line says so.
  const isRun = lines.some(({ text }) => MOVED.test(text));
  return lines.flatMap((line) => (isOfRuns(line) ? writeOut(line, isRun) : line));
}

/** "Tue - 20 min: 1 min jog / 2 min walk" goes round for twenty minutes. */
function fillWhole(line: PlanLine): PlanLine {
  // The text after the total must start with the turns and have no letter or digit behind them, or
  // the line stays as it is.
  const [, minutes = '', turn = ''] = (['work', 'day'].includes(line.role) && WHOLE.exec(line.text)) || [];
  const found = IN_TURN.map((one) => one.exec(turn)).find(Boolean);
  const parts =
    found && found.index === 0 && !/[\p{L}\d]/u.test(turn.slice(found[0].length))
      ? takeTurns(turn, Number(minutes))
      : undefined;
  // The turns reach to the end of the text, so its length less theirs is where they start. Of the
  // marks before that, only day, title and number are kept, as the rounds take the place of the
  // total.
  const start = line.text.length - turn.length;
  const before = line.marks.flatMap(({ tag, text, end }): Parts =>
    end <= start && ['day', 'title', 'number'].includes(tag) ? [[tag, text]] : [],
  );
  return parts ? writeLine(line, [...before, ...parts]) : line;
}

/** The week, and a line for each of its runs. */
function writeOut(line: PlanLine, isRun: boolean): PlanLine[] {
  const [week = ''] = listTexts(line, 'week');
  const notes = listTexts(line, 'note').filter((note) => /\p{L}/u.test(note) && !MOVED.test(note));
  // Days count from 1 again in each week. Where no turns are told, or one round is longer than the
  // session, the plain minutes stand instead.
  const days = readMinutes(line).map((minutes, index): PlanLine => {
    const parts: Parts = [
      ['day', `Day ${index + 1}`],
      ...(takeTurns(line.text, minutes) ?? [
        ['time', `${minutes} min`],
        ...(isRun ? [['exercise', 'run'] satisfies Parts[number]] : []),
      ]),
      ...notes.map((note): Parts[number] => ['note', note]),
    ];
    return { ...writeLine(line, parts), role: 'day', isApart: false };
  });
  return [{ ...writeLine(line, [['week', week]]), role: 'week' }, ...days];
}

/** 25 minutes of 9 running and 1 walking end with 5 running. */
function takeTurns(text: string, minutes: number): Parts | undefined {
  // Both patterns catch the running first and the walking second. With 4 and 1 in 20 minutes there
  // are 4 rounds and nothing left, so no closing run is added.
  const found = IN_TURN.map((turn) => turn.exec(text)).find(Boolean);
  const [run, walk] = [Number(found?.[1]), Number(found?.[2])];
  const rounds = Math.floor(minutes / (run + walk));
  if (!found || rounds < 1) return undefined;
  const left = minutes - rounds * (run + walk);
  return [
    ['rounds', `${rounds} x`],
    ['time', `${run} min`],
    ['exercise', 'run'],
    ['time', `${walk} min`],
    ['exercise', 'walk'],
    ...(left > 0
      ? ([
          ['time', `${Math.min(left, run)} min`],
          ['exercise', 'run'],
        ] satisfies Parts)
      : []),
  ];
}
